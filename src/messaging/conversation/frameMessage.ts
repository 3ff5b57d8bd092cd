import { getOwnMediaUrl } from '../../platform/mediaAddress';
import type { MessageMedia } from '../../server/contracts/chat';
import type { MessageFrame } from '../socket/frames';
import { isSameId } from '../socket/readFrame';
import type { ThreadMessage } from '../thread/source';

export type Contact = { id: number; name: string; photo: string };

const KINDS = ['image', 'file', 'audio', 'video'] as const;

const CARRIERS = [
  ...KINDS.map((kind) => `${kind}_url` as const),
  'image_file',
  'files',
  'audio_file',
  'video_file',
] as const;

/** A frame's media as far as they lie where this service keeps them. */
function mediaIn(frame: MessageFrame): MessageMedia {
  const media: MessageMedia = {};
  for (const kind of KINDS) {
    const address = frame[`${kind}_url`];
    if (address?.includes(`serve_${kind}`) && getOwnMediaUrl(address))
      media[`${kind}_url`] = address;
  }
  if (media.file_url && frame.file_name) media.file_name = frame.file_name;
  return media;
}

/** The message that a frame announces; nothing when only the history has all of it. */
export function frameMessage(
  frame: MessageFrame,
  contact: Contact,
  now: string,
): ThreadMessage | undefined {
  const id = Number(frame.message_id);
  const media = mediaIn(frame);
  const isIncomplete = !frame.message || CARRIERS.some((field) => frame[field] != null);
  if (!id || (isIncomplete && !Object.keys(media).length)) return undefined;
  const isMine = !isSameId(frame.sender_id ?? frame.senderId, contact.id);
  return {
    ...media,
    id,
    ...(frame.key && { key: frame.key }),
    message: frame.message ?? '',
    date: frame.sent_at ?? now,
    sender: isMine ? 0 : contact.id,
    is_mine: isMine,
    is_delivered: !isMine,
    is_read: false,
    sender_name: isMine ? '' : contact.name,
    sender_photo_url: isMine ? '' : contact.photo,
    reactions: {},
    my_reaction: null,
  };
}
