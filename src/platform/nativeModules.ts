import { NativeModules } from 'react-native';

/**
 * The app's own Android modules. A build may lack a module, or one of its operations: that counts
 * as done, so every call is optional.
 */
type PushModule = {
  startPushService?: (topic: string, relay: string) => Promise<void>;
  setCallAuth?: (apiBase: string, token: string) => Promise<void>;
  stopPushService?: () => Promise<void>;
  isIgnoringBatteryOptimizations?: () => Promise<boolean>;
  requestIgnoreBatteryOptimizations?: () => Promise<void>;
};

export const pushModule = NativeModules.VayPushModule as PushModule | undefined;
