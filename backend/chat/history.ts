import type { DirectMessage } from '../../src/server/contracts/chat.ts';
import type { Call } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import type { Session } from '../core/sessions.ts';
import { photoUrl } from '../profile/people.ts';
import { chatWith } from './chats.ts';
import { mediaOf, type Page, readPage } from './messages.ts';
import { NO_REACTIONS, reactionsTo } from './reactions.ts';

/** How far a person has got in their side of a conversation. */
const progressIn = ({ store }: Services, chat: number) =>
  store.get<{ delivered_up_to: number; read_up_to: number }>(
    'SELECT delivered_up_to, read_up_to FROM chats WHERE id = :chat',
    { chat },
  );

/** One page of the caller's own side of a conversation, oldest first. */
export function readHistory(
  { services, origin, caller }: Call<unknown, Session>,
  contact: number,
  page: Page,
) {
  const { userId } = caller;
  const chat = chatWith(services, userId, contact);
  const mine = progressIn(services, chat);
  const theirs = progressIn(services, chatWith(services, contact, userId));
  const rows = readPage(services, chat, page);
  const reactions = reactionsTo(services, rows, userId);
  return rows.map((row): DirectMessage => {
    const is_mine = row.sender_id === userId;
    const receiver = is_mine ? theirs : mine;
    return {
      id: row.id,
      sender: row.sender_id,
      receiver: row.receiver_id ?? 0,
      message: row.text,
      date: new Date(row.sent_at).toISOString(),
      is_mine,
      is_delivered: row.id <= (receiver?.delivered_up_to ?? 0),
      is_read: row.id <= (receiver?.read_up_to ?? 0),
      reply_to: row.reply_to,
      sender_name: row.pseudo,
      sender_photo: row.photo,
      sender_photo_url: photoUrl(origin, row.photo),
      ...mediaOf(origin, row),
      ...(is_mine && row.key && { key: row.key }),
      ...(reactions.get(row.id) ?? NO_REACTIONS),
    };
  });
}
