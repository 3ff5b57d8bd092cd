import type { MessageMedia } from '../../src/server/contracts/chat.ts';
import type { Services } from '../core/services.ts';
import type { MediaKind } from '../core/uploads.ts';
import { endOf, type Retention } from './retentionValues.ts';

export type Message = {
  id: number;
  sender_id: number;
  receiver_id: number | null;
  text: string;
  media_kind: MediaKind | null;
  media: string | null;
  file_name: string | null;
  reply_to: number | null;
  sent_at: number;
  key: string | null;
};

export type NewMessage = {
  sender_id: number;
  text?: string;
  media?: { kind: MediaKind; path: string; name?: string };
  reply_to?: number;
  /** The press that it comes from. */
  key?: string;
  /** Only what comes with a new data folder was sent at another time than now. */
  sent_at?: number;
};

/** Stores a message with a copy in each of the chats; answers its id. */
export function addMessage(
  { store, now }: Services,
  chats: readonly number[],
  { sender_id, text = '', media, reply_to, key, sent_at = now() }: NewMessage,
  receiver_id?: number,
): number {
  return store.transaction(() => {
    const { id } = store.run(
      `INSERT INTO messages
         (sender_id, receiver_id, text, media_kind, media, file_name, reply_to, sent_at, key)
       VALUES (:sender_id, :receiver_id, :text, :kind, :path, :name, :reply_to, :sent_at, :key)`,
      {
        sender_id,
        receiver_id: receiver_id ?? null,
        text,
        kind: media?.kind ?? null,
        path: media?.path ?? null,
        name: media?.name ?? null,
        reply_to: reply_to ?? null,
        sent_at,
        key: key ?? null,
      },
    );
    for (const chat of chats) {
      const { retention = 'off' } =
        store.get<{ retention: Retention }>('SELECT retention FROM chats WHERE id = :chat', {
          chat,
        }) ?? {};
      store.run(
        'INSERT INTO copies (chat_id, message_id, erase_at) VALUES (:chat, :id, :erase_at)',
        { chat, id, erase_at: endOf(retention, sent_at) },
      );
    }
    return id;
  });
}

export const findMessage = ({ store }: Services, id: number) =>
  store.get<Message>('SELECT * FROM messages WHERE id = :id', { id });

export type Page = { limit?: number | undefined; before_id?: number | undefined };

type WrittenMessage = Message & { pseudo: string; photo: string; gender: string | null };

const WRITTEN = `SELECT messages.*, pseudo, photo, profile ->> '$.sexe' AS gender FROM copies
  JOIN messages ON messages.id = message_id
  JOIN users ON users.id = sender_id`;

/** The latest page of a chat, or the one before a message, oldest first. */
export const readPage = ({ store }: Services, chat: number, { limit = 100, before_id }: Page) =>
  store
    .all<WrittenMessage>(
      `${WRITTEN} WHERE chat_id = :chat AND message_id < :before
       ORDER BY message_id DESC LIMIT :limit`,
      { chat, limit, before: before_id || Number.MAX_SAFE_INTEGER },
    )
    .reverse();

/** What follows a message in a chat, oldest first. */
export const readOnwards = ({ store }: Services, chat: number, after: number, limit: number) =>
  store.all<WrittenMessage>(
    `${WRITTEN} WHERE chat_id = :chat AND message_id > :after ORDER BY message_id LIMIT :limit`,
    { chat, after, limit },
  );

/**
 * The media of a message by the names that the app reads, with complete addresses. A file's address
 * holds its name, under which it is saved.
 */
export function mediaOf(
  origin: string,
  { media_kind, media, file_name }: Pick<Message, 'media_kind' | 'media' | 'file_name'>,
): MessageMedia {
  if (!media_kind || !media) return {};
  const address = `${origin}${media}`;
  return file_name
    ? { [`${media_kind}_url`]: `${address}?name=${encodeURIComponent(file_name)}`, file_name }
    : { [`${media_kind}_url`]: address };
}
