import type { LiveRoom } from '../../server/contracts/live.ts';
import { formatCount, keepPages, tierOf } from './rooms';

test.each([
  [999, '999', '999'],
  [1000, '1.0K', '1k'],
  [1500, '1.5K', '1.5k'],
  [999_999, '1000.0K', '1000k'],
  [2_500_000, '2.5M', '2.5M'],
])('%s viewers read %s in lists and %s over a picture', (count, list, overlay) => {
  expect([formatCount(count, 'list'), formatCount(count, 'overlay')]).toEqual([list, overlay]);
});

test('a rank says how far it is to the next one', () => {
  expect([0, 99, 1250, 50_000].map(tierOf)).toEqual([
    { label: 'bronze', fill: 0.05 },
    { label: 'bronze', fill: 0.99 },
    { label: 'gold', fill: 0.5 },
    { label: 'diamond', fill: 1 },
  ]);
});

test('a refreshed list leaves every open page in its place', () => {
  const room = (room_code: string, viewers = 0) => ({ room_code, viewers }) as LiveRoom;
  const pages = keepPages(
    [room('a'), room('b'), room('c')],
    [room('new'), room('c', 9), room('a')],
  );
  expect(pages).toEqual([room('a'), room('b'), room('c', 9), room('new')]);
});
