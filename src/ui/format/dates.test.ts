import type { Translate } from '../../i18n';
import { translate } from '../../i18n/translate';
import { dayOf, formatAgo, formatDay, readTime, startOfDay } from './dates';

test('a date without a time is a local day, wherever the device is', () => {
  const day = readTime('2027-01-14') as number;
  expect([dayOf(day), new Date(day).getHours()]).toEqual(['2027-01-14', 0]);
  expect(readTime('2027-01-14 09:30:00')).toBe(new Date(2027, 0, 14, 9, 30).getTime());
  expect(readTime('2027-01-14T09:30:00Z')).toBe(Date.UTC(2027, 0, 14, 9, 30));
  expect([readTime(null), readTime(''), readTime('soon'), readTime('2027-13-40')]).toEqual(
    Array(4).fill(null),
  );
  expect(dayOf(startOfDay(day, -14))).toBe('2026-12-31');
});

test.each([
  [0, 'now'],
  [-60, 'now'],
  [5 * 60 + 59, '5 min'],
  [26 * 3600, '1 d'],
  [7 * 86_400, formatDay(-7 * 86_400_000)],
])('what was %s seconds ago is "%s"', (seconds, text) => {
  const t: Translate = (key, params) => translate('en', key, params);
  expect(formatAgo(seconds * -1000, 0, t)).toBe(text);
});
