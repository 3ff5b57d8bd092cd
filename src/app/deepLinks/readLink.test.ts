import { VAYLO_IO_BASE } from '../../platform/config';
import { readLink } from './readLink';

const NOW = 1_800_000_000_000;
const TOKEN = 'ab12cd34ef';

const call = (changes: object) => [
  'IncomingCall',
  {
    callData: {
      call_room: 'r1',
      from_id: 7,
      from_name: 'Unknown',
      from_avatar: undefined,
      media: 'video',
      autoAccept: false,
      ...changes,
    },
  },
];
const calendar = (params?: object) => ['Profile', { screen: 'Calendar', params }];
const invitation = (inviteToken: string) => [
  'Talk',
  { screen: 'AllContacts', params: { inviteToken } },
];
const chat = (contactId: number) => ['Talk', { screen: 'Conversation', params: { contactId } }];

test.each([
  [
    'vaylo://call?room=r1&from_id=7&media=audio&cta=accept',
    call({ media: 'audio', autoAccept: true }),
  ],
  ['vaylo://call?room=r1&from_id=7&media=AUDIO&from_name=L%C3%A9a+B', call({ from_name: 'Léa+B' })],
  ['vaylo://call?room=r1&from_id=7&from_avatar=%2Fa.jpg', call({ from_avatar: '/a.jpg' })],
  ['vaylo://call?room=r1&from_id=7&from_avatar=file%3A%2F%2F%2Fdata', call({})],
  ['vaylo://calendar', calendar()],
  ['vaylo://calendar?date=2028-02-29', calendar({ initialDate: '2028-02-29' })],
  ['vaylo://meeting?room=ab%20c!-_1', ['MeetingRoom', { roomCode: 'abc-_1' }]],
  ['vaylo://devis', ['Profile', { screen: 'ConsultationQuotes', params: { refresh: NOW } }]],
  [`vaylo://invite?t=&token=${TOKEN.toUpperCase()}xyz`, invitation(TOKEN)],
  [`${VAYLO_IO_BASE}/i.php?t=${TOKEN}`, invitation(TOKEN)],
  ['vaylo://notifications', ['Notifications']],
  ['vaylo://reals', ['Reals']],
  ['vaylo://live', ['VayLive']],
  ['vaylo://events', ['Events']],
  ['vaylo://user?id=12', ['UserProfile', { userId: 12 }]],
  ['vaylo://chat?id=12', chat(12)],
  ['vaylo://chat?id=12&name=Marco&photo=https%3A%2F%2Fh%2Fa.jpg', chat(12)],
])('%s opens its screen', (link, route) => {
  expect(readLink(link, NOW)?.route).toEqual(route);
});

test.each([
  '',
  'VAYLO://reals',
  'https://elsewhere.example/i.php?t=ab12cd34ef',
  'vaylo://unknown',
  'vaylo://call?room=r1&from_id=0',
  'vaylo://call?room=r1&from_id=x',
  'vaylo://call?from_id=7',
  'vaylo://calendar?date=2027-1-1',
  'vaylo://calendar?date=2027-13-01',
  'vaylo://calendar?date=2027-02-29',
  'vaylo://meeting?room=%20!',
  'vaylo://invite?t=1234567',
  `vaylo://invite?t=${'a'.repeat(65)}`,
  'vaylo://user?id=-1',
  'vaylo://chat?name=Lea',
])('"%s" opens nothing', (link) => {
  expect(readLink(link, NOW)).toBeNull();
});
