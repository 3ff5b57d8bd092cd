import { MEDIA_BASE } from '../../platform/config';
import type { LiveRoom } from '../../server/contracts/live.ts';

/** A new picture of a live is worth a look this often. */
const STILL_MS = 15_000;

export const isEvent = ({ is_event, access_type }: LiveRoom) => is_event || access_type === 'event';

export const isLocked = ({ has_password, is_private, access_type }: LiveRoom) =>
  has_password || is_private || access_type === 'private';

/** Whoever has passed a door is told the picture's address, and nobody else. */
export const isOpen = (room: LiveRoom) => !!room.hls_url || !(isLocked(room) || isEvent(room));

export function searchRooms(rooms: readonly LiveRoom[], text: string) {
  const wanted = text.trim().toLowerCase();
  return rooms.filter(({ streamer_name, title }) =>
    [streamer_name, title].some((one) => (one ?? '').toLowerCase().includes(wanted)),
  );
}

export function avatarUrl(photo: string | undefined) {
  if (!photo) return null;
  return photo.startsWith('http') ? photo : `${MEDIA_BASE}/profilePhoto/${photo}`;
}

export const thumbUrl = ({ thumbnail_url }: LiveRoom, now: number) =>
  thumbnail_url && `${thumbnail_url}?t=${Math.floor(now / STILL_MS) * STILL_MS}`;

/** 1.5K in lists; 1.5k and a whole 1k over the picture. */
export function formatCount(count: number, style: 'list' | 'overlay') {
  if (count >= 1_000_000) return `${(count / 1_000_000).toFixed(1)}M`;
  if (count < 1000) return String(Math.round(count));
  const thousands = (count / 1000).toFixed(1);
  return style === 'list' ? `${thousands}K` : `${thousands.replace(/\.0$/, '')}k`;
}

const TIERS = [
  ['bronze', 0, 100],
  ['silver', 100, 500],
  ['gold', 500, 2000],
  ['platinum', 2000, 5000],
  ['diamond', 5000, 20_000],
] as const;

/** How far a live has come: its rank, and how much of the way to the next one. */
export function tierOf(score: number) {
  const [label, from, next] = TIERS.findLast(([, start]) => start <= score) ?? TIERS[0];
  const share = (score - from) / Math.max(1, next - from);
  return { label, fill: Math.min(1, Math.max(0.05, share)) };
}

/**
 * The pages of the open viewer after a refresh of the list: each stays where it was, newcomers come
 * behind, and nobody finds themselves in another live.
 */
export function keepPages(pages: readonly LiveRoom[], fresh: readonly LiveRoom[]): LiveRoom[] {
  const byCode = new Map(fresh.map((room) => [room.room_code, room]));
  const kept = pages.map((room) => byCode.get(room.room_code) ?? room);
  const known = new Set(pages.map(({ room_code }) => room_code));
  return [...kept, ...fresh.filter(({ room_code }) => !known.has(room_code))];
}
