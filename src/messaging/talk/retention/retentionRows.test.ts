import type { ConversationSummary } from '../../../server/contracts/chat';
import type { GroupRecord } from '../../../server/contracts/groups';
import { chatRows, groupRows, pesoLeggibile } from './retentionRows';

const chat = (contact_id: unknown, contact_name = 'marco') =>
  ({ contact_id, contact_name, contact_photo_url: '' }) as ConversationSummary;

const group = (id: number, my_role: string, is_owner: unknown = false) =>
  ({ id, name: 'Hikers', group_photo_url: '', my_role, is_owner }) as GroupRecord;

test('every conversation with a person has a row with what both sides chose', () => {
  const chats = { 42: { setting: '7d', peer_setting: '1h' } } as const;
  const rows = chatRows([chat('42', ''), chat(0), chat(undefined), chat(7)], { chats, groups: {} });
  expect(rows.map(({ key, name, setting, peer }) => [key, name, setting, peer])).toEqual([
    ['chat:42', '#42', '7d', '1h'],
    ['chat:7', 'marco', 'off', 'off'],
  ]);
});

test('only a group’s owner and administrators may choose for everybody', () => {
  const groups = [
    group(1, 'member', true),
    group(2, 'admin'),
    group(3, 'moderator'),
    group(4, 'member', 1),
  ];
  const rows = groupRows(groups, { chats: {}, groups: { 2: '90d' } });
  expect(rows.map(({ canEdit, setting }) => [canEdit, setting])).toEqual([
    [true, 'off'],
    [true, '90d'],
    [false, 'off'],
    [false, 'off'],
  ]);
});

test.each([
  [0, '1 Ko'],
  [1_536, '2 Ko'],
  [1_048_575, '1024 Ko'],
  [1_048_576, '1.0 Mo'],
  [1_572_864, '1.5 Mo'],
])('a file of %i bytes weighs %s', (bytes, text) => {
  expect(pesoLeggibile(bytes)).toBe(text);
});
