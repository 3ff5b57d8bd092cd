import { getOwnMediaUrl } from '../../../platform/mediaAddress';
import type { DirectMessage, MessageMedia } from '../../../server/contracts/chat';
import type { Id, MessageFrame } from '../../socket/frames';

/** A text that is on its way to the back end: newer than every message, and without an id of its own. */
export const PENDING_ID = Number.MAX_SAFE_INTEGER;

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
export function receivedMessage(
  frame: MessageFrame,
  contact: Contact,
  now: string,
): DirectMessage | undefined {
  const id = Number(frame.message_id);
  const media = mediaIn(frame);
  const isIncomplete = !frame.message || CARRIERS.some((field) => frame[field] != null);
  if (!id || (isIncomplete && !Object.keys(media).length)) return undefined;
  return {
    ...blank(id, frame.message ?? '', frame.sent_at ?? now),
    ...media,
    sender: contact.id,
    receiver: Number(frame.receiver_id ?? frame.receiverId ?? 0),
    is_delivered: true,
    sender_name: contact.name,
    sender_photo: contact.photo,
    sender_photo_url: contact.photo,
  };
}

type Sent = { id: Id; text: string; media: MessageMedia; receiver: number; me: string };

/** The user's own message, once the back end has stored it. */
export const sentMessage = (
  { id, text, media, receiver, me }: Sent,
  now: string,
): DirectMessage => ({
  ...blank(Number(id), text, now),
  ...media,
  receiver,
  is_mine: true,
  sender_name: me,
});

const blank = (id: number, message: string, date: string): DirectMessage => ({
  id,
  sender: 0,
  receiver: 0,
  message,
  date,
  is_mine: false,
  is_delivered: false,
  is_read: false,
  reply_to: null,
  sender_name: '',
  sender_photo: '',
  sender_photo_url: '',
  reactions: {},
  my_reaction: null,
});
