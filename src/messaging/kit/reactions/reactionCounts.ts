import type { ReactionCounts, ReactionKey } from '../../../server/contracts/chat';

export const REACTION_EMOJI_MAP: Record<ReactionKey, string> = {
  like: '👍',
  love: '❤',
  laugh: '😂',
  wow: '😮',
  sad: '😢',
  angry: '😡',
  up: '👌',
  down: '👎',
};

/** `up` and `down` are shown where somebody chose them, but no longer offered. */
export const OFFERED: readonly ReactionKey[] = ['like', 'love', 'laugh', 'wow', 'sad', 'angry'];

const SHOWN = 3;

/** The most chosen reactions, and how many there are in all. */
export function summarise(counts: ReactionCounts): { shown: ReactionKey[]; total: number } {
  const chosen = (Object.entries(counts) as [ReactionKey, number][]).filter(
    ([, count]) => count > 0,
  );
  return {
    shown: chosen
      .sort(([, one], [, other]) => other - one)
      .slice(0, SHOWN)
      .map(([key]) => key),
    total: chosen.reduce((sum, [, count]) => sum + count, 0),
  };
}
