import type { Translate } from '../../../i18n';
import { plainText } from '../../plainText';
import type { ThreadMessage } from '../source';
import { contentKind } from './contentKind';

/** A message in words alone, for those who listen and for lists of threads. */
export function spokenText(message: ThreadMessage, t: Translate): string {
  switch (contentKind(message)) {
    case 'image':
      return t('common.labels.photo');
    case 'video':
      return t('screens.conversation.video');
    case 'audio':
      return t('screens.conversation.voiceTitle');
    case 'file':
      return message.file_name || t('common.labels.document');
    case 'invite':
      return t('screens.conversation.callInvite.titleVideo');
    default:
      return plainText(message.message);
  }
}
