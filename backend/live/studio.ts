import type { Live } from './lives.ts';

/** Where encoders publish; 1935 is their usual port. */
export const RTMP_PORT = Number(process.env.VAYLO_RTMP_PORT) || 1935;

/** A stream's name says which live it is, and proves that its sender may publish. */
const streamKey = ({ room, ingest_key }: Pick<Live, 'room' | 'ingest_key'>) =>
  `${room}_${ingest_key}`;

export function splitStreamKey(name: string) {
  const end = name.lastIndexOf('_');
  return { room: name.slice(0, end), key: name.slice(end + 1) };
}

/** The address for a phone's camera or an encoder: whoever has it may publish. */
export const ingestAddress = (origin: string, live: Pick<Live, 'room' | 'ingest_key'>) =>
  `rtmp://${new URL(origin).hostname}:${RTMP_PORT}/live/${streamKey(live)}`;
