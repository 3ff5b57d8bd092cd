/** Brings incoming calls to the ringing screen. Calls aren't part of the app yet. */
export function IncomingCallHandler() {
  return null;
}
