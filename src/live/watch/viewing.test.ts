import type { RoomStats } from '../../server/contracts/live.ts';
import { type Seen, START, type Viewing, view, waitBeforePlayer } from './viewing';

const stats = (paused: boolean): Seen => ({ type: 'stats', stats: { paused } as RoomStats });
const after = (...seen: Seen[]) => seen.reduce(view, START);
const times = (count: number, seen: Seen) => Array.from({ length: count }, () => seen);

test.each<[string, Seen[], Viewing['phase']]>([
  ['a pause', [stats(true)], 'paused'],
  ['a player that fails during a pause', [stats(true), { type: 'failed' }], 'paused'],
  ['the end of a pause', [stats(true), stats(false)], 'resuming'],
  ['its first picture', [stats(true), stats(false), { type: 'played' }], 'playing'],
  [
    'a resume without a picture',
    [stats(true), stats(false), { type: 'waitedEnough' }],
    'buffering',
  ],
  ['one failed player', [{ type: 'failed' }], 'buffering'],
  ['nine failed players of a live that runs', times(9, { type: 'failed' }), 'ended'],
  ['nine without network', [{ type: 'noAnswer' }, ...times(9, { type: 'failed' })], 'buffering'],
  ['the end, whatever comes late', [{ type: 'stats', stats: null }, stats(true)], 'ended'],
])('after %s', (_case, seen, phase) => {
  expect(after(...seen).phase).toBe(phase);
});

test('players are tried again in growing steps, and at once after a pause', () => {
  const waits = [1, 2, 6, 8].map((count) =>
    Math.round(waitBeforePlayer(after(...times(count, { type: 'failed' })))),
  );
  expect(waits).toEqual([1500, 2550, 15_000, 15_000]);
  expect(waitBeforePlayer(after(stats(true), stats(false), { type: 'failed' }))).toBe(1200);
});
