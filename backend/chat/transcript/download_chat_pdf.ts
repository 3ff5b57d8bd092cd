import { Readable } from 'node:stream';
import { z } from 'zod';
import type { ChatTranscript } from '../../../src/server/contracts/retention.ts';
import { type Answers, id, Refusal } from '../../core/script.ts';
import type { Services } from '../../core/services.ts';
import { findPerson } from '../../profile/people.ts';
import { chatOfGroup, chatWith } from '../chats.ts';
import { findMember } from '../groups/members.ts';

/** A person's own side of a conversation, or a group of theirs. */
function findChat(services: Services, userId: number, type: 'chat' | 'group', target: number) {
  if (type === 'chat') {
    const contact = findPerson(services, target);
    return contact && { chat: chatWith(services, userId, target), name: contact.pseudo };
  }
  const group =
    findMember(services, target, userId) &&
    services.store.get<{ name: string }>('SELECT name FROM groups WHERE id = :target', { target });
  return group && { chat: chatOfGroup(services, target), name: group.name };
}

export const download_chat_pdf: Answers<ChatTranscript> = {
  GET: {
    input: {
      type: z.enum(['chat', 'group']),
      target_id: id,
      format: z.literal('pdf').default('pdf'),
    },
    run: async ({ input, caller, services }) => {
      const found = findChat(services, caller.userId, input.type, input.target_id);
      const reader = findPerson(services, caller.userId);
      if (!found || !reader) throw new Refusal({ message: 'No such conversation' }, 403);
      // Only those who export a conversation wait for the PDF library.
      const { writeTranscript } = await import('./transcript.ts');
      const pdf = writeTranscript(services, { ...found, reader, isGroup: input.type === 'group' });
      return new Response(Readable.toWeb(pdf) as ReadableStream, {
        headers: {
          'content-type': 'application/pdf',
          'content-disposition': 'attachment; filename="conversation.pdf"',
        },
      });
    },
  },
};
