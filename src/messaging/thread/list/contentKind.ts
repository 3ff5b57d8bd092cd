import { hasCustomEmojis } from '../../kit';
import { getCallInviteFromMessage } from '../../kit/callInvite/callInvite';
import type { ThreadMessage } from '../source';

export type ContentKind = 'video' | 'file' | 'image' | 'audio' | 'emoji' | 'invite' | 'text';

/** What a message is drawn as: the first of these that it has. */
export function contentKind(message: ThreadMessage): ContentKind {
  if (message.video_url) return 'video';
  if (message.file_url) return 'file';
  if (message.image_url) return 'image';
  if (message.audio_url) return 'audio';
  if (hasCustomEmojis(message.message)) return 'emoji';
  return getCallInviteFromMessage(message.message) ? 'invite' : 'text';
}
