import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getPhotoUrl } from '../../../platform/mediaAddress';
import type { DirectMessage } from '../../../server/contracts/chat';
import { Avatar } from '../../../ui/Avatar';
import { formatClock } from '../../../ui/format/dates';
import { Icon } from '../../../ui/icons/Icon';
import { MessageReactions } from '../../kit';
import { useConversationStyles } from '../conversationStyles';
import { formatDateSeparator } from './dates';
import { MessageContent } from './MessageContent';
import { useRowActions } from './rowActions';
import type { Row } from './rows';

const LONG_PRESS_MS = 300;

export const MessageRow = memo(function MessageRow({ row }: { row: Row }) {
  const styles = useConversationStyles();
  const { contactPhoto, openActions } = useRowActions();
  const { message, kind, time, startsDay } = row;
  const { is_mine: isMine } = message;
  const isText = kind === 'text' || kind === 'emoji';
  const isBare = kind === 'image' || kind === 'audio' || kind === 'invite';
  const hasReactions = Object.values(message.reactions ?? {}).some(Boolean);
  const open = () => openActions(message);
  return (
    <View>
      {startsDay && <DayLine time={time} />}
      <View
        style={[
          styles.messageContainer,
          isMine ? styles.messageContainerMine : styles.messageContainerTheirs,
          kind === 'invite' && styles.inviteRow,
        ]}
      >
        {!isMine && (
          <Avatar photo={getPhotoUrl(message.sender_photo_url || contactPhoto)} size={28} />
        )}
        <Pressable
          onLongPress={open}
          // Keys know no long press in the browser: Enter opens what a long press does.
          onPress={(event) => 'key' in event && open()}
          delayLongPress={LONG_PRESS_MS}
          style={({ pressed }) => [
            styles.messageBubble,
            isMine ? styles.bubbleMine : styles.bubbleTheirs,
            !isText && styles.bubbleOfMedia,
            isBare && styles.bubbleBare,
            pressed && styles.bubblePressed,
          ]}
        >
          <MessageContent message={message} kind={kind} onLongPress={open} />
          <Footer message={message} time={time} isOnAccent={isMine && !isBare} />
        </Pressable>
      </View>
      {hasReactions && (
        <View style={!isMine && styles.reactionsTheirs}>
          <MessageReactions
            counts={message.reactions}
            myReaction={message.my_reaction}
            isMine={isMine}
            onPress={open}
          />
        </View>
      )}
    </View>
  );
});

function DayLine({ time }: { time: number }) {
  const styles = useConversationStyles();
  const { t } = useI18n();
  return (
    <View style={styles.dateSeparator}>
      <Text style={styles.dateSeparatorText}>{formatDateSeparator(time, Date.now(), t)}</Text>
    </View>
  );
}

type FooterProps = { message: DirectMessage; time: number; isOnAccent: boolean };

function Footer({ message, time, isOnAccent }: FooterProps) {
  const styles = useConversationStyles();
  const { t } = useI18n();
  const color = isOnAccent ? styles.messageTimeMine : styles.messageTimeTheirs;
  const [icon, label] = message.is_read
    ? (['checkmark-done', 'common.labels.read'] as const)
    : message.is_delivered
      ? (['checkmark', 'common.labels.delivered'] as const)
      : (['time-outline', 'common.labels.sent'] as const);
  return (
    <View style={styles.messageFooter}>
      <Text style={[styles.messageTime, color]}>{formatClock(time)}</Text>
      {message.is_mine && (
        <View role="img" aria-label={t(label)}>
          <Icon name={icon} size={14} color={color.color} />
        </View>
      )}
    </View>
  );
}
