import type {} from '@fastify/websocket';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import type { Socket } from '../core/liveSockets.ts';
import type { Services } from '../core/services.ts';
import { Attendance } from './attendance.ts';
import { MediaRooms, setMediaRooms } from './mediaRooms.ts';
import { CallLines, endUnanswered } from './ringing.ts';
import { CALL_SOCKET } from './socketPath.ts';

const LOOK_EVERY = 1_000;
const PULSE = 30_000;

const frameShape = z.looseObject({
  action: z.string(),
  platform: z.enum(['android', 'web', 'desktop', 'orvin']).catch('android'),
});

function readFrame(data: string) {
  try {
    return frameShape.safeParse(JSON.parse(data)).data;
  } catch {
    return undefined;
  }
}

export function addRoutes(server: FastifyInstance, services: Services) {
  const lines = CallLines.of(services);
  const rooms = new MediaRooms(server.server);
  const attendance = new Attendance(services);
  setMediaRooms(services, rooms);

  /** A phone signs in with the token in the address; who has none is sent away at once. */
  server.get(CALL_SOCKET, { websocket: true }, (socket: Socket, request) => {
    const { token } = request.query as { token?: unknown };
    const origin = `${request.protocol}://${request.host}`;
    const userId = typeof token === 'string' ? lines.signIn(socket, token, origin) : undefined;
    if (userId === undefined) return socket.terminate();
    const say = (frame: object) => socket.send(JSON.stringify(frame));
    say({ action: 'welcome' });

    socket.on('message', (data) => {
      const frame = readFrame(String(data));
      if (frame?.action === 'ping') say({ action: 'pong' });
      if (frame?.action !== 'join') return;
      lines.setPlatform(userId, socket, frame.platform);
      say({ action: 'registered_user' });
    });
    socket.on('pong', () => lines.heardFrom(socket));
    socket.on('close', () => lines.remove(socket));
  });

  const clock = setInterval(() => {
    endUnanswered(services);
    attendance.look();
  }, LOOK_EVERY);
  const pulse = setInterval(() => lines.sweep(), PULSE);
  server.addHook('preClose', async () => {
    clearInterval(clock);
    clearInterval(pulse);
    rooms.close();
  });
}
