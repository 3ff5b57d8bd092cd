import { catalogues } from '../../built/catalogues/en/rest';
import type { Translate } from '../../i18n';
import { translate } from '../../i18n/translate';
import { TRANSLATIONS } from '../../i18n/translations';
import type { GroupRecord } from '../../server/contracts/groups';
import { buildGroupCallInvite, newRoomCode, parseGroupCallInvite } from './chat/callInvite';
import {
  canDemote,
  canModerate,
  canPromote,
  GROUP_ROLE_ORDER,
  lastMessageDate,
  lastMessageText,
} from './groupRules';

const t: Translate = (key, params) => translate('en', key, params as never);

Object.assign(TRANSLATIONS.en, catalogues);

test('an invitation into a call survives its way as a text, and nothing else is taken for one', () => {
  const roomCode = newRoomCode(42, 'video', 7, Number.parseInt('mja76kg0', 36));
  expect(roomCode).toBe('grp_42_video_u7_mja76kg0');
  const invite = { mode: 'video', roomCode, title: 'Team Blue & Co | Zürich' } as const;
  expect(parseGroupCallInvite(buildGroupCallInvite(invite))).toEqual(invite);

  const titleOf = (text: string) => parseGroupCallInvite(text, 'Open group')?.title;
  expect(titleOf('[VAY_GROUP_CALL]|audio|grp_1|')).toBe('Open group');
  expect(titleOf('[VAY_GROUP_CALL]|audio|grp_1|100%')).toBe('100%');
  expect(titleOf('[VAY_GROUP_CALL]|audio|grp_1|A|B')).toBe('A|B');
  for (const text of [
    'Hello',
    ' [VAY_GROUP_CALL]|audio|grp_1|A',
    '[VAY_GROUP_CALL]|screen|grp_1|A',
    '[VAY_GROUP_CALL]|audio||A',
    '[VAY_GROUP_CALL]|audio|grp_1',
  ])
    expect(parseGroupCallInvite(text)).toBeUndefined();
});

test('a group’s last message reads as words', () => {
  const read = (fields: Partial<GroupRecord>) =>
    lastMessageText({ last_message: '', ...fields } as GroupRecord, t);
  expect(read({})).toBe('No messages yet');
  expect(read({ last_message_media: 'image' })).toBe('Photo');
  expect(read({ last_message: '[VAY_GROUP_CALL]|video|grp_1|A' })).toBe('Group video call');
  expect(read({ last_message: 'Deal [[emoji:/emoji/faces-wink.webp]]' })).toBe('Deal wink');
  expect(read({ last_message: 'x'.repeat(40) })).toHaveLength(40);
  expect(read({ last_message: 'x'.repeat(41) })).toBe(`${'x'.repeat(40)}...`);
});

test('dates of last messages grow coarser with their age', () => {
  const now = new Date('2027-01-14T08:00:00').getTime();
  const ago = (hours: number) =>
    lastMessageDate(new Date(now - hours * 3_600_000).toISOString(), now, t);
  expect(ago(23)).toMatch(/\d\d.\d\d/);
  expect(ago(30)).toBe('Yesterday');
  expect(ago(72)).toBe('Mon');
  expect(ago(240)).toBe('Jan 4');
  expect(lastMessageDate('', now, t)).toBe('');
});

test('nobody acts on their equals, and only owners change roles', () => {
  const allowed = (rule: typeof canModerate) =>
    GROUP_ROLE_ORDER.map((own) => GROUP_ROLE_ORDER.filter((target) => rule(own, target)).length);
  expect(allowed(canModerate)).toEqual([3, 2, 1, 0]);
  expect(allowed(canPromote)).toEqual([2, 0, 0, 0]);
  expect(allowed(canDemote)).toEqual([2, 0, 0, 0]);
  expect(canModerate('guest' as never, 'member')).toBe(false);
});
