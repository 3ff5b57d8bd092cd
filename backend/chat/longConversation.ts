import type { Services } from '../core/services.ts';
import { MINUTE } from '../core/time.ts';
import { chatWith } from './chats.ts';
import { addMessage } from './messages.ts';

const WORDS =
  'the lake is calm today and we could take the small boat out before lunch if nobody minds rain'.split(
    ' ',
  );

/** Texts of one word up to a few lines: a list is only fast if it copes with every height. */
const textOf = (index: number) => {
  const length = 1 + ((index * 37) % (index % 10 === 0 ? 60 : 14));
  const words = Array.from({ length }, (_, place) => WORDS[(index + place * 5) % WORDS.length]);
  return `${index + 1}. ${words.join(' ')}`;
};

/** Fills a conversation as if two people had written for months; 10,000 messages take a moment. */
export function addLongConversation(
  services: Services,
  people: readonly [number, number],
  count: number,
) {
  const [one, other] = people;
  const chats = [chatWith(services, one, other), chatWith(services, other, one)];
  const end = services.now();
  services.store.transaction(() => {
    for (let index = 0; index < count; index++) {
      const isOne = index % 5 < 3;
      const message = {
        sender_id: isOne ? one : other,
        text: textOf(index),
        sent_at: end - (count - index) * 10 * MINUTE,
      };
      addMessage(services, chats, message, isOne ? other : one);
    }
    for (const chat of chats)
      services.store.run(
        `UPDATE chats SET (read_up_to, delivered_up_to) =
           (SELECT max(message_id), max(message_id) FROM copies WHERE chat_id = :chat)
         WHERE id = :chat`,
        { chat },
      );
  });
}
