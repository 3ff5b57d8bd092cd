/**
 * Where the back end is. A build for phones names it in EXPO_PUBLIC_VAYLO_URL; without it an
 * emulator reaches the development back end on this machine.
 */
export const serverAddress = process.env.EXPO_PUBLIC_VAYLO_URL || 'http://10.0.2.2:4000';

/** Whether a request may carry headers of the app's own without asking first. */
export const takesOwnHeaders = true;
