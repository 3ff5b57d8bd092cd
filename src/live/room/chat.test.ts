import type { ChatLine } from '../../server/contracts/live.ts';
import { countLike, type History, hear, mention, milestone, NO_CHAT } from './chat';

const line = (id: number, type: ChatLine['type'] = 'message') =>
  ({ messageId: String(id), type }) as ChatLine;
const answer = (likeCount: number, ...messages: ChatLine[]): History => ({
  messages,
  likeCount,
  pinned: null,
});

test('what stood there before the chat opened is no news; later gifts and likes are', () => {
  const opened = hear(NO_CHAT, answer(5000, line(1, 'donation'), line(2)));
  expect(opened).toMatchObject({ likes: 5000, gift: null, burst: { hearts: 0 } });
  const later = hear(opened, answer(5300, line(3, 'donation'), line(4, 'donation'), line(2)));
  expect(later.lines.map(({ messageId }) => messageId)).toEqual(['1', '2', '3', '4']);
  expect(later).toMatchObject({ gift: { messageId: '4' }, burst: { hearts: 8, number: 1 } });
  expect(hear(countLike(later, 5301), answer(5301)).burst).toBe(later.burst);
});

test('only the latest lines are kept', () => {
  const many = Array.from({ length: 130 }, (_, id) => line(id + 1));
  expect(hear(NO_CHAT, answer(0, ...many)).lines).toHaveLength(120);
});

test.each([
  [50, 100, 0.5],
  [100, 500, 0],
  [2_000_000, 1_000_000, 1],
])('%s likes are on the way to %s', (count, next, share) => {
  expect(milestone(count)).toEqual({ next, share });
});

test.each([
  ['', 'tom', '@tom '],
  ['Hey  ', 'tom', 'Hey @tom '],
  ['@tom again', 'tom', '@tom again'],
  ['Hey', ' ', 'Hey'],
])('a tap on a line makes "%s" mention "%s"', (text, sender, next) => {
  expect(mention(text, sender)).toBe(next);
});
