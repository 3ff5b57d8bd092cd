import { NativeModules, TurboModuleRegistry } from 'react-native';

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
  cancelCallNotifications?: () => void;
};

type AudioModule = { setSpeakerOn?: (isOn: boolean) => Promise<void>; reset?: () => Promise<void> };

/** Hands a package to the system's installer. */
type UpdateModule = {
  installApk?: (path: string) => Promise<void>;
  canRequestPackageInstalls?: () => Promise<boolean>;
  openInstallPermissionSettings?: () => Promise<void>;
};

/** Draws masks and backgrounds into the camera's frames. */
export type VideoFxModule = {
  /** Addresses; null leaves that one out. */
  setFxAssets?: (background: string | null, mask: string | null) => void;
  clearFxAssets?: () => void;
  setMaskCalib?: (
    scale: number,
    offsetX: number,
    offsetY: number,
    widthScale: number,
    heightScale: number,
  ) => void;
  ensureProcessorRegistered?: () => Promise<boolean>;
};

export const pushModule = NativeModules.VayPushModule as PushModule | undefined;
export const audioModule = NativeModules.VayAudioModule as AudioModule | undefined;

export const updateModule = () => NativeModules.VayUpdateModule as UpdateModule | undefined;

/** Looked up at each call: the phone may load it only when it is asked for. */
export const videoFxModule = () =>
  (NativeModules.VayVideoFxModule ?? TurboModuleRegistry.get('VayVideoFxModule')) as
    | VideoFxModule
    | null
    | undefined;
