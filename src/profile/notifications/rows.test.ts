import { expect, test } from '@jest/globals';
import type { Translate } from '../../i18n';
import type { NotificationItem } from '../../server/contracts/notifications';
import { composeText, groupRows, timeAgo } from './rows';

const t = ((key: string) =>
  key === 'screens.notifications.groupPost' ? 'and {n} others' : key) as Translate;

let lastId = 0;
const item = (type: string, is_read = true): NotificationItem => ({
  id: ++lastId,
  type,
  is_read,
  created_at: '',
  actor: { id: lastId, name: `person ${lastId}`, photo_url: '' },
});

test('neighbouring posts of one kind are one line, unread while any of them is', () => {
  const [row, ...others] = groupRows([
    item('real_post'),
    item('real_post', false),
    item('real_post'),
  ]);
  expect(others).toEqual([]);
  expect(row).toMatchObject({ is_read: false, actor: { name: 'person 1' } });
  expect(row && composeText(row, t)).toBe('and 2 others');
  const kinds = (...types: string[]) => groupRows(types.map((type) => item(type))).length;
  expect(kinds('real_post', 'comment', 'real_post')).toBe(3);
  expect(kinds('real_post', 'multi_post')).toBe(2);
  expect(kinds('follow', 'follow')).toBe(2);
});

test.each([
  ['2027-01-14 11:59:01', 'screens.notifications.now'],
  ['2027-01-14 11:59:00', '1 min'],
  ['2027-01-13 12:01:00', '23 h'],
  ['2027-01-08 12:00:00', '6 g'],
  ['2027-01-07 12:00:00', '1 sett'],
  ['2027-01-15 12:00:00', 'screens.notifications.now'],
  ['', ''],
])('what happened at %s is said to be %s ago', (created, text) => {
  expect(timeAgo(created, new Date(2027, 0, 14, 12).getTime(), t)).toBe(text);
});
