import type { Services } from '../core/services.ts';
import { announceDeletion } from './announce.ts';
import { endOf, type Retention } from './retentionValues.ts';

/** Erases those of the messages that stand in nobody's chat any more; answers their files. */
const eraseLeftovers = ({ store }: Services, messageIds: number[]) =>
  store
    .all<{ media: string | null }>(
      `DELETE FROM messages WHERE id IN (SELECT value FROM json_each(:ids))
       AND NOT EXISTS (SELECT 1 FROM copies WHERE message_id = messages.id) RETURNING media`,
      { ids: JSON.stringify(messageIds) },
    )
    .flatMap(({ media }) => media ?? []);

async function eraseFiles({ uploads }: Services, paths: string[]) {
  for (const path of paths) await uploads.forget(path);
}

export async function deleteCopies(services: Services, chats: number[], messageId: number) {
  const files = services.store.transaction(() => {
    for (const chat of chats)
      services.store.run('DELETE FROM copies WHERE chat_id = :chat AND message_id = :messageId', {
        chat,
        messageId,
      });
    return eraseLeftovers(services, [messageId]);
  });
  for (const chat of chats) announceDeletion(services, chat, [messageId]);
  await eraseFiles(services, files);
}

/** Removes a group that nobody is in any more, with what was written there. */
export async function closeEmptyGroup(services: Services, groupId: number) {
  const { store } = services;
  const files = store.transaction(() => {
    if (store.get('SELECT 1 FROM group_members WHERE group_id = :groupId', { groupId })) return [];
    const copies = store.all<{ message_id: number }>(
      'SELECT message_id FROM copies JOIN chats ON chats.id = chat_id WHERE group_id = :groupId',
      { groupId },
    );
    store.run('DELETE FROM groups WHERE id = :groupId', { groupId });
    return eraseLeftovers(
      services,
      copies.map(({ message_id }) => message_id),
    );
  });
  await eraseFiles(services, files);
}

/**
 * What is already there gets the full time too, from now on: somebody who tries the choices must not
 * lose their history by a tap.
 */
export function setRetention({ store, now }: Services, chat: number, retention: Retention) {
  store.transaction(() => {
    const { changes } = store.run(
      'UPDATE chats SET retention = :retention WHERE id = :chat AND retention != :retention',
      { chat, retention },
    );
    if (changes)
      store.run('UPDATE copies SET erase_at = :end WHERE chat_id = :chat', {
        chat,
        end: endOf(retention, now()),
      });
  });
}

/** More than a screen shows: an open conversation needs to hear of no others. */
const MOST_ANNOUNCED = 200;

/** Erases every copy whose time has come, and takes it off the screens that show it. */
export async function eraseWhatRanOut(services: Services) {
  const { store, now } = services;
  const { copies, files } = store.transaction(() => {
    const copies = store.all<{ chat_id: number; message_id: number }>(
      'DELETE FROM copies WHERE erase_at <= :now RETURNING chat_id, message_id',
      { now: now() },
    );
    const messageIds = copies.map(({ message_id }) => message_id);
    return { copies, files: copies.length ? eraseLeftovers(services, messageIds) : [] };
  });
  for (const [chat, gone] of Map.groupBy(copies, ({ chat_id }) => chat_id)) {
    const latest = gone.slice(-MOST_ANNOUNCED).map(({ message_id }) => message_id);
    announceDeletion(services, chat, latest);
  }
  await eraseFiles(services, files);
}
