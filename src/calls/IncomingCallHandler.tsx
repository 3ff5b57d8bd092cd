import { useEffect } from 'react';
import { useAuth } from '../auth/AuthProvider';
import { navigationRef, openRoute } from '../ui/navigation/navigate';
import type { IncomingCallData } from '../ui/navigation/routes';

/** Whether a call rings or runs on a screen already. */
const hasScreen = (room: string) =>
  navigationRef.isReady() &&
  !!navigationRef.getRootState()?.routes.some(({ params }) => {
    const call = params as { roomCode?: string; callData?: IncomingCallData } | undefined;
    return (call?.callData?.call_room ?? call?.roomCode) === room;
  });

/** Keeps the line open on which calls ring, and brings each to the ringing screen. */
export function IncomingCallHandler() {
  const { token } = useAuth();
  useEffect(() => {
    if (!token) return;
    let stop: (() => void) | undefined;
    let isOver = false;
    // The line's code needn't be there before the first screen.
    import('./videoCallService').then(
      ({ videoCallService }) => {
        if (isOver) return;
        stop = videoCallService.on('incomingCall', (callData) => {
          // The back end may ring more devices later, and tells all of them.
          if (!hasScreen(callData.call_room)) openRoute('IncomingCall', { callData });
        });
        void videoCallService.connect();
      },
      (error: unknown) => console.error('[IncomingCallHandler] Failed to load:', error),
    );
    return () => {
      isOver = true;
      stop?.();
    };
  }, [token]);
  return null;
}
