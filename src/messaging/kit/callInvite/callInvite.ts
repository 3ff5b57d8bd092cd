import { WEB_DOMAIN } from '../../../platform/config';

export type CallInvite = { room: string; roomType: 'audio' | 'video'; password: string };

/** The first value of a parameter; an unreadable one is empty. */
function valueIn(query: string, name: string): string {
  const pair = query.split('&').find((part) => part.startsWith(`${name}=`));
  try {
    return decodeURIComponent(pair?.slice(name.length + 1) ?? '');
  } catch {
    return '';
  }
}

const roomIn = (query: string, name: string) => valueIn(query, name).replace(/[^\w-]/g, '');

/** Reads a link to one of the web site's room pages: waiting room, audio room or video page. */
export function parseVayCallInviteUrl(link: unknown): CallInvite | null {
  if (typeof link !== 'string' || !link.toLowerCase().includes(WEB_DOMAIN.toLowerCase()))
    return null;
  const query = (link.split('?')[1] ?? '').replace(/&amp;/gi, '&');
  const isPage = (name: string) => new RegExp(`[?&]pages=${name}(&|$)`, 'i').test(link);
  const invite = (room: string, roomType: CallInvite['roomType']) =>
    room ? { room, roomType, password: valueIn(query, 'password') } : null;

  const room = roomIn(query, 'room');
  if (isPage('attesa'))
    return invite(room, valueIn(query, 'roomType') === 'audio' ? 'audio' : 'video');
  return (
    invite(roomIn(query, 'room_audio'), 'audio') ?? (isPage('video') ? invite(room, 'video') : null)
  );
}

export function getCallInviteFromMessage(text: unknown): CallInvite | null {
  if (typeof text !== 'string') return null;
  for (const [link] of text.matchAll(/https?:\/\/[^\s"'<>]*/g)) {
    const invite = parseVayCallInviteUrl(link);
    if (invite) return invite;
  }
  return null;
}
