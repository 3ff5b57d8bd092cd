import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getPhotoUrl } from '../../../platform/mediaAddress';
import { Avatar } from '../../../ui/Avatar';
import { formatClock } from '../../../ui/format/dates';
import { Icon } from '../../../ui/icons/Icon';
import { Spoken } from '../../../ui/Spoken';
import { MessageReactions } from '../../kit';
import { useThreadStyles } from '../threadStyles';
import { formatDateSeparator } from './dates';
import { MessageContent } from './MessageContent';
import { NotSent } from './NotSent';
import { RowMenu } from './RowMenu';
import { useRowActions } from './rowActions';
import type { Row } from './rows';
import { SenderName } from './SenderName';
import { WaitingContent } from './WaitingContent';

const LONG_PRESS_MS = 300;

export const MessageRow = memo(function MessageRow({ row }: { row: Row }) {
  const styles = useThreadStyles();
  const { t } = useI18n();
  const { contactPhoto, hasNames, openActions } = useRowActions();
  const { message, kind, time, startsDay, startsRun, waiting } = row;
  const { is_mine: isMine } = message;
  const upload = waiting?.message.kind === 'text' ? undefined : waiting?.message;
  const isText = kind === 'text' || kind === 'emoji';
  const isBare = !!upload || kind === 'image' || kind === 'audio' || kind === 'invite';
  const hasReactions = Object.values(message.reactions ?? {}).some(Boolean);
  const open = () => waiting || openActions(message);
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
          <View style={styles.face}>
            {(startsRun || !hasNames) && (
              <Avatar photo={getPhotoUrl(message.sender_photo_url || contactPhoto)} size={28} />
            )}
          </View>
        )}
        {!waiting && <RowMenu isMine={isMine} onOpen={open} />}
        <Pressable
          onLongPress={open}
          delayLongPress={LONG_PRESS_MS}
          tabIndex={-1}
          style={({ pressed }) => [
            styles.messageBubble,
            isMine ? styles.bubbleMine : styles.bubbleTheirs,
            !isText && styles.bubbleOfMedia,
            isBare && styles.bubbleBare,
            waiting && styles.bubbleWaiting,
            pressed && styles.bubblePressed,
          ]}
        >
          {hasNames && startsRun && !isMine ? (
            <SenderName message={message} isOnPage={isBare} />
          ) : (
            <Spoken text={isMine ? t('screens.conversation.me') : message.sender_name} />
          )}
          {waiting && upload ? (
            <WaitingContent waiting={waiting} upload={upload} />
          ) : (
            <MessageContent message={message} kind={kind} onLongPress={open} />
          )}
          <Footer row={row} isOnAccent={isMine && !isBare} />
        </Pressable>
      </View>
      {waiting?.progress === null && <NotSent waiting={waiting} />}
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
  const styles = useThreadStyles();
  const { t } = useI18n();
  return (
    <View style={styles.dateSeparator}>
      <Text style={styles.dateSeparatorText}>{formatDateSeparator(time, Date.now(), t)}</Text>
    </View>
  );
}

/** How far one's own message has got. */
function stateOf({ message, waiting }: Row) {
  if (waiting) return ['arrow-up-circle-outline', 'screens.conversation.sending'] as const;
  if (message.is_read) return ['checkmark-done', 'common.labels.read'] as const;
  return message.is_delivered
    ? (['checkmark', 'common.labels.delivered'] as const)
    : (['time-outline', 'common.labels.sent'] as const);
}

function Footer({ row, isOnAccent }: { row: Row; isOnAccent: boolean }) {
  const styles = useThreadStyles();
  const { t } = useI18n();
  const color = isOnAccent ? styles.messageTimeMine : styles.messageTimeTheirs;
  const { hasReceipts } = useRowActions();
  const { message, time, waiting } = row;
  const [icon, label] = stateOf(row);
  return (
    <View style={styles.messageFooter}>
      <Text style={[styles.messageTime, color]}>{formatClock(time)}</Text>
      {message.is_mine && (waiting ? waiting.progress !== null : hasReceipts) && (
        <View role="img" aria-label={t(label)}>
          <Icon name={icon} size={14} color={color.color} />
        </View>
      )}
    </View>
  );
}
