import type { ChatLine, PinnedLine } from '../../server/contracts/live.ts';

/** What one poll brings. */
export type History = { messages: ChatLine[]; likeCount: number; pinned: PinnedLine | null };

export type Chat = {
  lines: readonly ChatLine[];
  likes: number;
  pinned: PinnedLine | null;
  /** Whether the first page is there: only what comes later is news. */
  hasStarted: boolean;
  /** How many hearts to let rise for the latest answer, and a number that tells answers apart. */
  burst: { hearts: number; number: number };
  gift: ChatLine | null;
};

export const NO_CHAT: Chat = {
  lines: [],
  likes: 0,
  pinned: null,
  hasStarted: false,
  burst: { hearts: 0, number: 0 },
  gift: null,
};

const MOST_LINES = 120;
const MOST_HEARTS = 8;

/** Lines come twice when two answers overlap; each is kept once, in the order of the back end. */
function merge(lines: readonly ChatLine[], more: readonly ChatLine[]) {
  const known = new Set(lines.map(({ messageId }) => messageId));
  const fresh = more.filter(({ messageId }) => !known.has(messageId));
  if (!fresh.length) return lines;
  return [...lines, ...fresh]
    .sort((a, b) => Number(a.messageId) - Number(b.messageId))
    .slice(-MOST_LINES);
}

export function hear(chat: Chat, { messages, likeCount, pinned }: History): Chat {
  const known = new Set(chat.lines.map(({ messageId }) => messageId));
  const gift = messages.findLast(
    ({ type, messageId }) => type === 'donation' && !known.has(messageId),
  );
  const hearts = chat.hasStarted ? Math.min(MOST_HEARTS, likeCount - chat.likes) : 0;
  return {
    lines: merge(chat.lines, messages),
    likes: likeCount,
    pinned,
    hasStarted: true,
    burst: hearts > 0 ? { hearts, number: chat.burst.number + 1 } : chat.burst,
    gift: chat.hasStarted && gift ? gift : chat.gift,
  };
}

/** The answer to one's own like: the next poll must not count it again. */
export const countLike = (chat: Chat, likes: number): Chat =>
  likes > 0 ? { ...chat, likes } : chat;

export const addOwn = (chat: Chat, line: ChatLine): Chat => ({
  ...chat,
  lines: merge(chat.lines, [line]),
});

const MILESTONES = [
  100, 500, 1000, 5000, 10_000, 20_000, 50_000, 100_000, 500_000, 1_000_000,
] as const;

/** How far the likes have come to the next round number. */
export function milestone(count: number) {
  const next = MILESTONES.find((one) => one > count) ?? 1_000_000;
  const before = MILESTONES.findLast((one) => one <= count) ?? 0;
  return { next, share: next > before ? Math.min(1, (count - before) / (next - before)) : 1 };
}

/** "@name " at the end of what is being written, once. */
export function mention(text: string, sender: string) {
  const name = `@${sender.trim()} `;
  if (!sender.trim() || text.includes(name)) return text;
  return text ? `${text.trimEnd()} ${name}` : name;
}
