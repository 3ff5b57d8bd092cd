import type { Auth } from '../../src/server/contracts/auth.ts';
import type { Answers } from '../core/script.ts';

/** Despite its name this script signs out; the app has always called it so. */
export const ApiLogin: Answers<Auth['/auth/ApiLogin.php']> = {
  POST: {
    incomplete: true,
    input: {},
    run: ({ caller, services }) => services.sessions.end(caller),
  },
};
