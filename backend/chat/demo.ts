import { createReadStream } from 'node:fs';
import { join } from 'node:path';
import type { Services } from '../core/services.ts';
import { MINUTE } from '../core/time.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { chatOfGroup, chatWith } from './chats.ts';
import { CONVERSATIONS, type DemoGroup, type DemoLine, GROUPS } from './demoChats.ts';
import type { GroupDetails } from './groups/groups.ts';
import { addMember, MEMBER } from './groups/members.ts';
import { addMessage } from './messages.ts';
import { react } from './reactions.ts';

export async function addDemo(services: Services) {
  const { store, uploads, now } = services;
  const start = now();
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;

  async function mediaFor({ media }: DemoLine) {
    if (!media) return undefined;
    const { kind, file } = media;
    const source = createReadStream(join(import.meta.dirname, '../media/demo', file));
    const path = await uploads.keep(kind, await uploads.receive(file, source));
    return { kind, path, ...(kind === 'file' && { name: file }) };
  }

  /** Answers the latest message that everybody has read. */
  async function addLines(chats: number[], lines: DemoLine[], people: number[] = []) {
    let readUpTo = 0;
    for (const line of lines) {
      const sender_id = idOf(line.by);
      const media = await mediaFor(line);
      const id = addMessage(
        services,
        chats,
        {
          sender_id,
          sent_at: start - line.ago * MINUTE,
          ...(line.text && { text: line.text }),
          ...(media && { media }),
        },
        people.find((one) => one !== sender_id),
      );
      for (const [person, reaction] of Object.entries(line.reactions ?? {}))
        react(services, id, idOf(person), reaction);
      if (!line.unread) readUpTo = id;
    }
    return readUpTo;
  }

  async function addGroup(group: DemoGroup) {
    const details: GroupDetails = { description: group.description };
    if (group.theme) details.theme = group.theme;
    const { id } = store.run(
      `INSERT INTO groups (name, is_private, circle, details, created_at)
       VALUES (:name, :is_private, :circle, :details, :created_at)`,
      {
        name: group.name,
        is_private: Number(group.isPrivate),
        circle: group.circle,
        details: JSON.stringify(details),
        created_at: start - (group.lines[0]?.ago ?? 0) * MINUTE,
      },
    );
    for (const [place, member] of group.members.entries())
      addMember(services, id, idOf(member), Math.min(place, MEMBER));
    const read = await addLines([chatOfGroup(services, id)], group.lines);
    store.run('UPDATE group_members SET read_up_to = :read WHERE group_id = :id', { id, read });
    for (const person of group.asks ?? [])
      store.run(
        `INSERT INTO group_join_requests (group_id, user_id, requested_at)
         VALUES (:id, :person, :start)`,
        { id, person: idOf(person), start },
      );
    if (group.banned)
      store.run(
        `INSERT INTO group_bans (group_id, user_id, reason, banned_at, banned_by)
         VALUES (:id, :person, 'Sells sunglasses to everybody', :start, :owner)`,
        { id, person: idOf(group.banned), start, owner: idOf(group.members[0] ?? '') },
      );
  }

  for (const { between, lines } of CONVERSATIONS) {
    const [one = 0, other = 0] = between.map(idOf);
    const chats = [chatWith(services, one, other), chatWith(services, other, one)];
    const read = await addLines(chats, lines, [one, other]);
    for (const chat of chats)
      store.run(
        `UPDATE chats SET read_up_to = :read,
           delivered_up_to = (SELECT max(message_id) FROM copies WHERE chat_id = :chat)
         WHERE id = :chat`,
        { chat, read },
      );
  }
  for (const group of GROUPS) await addGroup(group);
  store.run("INSERT INTO emoji_packs (user_id, pack) VALUES (:lea, 'nova')", { lea: idOf('lea') });
}
