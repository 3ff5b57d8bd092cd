import { useEffect } from 'react';
import { PushManager } from '../../auth/PushManager';
import { onAppState } from '../../platform/appState';
import { initDeepLinks } from '../deepLinks/deepLinks';
import { PresenceService } from './PresenceService';

const HEARTBEAT_MS = 60_000;

/** Runs what goes on behind the screens: push registration, presence and links. */
export function PushBootstrap() {
  useEffect(() => {
    let heartbeat: ReturnType<typeof setInterval> | undefined;
    const begin = () => {
      void PushManager.syncFromAuth();
      void PresenceService.ping();
      clearInterval(heartbeat);
      heartbeat = setInterval(PresenceService.ping, HEARTBEAT_MS);
    };

    begin();
    const stopLinks = initDeepLinks();
    const stopAppState = onAppState((state) => {
      if (state === 'front') return begin();
      clearInterval(heartbeat);
      void PresenceService.offline();
    });
    return () => {
      stopAppState();
      clearInterval(heartbeat);
      stopLinks();
    };
  }, []);
  return null;
}
