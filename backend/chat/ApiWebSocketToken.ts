import type { SocketTokens } from '../../src/server/contracts/chat.ts';
import type { Answers } from '../core/script.ts';
import { SOCKET_PATH } from './socketPath.ts';

export const ApiWebSocketToken: Answers<SocketTokens> = {
  // The app adds "&token=…" to the address, so there must be a query already.
  GET: {
    input: {},
    run: ({ caller, services, origin }) => ({
      wsUrl: `${origin.replace(/^http/, 'ws')}${SOCKET_PATH}?app=vaylo`,
      token: services.sockets.issueToken(caller),
      uid: caller.userId,
    }),
  },
};
