import { forUser, type Script } from '../core/script.ts';

/** Despite its name this script signs out; the app has always called it so. */
export const ApiLogin: Script = {
  POST: forUser({}, ({ caller, services }) => services.sessions.end(caller)),
};
