import { useI18n } from '../../../i18n';
import { useTheme } from '../../../ui/theme';
import { AudioMessage, ChatEmoji, FileMessage, MediaMessage, VideoMessage } from '../../kit';
import { CallInviteCard } from '../../kit/callInvite/CallInviteCard';
import { type CallInvite, getCallInviteFromMessage } from '../../kit/callInvite/callInvite';
import type { ThreadMessage } from '../source';
import { useThreadStyles } from '../threadStyles';
import type { ContentKind } from './contentKind';
import { LinkedText } from './LinkedText';
import { useCallInviteCards, useRowActions } from './rowActions';

type Props = { message: ThreadMessage; kind: ContentKind; onLongPress: () => void };

export function MessageContent({ message, kind, onLongPress }: Props) {
  const styles = useThreadStyles();
  const { is_mine: isMine, message: text } = message;
  const { drawText } = useRowActions();
  const { video_url = '', file_url = '', image_url = '', audio_url = '' } = message;
  const shared = { isMine, onLongPress };
  switch (kind) {
    case 'video':
      return <VideoMessage videoUrl={video_url} {...shared} />;
    case 'file':
      return <FileMessage fileUrl={file_url} fileName={message.file_name || 'file'} {...shared} />;
    case 'image':
      return <MediaMessage imageUrl={image_url} {...shared} />;
    case 'audio':
      return <AudioMessage audioUrl={audio_url} {...shared} />;
    case 'emoji': {
      const color = isMine ? styles.messageTextMine : styles.messageTextTheirs;
      return (
        <ChatEmoji
          text={text}
          textStyle={[styles.messageText, color]}
          containerStyle={styles.messageEmojis}
        />
      );
    }
    case 'invite': {
      const invite = getCallInviteFromMessage(text);
      return invite && <InviteCard invite={invite} />;
    }
    case 'text':
      return drawText?.(text, isMine) ?? <LinkedText text={text} isMine={isMine} />;
  }
}

function InviteCard({ invite }: { invite: CallInvite }) {
  const { theme } = useTheme();
  const { t } = useI18n();
  const { endedRooms, isJoining, join } = useCallInviteCards();
  return (
    <CallInviteCard
      roomType={invite.roomType}
      onJoin={() => join(invite)}
      busy={isJoining}
      ended={endedRooms.has(invite.room)}
      colors={theme.colors}
      labels={{
        title: t(
          invite.roomType === 'audio'
            ? 'screens.conversation.callInvite.titleAudio'
            : 'screens.conversation.callInvite.titleVideo',
        ),
        subtitle: t('screens.conversation.callInvite.subtitle'),
        join: t('screens.conversation.callInvite.join'),
        endedTitle: t('screens.conversation.callInvite.endedTitle'),
        endedSubtitle: t('screens.conversation.callInvite.endedSubtitle'),
      }}
    />
  );
}
