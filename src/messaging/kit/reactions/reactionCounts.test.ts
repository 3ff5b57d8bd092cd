import type { ReactionCounts } from '../../../server/contracts/chat';
import { summarise } from './reactionCounts';

test.each<[ReactionCounts, string, number]>([
  [{ like: 2, love: 2, wow: 5 }, 'wow like love', 9],
  [{ sad: 1, up: 1, like: 1, down: 1, love: 1 }, 'sad up like', 5],
  [{ like: 0, love: 3 }, 'love', 3],
  [{ like: 0 }, '', 0],
  [{}, '', 0],
])('the counts %j show %j and the number %i', (counts, shown, total) => {
  expect(summarise(counts)).toEqual({ shown: shown ? shown.split(' ') : [], total });
});
