/** Where phones hear that somebody calls. */
export const CALL_SOCKET = '/calls/socket';
