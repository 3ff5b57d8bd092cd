import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type {} from '@fastify/websocket';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { WebSocket } from 'ws';
import type { Services } from '../core/services.ts';
import { MINUTE, SECOND } from '../core/time.ts';
import { endLive, findLive, type Live, setRoomEnd, viewKey } from './lives.ts';
import { Broadcasts } from './media/broadcasts.ts';
import { FragmentCutter } from './media/fragments.ts';
import type { LivePlaylist } from './media/playlist.ts';
import { readPause } from './pauses.ts';
import { splitStreamKey } from './studio.ts';

/** A camera whose page was closed doesn't come back: viewers are told after this long. */
const GONE_AFTER = 30_000;

/** Viewers still wait for so long when a pause lasts longer than it was to. */
const LATE_AFTER_PAUSE = 10 * MINUTE;

/** Players ask for the first two bytes of a segment to see that a live runs. */
function sendPart(reply: FastifyReply, data: Buffer, range = '') {
  reply.type('video/mp4').header('accept-ranges', 'bytes').header('cache-control', 'no-store');
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  if (from === undefined) return reply.send(data);
  const last = Math.min(to ? Number(to) : Infinity, data.length - 1);
  if (Number(from) > last)
    return reply.code(416).header('content-range', `bytes */${data.length}`).send();
  return reply
    .code(206)
    .header('content-range', `bytes ${from}-${last}/${data.length}`)
    .send(data.subarray(Number(from), last + 1));
}

/** Players give up on a live whose first picture is still on its way: they wait for it here. */
async function firstText(playlist: LivePlaylist) {
  for (let tries = 0; !playlist.text() && tries < 20; tries++) await wait(100);
  return playlist.text();
}

export function addRoutes(server: FastifyInstance, services: Services) {
  const broadcasts = new Broadcasts(join(import.meta.dirname, '../media/live'));
  const leaving = new Map<string, NodeJS.Timeout>();
  setRoomEnd(services, (room) => broadcasts.stop(room));

  type Wanted = { Params: { room: string; key: string; file: string } };
  server.get<Wanted>('/live/hls/:room/:key/:file', async ({ params, headers }, reply) => {
    const live = findLive(services, params.room);
    // The room's code is known to everybody; the key only to those who were let in.
    if (!live || live.ended_at || params.key !== viewKey(live)) return reply.callNotFound();
    if (live.loop) broadcasts.keepLooping(live.room, live.loop);
    const playlist = broadcasts.playlist(live.room);
    if (params.file !== 'index.m3u8') {
      const data = playlist.file(params.file);
      return data ? sendPart(reply, data, headers.range) : reply.code(404).send();
    }
    const text = await firstText(playlist);
    if (!text) return reply.code(404).send();
    return reply
      .type('application/vnd.apple.mpegurl')
      .header('cache-control', 'no-store')
      .send(text);
  });

  const mayPublish = (name: string): Live | undefined => {
    const { room, key } = splitStreamKey(name);
    const live = findLive(services, room);
    return live && !live.ended_at && live.ingest_key === key ? live : undefined;
  };

  /** The browser's camera: a fragmented MP4 in pieces of any size. */
  server.get<{ Params: { name: string } }>(
    '/live/publish/:name',
    { websocket: true },
    (socket: WebSocket, { params }) => {
      const live = mayPublish(params.name);
      if (!live) return socket.close(1008, 'unknown stream');
      clearTimeout(leaving.get(live.room));
      const cutter = new FragmentCutter(broadcasts.playlist(live.room));
      socket.on('message', (data: Buffer) => {
        try {
          cutter.push(data);
        } catch (error) {
          socket.close(1003, String(error).slice(0, 100));
        }
      });
      socket.on('close', () => {
        clearTimeout(leaving.get(live.room));
        const end = () => {
          const now = findLive(services, live.room);
          if (!now || now.ended_at) return;
          // A pause stops the camera, and its end brings it back; who stays away has gone.
          const { pause_seconds_left: left, paused } = readPause(services, '', now);
          if (paused && left > 0) later(left * SECOND + LATE_AFTER_PAUSE);
          else endLive(services, live);
        };
        const later = (ms: number) => leaving.set(live.room, setTimeout(end, ms).unref());
        later(GONE_AFTER);
      });
    },
  );

  server.addHook('preClose', async () => {
    for (const timer of leaving.values()) clearTimeout(timer);
    broadcasts.close();
  });
}
