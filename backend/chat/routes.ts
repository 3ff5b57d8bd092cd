import type {} from '@fastify/websocket';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import type { Socket } from '../core/liveSockets.ts';
import type { Services } from '../core/services.ts';
import { eraseWhatRanOut } from './erasing.ts';
import { markDelivered } from './receipts.ts';
import { relay } from './relay.ts';
import { SOCKET_PATH } from './socketPath.ts';

const PULSE = 30_000;
/** The app signs in at once; whoever has no token may not keep a line open. */
const SIGN_IN_WITHIN = 20_000;
const ERASE_EVERY = 1_000;

const frameShape = z.looseObject({ action: z.string(), token: z.string().optional() });

function readFrame(data: string) {
  try {
    return frameShape.safeParse(JSON.parse(data)).data;
  } catch {
    return undefined;
  }
}

export function addRoutes(server: FastifyInstance, services: Services) {
  const { sockets } = services;

  /**
   * A phone signs in with a token in the address, or with an "auth" frame once it was asked to.
   * Frames go to people, whatever rooms they have joined: a screen that closes leaves its contact's
   * room, and the next message must still arrive.
   */
  server.get(SOCKET_PATH, { websocket: true }, (socket: Socket, request) => {
    const origin = `${request.protocol}://${request.host}`;
    const say = (frame: object) => socket.send(JSON.stringify(frame));

    const signIn = (token: string) => {
      const userId = sockets.signIn(socket, token, origin);
      if (userId === undefined) return false;
      say({ action: 'welcome', user_id: userId });
      markDelivered(services, userId);
      return true;
    };

    socket.on('message', (data) => {
      const frame = readFrame(String(data));
      if (!frame) return;
      if (frame.action === 'ping') return say({ action: 'pong' });
      if (frame.action === 'auth')
        return signIn(frame.token ?? '') || say({ action: 'error', reason: 'bad_token' });
      const userId = sockets.userOf(socket);
      if (userId === undefined) return say({ action: 'error', error: 'not_authenticated' });
      relay(services, userId, frame);
    });
    socket.on('pong', () => sockets.heardFrom(socket));
    const patience = setTimeout(() => {
      if (sockets.userOf(socket) === undefined) socket.terminate();
    }, SIGN_IN_WITHIN);
    socket.on('close', () => {
      clearTimeout(patience);
      sockets.remove(socket);
    });

    const { token } = request.query as { token?: unknown };
    if (typeof token !== 'string' || !signIn(token)) say({ action: 'need_auth' });
  });

  const pulse = setInterval(() => sockets.sweep(), PULSE);
  let erasing = false;
  const erase = async () => {
    if (erasing) return;
    erasing = true;
    await eraseWhatRanOut(services).catch((error) => console.error('Erasing messages', error));
    erasing = false;
  };
  const eraser = setInterval(erase, ERASE_EVERY);
  server.addHook('onReady', erase);
  server.addHook('preClose', async () => {
    clearInterval(pulse);
    clearInterval(eraser);
  });
}
