import type { Stored, ThreadMessage } from '../source';
import type { Waiting } from './writing';

/** The person's own message, once the back end has stored it. */
export const sentMessage = (
  { key, at, message }: Pick<Waiting, 'key' | 'at' | 'message'>,
  { id, media }: Stored,
): ThreadMessage => ({
  ...media,
  id,
  key,
  message: message.kind === 'text' ? message.text : '',
  date: at,
  sender: 0,
  is_mine: true,
  is_delivered: false,
  is_read: false,
  sender_name: '',
  sender_photo_url: '',
  reactions: {},
  my_reaction: null,
});
