import type { ChatSocketTokenReply } from '../../src/messaging/socket/frames.ts';
import { forUser, type Script } from '../core/script.ts';
import { SOCKET_PATH } from './socketPath.ts';

export const ApiWebSocketToken: Script = {
  // The app adds "&token=…" to the address, so there must be a query already.
  GET: forUser(
    {},
    ({ caller, services, origin }): ChatSocketTokenReply => ({
      success: true,
      wsUrl: `${origin.replace(/^http/, 'ws')}${SOCKET_PATH}?app=vaylo`,
      token: services.sockets.issueToken(caller),
      uid: caller.userId,
    }),
  ),
};
