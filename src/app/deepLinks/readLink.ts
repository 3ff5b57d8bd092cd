import { VAYLO_IO_BASE } from '../../platform/config';
import type { RouteTarget } from '../../ui/navigation/navigate';

export type LinkTarget = {
  route: RouteTarget;
  /** An invitation to keep until the person is signed in and has seen it. */
  inviteToken?: string;
  /** A conversation opened from outside comes without the footer at first. */
  hidesFooter?: true;
};

/** Reads a parameter's text; one that is missing or can't be decoded is empty. */
type Query = (name: string) => string;

function createQuery(link: string): Query {
  const query = link.split('?', 2)[1] ?? '';
  return (name) => {
    const value = new RegExp(`(?:^|&)${name}=([^&]*)`).exec(query)?.[1] ?? '';
    try {
      return decodeURIComponent(value);
    } catch {
      return '';
    }
  };
}

/** Undefined unless it is a whole number above 0. */
function readId(text: string): number | undefined {
  const id = Number.parseInt(text, 10);
  return Number.isSafeInteger(id) && id > 0 ? id : undefined;
}

/** Whoever made the link chose the picture: it must not reach files of the phone. */
const readPhoto = (text: string) =>
  /^(?!https?:)[a-z][a-z0-9+.-]*:/i.test(text) ? undefined : text || undefined;

function isDate(text: string) {
  if (!/^\d{4}-\d{2}-\d{2}$/.test(text)) return false;
  const time = Date.parse(`${text}T00:00:00Z`);
  // Some engines turn 30 February into 2 March.
  return !Number.isNaN(time) && new Date(time).toISOString().startsWith(text);
}

function readCall(query: Query): LinkTarget | null {
  const call_room = query('room');
  const from_id = readId(query('from_id'));
  if (!call_room || !from_id) return null;
  const callData = {
    call_room,
    from_id,
    from_name: query('from_name') || 'Unknown',
    from_avatar: readPhoto(query('from_avatar')),
    media: query('media') === 'audio' ? 'audio' : 'video',
    autoAccept: query('cta') === 'accept',
  } as const;
  return { route: ['IncomingCall', { callData }] };
}

function readCalendar(query: Query): LinkTarget | null {
  const date = query('date');
  if (date && !isDate(date)) return null;
  const params = date ? { initialDate: date } : undefined;
  return { route: ['Profile', { screen: 'Calendar', params }] };
}

function readMeeting(query: Query): LinkTarget | null {
  const roomCode = query('room').replace(/[^\w-]/g, '');
  return roomCode ? { route: ['MeetingRoom', { roomCode }] } : null;
}

function readInvitation(query: Query): LinkTarget | null {
  const inviteToken = (query('t') || query('token')).toLowerCase().replace(/[^0-9a-f]/g, '');
  if (inviteToken.length < 8 || inviteToken.length > 64) return null;
  return {
    route: ['Talk', { screen: 'AllContacts', params: { inviteToken } }],
    inviteToken,
  };
}

function readUser(query: Query): LinkTarget | null {
  const userId = readId(query('id'));
  return userId ? { route: ['UserProfile', { userId }] } : null;
}

function readChat(query: Query): LinkTarget | null {
  const contactId = readId(query('id'));
  if (!contactId) return null;
  // Links name the person too, but whoever made the link could pass a stranger off as a friend.
  const params = { contactId };
  return { route: ['Talk', { screen: 'Conversation', params }], hidesFooter: true };
}

type Row = [prefix: string, read: (query: Query, now: number) => LinkTarget | null];

/** The first prefix that a link begins with decides. */
const ROWS: Row[] = [
  ['vaylo://call', readCall],
  ['vaylo://calendar', readCalendar],
  ['vaylo://meeting', readMeeting],
  [
    'vaylo://devis',
    (_query, refresh) => ({
      route: ['Profile', { screen: 'ConsultationQuotes', params: { refresh } }],
    }),
  ],
  ['vaylo://invite', readInvitation],
  [`${VAYLO_IO_BASE}/i.php`, readInvitation],
  ['vaylo://notifications', () => ({ route: ['Notifications'] })],
  ['vaylo://reals', () => ({ route: ['Reals'] })],
  ['vaylo://live', () => ({ route: ['VayLive'] })],
  ['vaylo://event', () => ({ route: ['Events'] })],
  ['vaylo://user', readUser],
  ['vaylo://chat', readChat],
];

/** Where a link leads; null when it leads nowhere, or one of its parameters can't be true. */
export function readLink(link: string, now: number): LinkTarget | null {
  const row = ROWS.find(([prefix]) => link.startsWith(prefix));
  return row?.[1](createQuery(link), now) ?? null;
}
