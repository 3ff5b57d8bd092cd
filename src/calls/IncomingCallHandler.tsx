import { useEffect } from 'react';
import { useAuth } from '../auth/AuthProvider';
import { openRoute } from '../ui/navigation/navigate';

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
        stop = videoCallService.on('incomingCall', (callData) =>
          openRoute('IncomingCall', { callData }),
        );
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
