import { androidApiLevel, isAndroid } from '../platform/device';
import type { SystemPermission } from '../platform/facilities';
import { keyValueStore } from '../platform/keyValueStore';
import { openAppSettings } from '../platform/links';
import { pushModule } from '../platform/nativeModules';
import { hasPermission, requestPermissions } from '../platform/permissions';

const CAMERA_KEY = '@vaylo_perm_camera';
const MIC_KEY = '@vaylo_perm_mic';

/** Below it Android lets every app post notifications. */
const ASKS_FOR_NOTIFICATIONS = 33;

export type SystemStatus = 'granted' | 'denied' | 'unavailable';

const statusOf = (permission: SystemPermission): Promise<SystemStatus> =>
  hasPermission(permission).then(
    (isGranted) => (isGranted ? 'granted' : 'denied'),
    () => 'unavailable',
  );

const store = (key: string, isOn: boolean) =>
  keyValueStore.set(key, isOn ? '1' : '0').catch(() => {});

/**
 * The one place that asks for the camera, the microphone and notifications. The app's own switches
 * come first: what is switched off counts as refused, and the system isn't asked.
 */
class PermissionsServiceClass {
  camEnabled = true;
  micEnabled = true;
  loaded = false;

  async init() {
    if (this.loaded) return;
    try {
      const [camera, microphone] = await Promise.all([
        keyValueStore.get(CAMERA_KEY),
        keyValueStore.get(MIC_KEY),
      ]);
      if (camera !== null) this.camEnabled = camera === '1';
      if (microphone !== null) this.micEnabled = microphone === '1';
    } catch {
      // The switches stay on.
    }
    this.loaded = true;
  }

  isCameraEnabled = () => this.camEnabled;
  isMicEnabled = () => this.micEnabled;

  setCameraEnabled = async (isOn: boolean) => {
    this.camEnabled = isOn;
    await store(CAMERA_KEY, isOn);
  };

  setMicEnabled = async (isOn: boolean) => {
    this.micEnabled = isOn;
    await store(MIC_KEY, isOn);
  };

  osStatus = async (kind: 'camera' | 'microphone'): Promise<SystemStatus> =>
    isAndroid ? statusOf(kind) : 'granted';

  openAppSettings = () => void openAppSettings().catch(() => {});

  ensureMic = async (): Promise<boolean> => {
    await this.init();
    if (!this.micEnabled) return false;
    if (!isAndroid) return true;
    try {
      if (await hasPermission('microphone')) return true;
      return (await requestPermissions(['microphone'])).includes('microphone');
    } catch {
      return false;
    }
  };

  ensureCall = async (wantsCamera: boolean) => {
    await this.init();
    const wanted: SystemPermission[] = [];
    if (this.micEnabled) wanted.push('microphone');
    if (wantsCamera && this.camEnabled) wanted.push('camera');
    const granted =
      isAndroid && wanted.length > 0 ? await requestPermissions(wanted).catch(() => []) : wanted;
    return { camera: granted.includes('camera'), microphone: granted.includes('microphone') };
  };

  osStatusNotifications = async (): Promise<SystemStatus> =>
    isAndroid && androidApiLevel >= ASKS_FOR_NOTIFICATIONS ? statusOf('notifications') : 'granted';

  requestNotifications = async (): Promise<boolean> => {
    if (!isAndroid || androidApiLevel < ASKS_FOR_NOTIFICATIONS) return true;
    return requestPermissions(['notifications']).then(
      (granted) => granted.length > 0,
      () => false,
    );
  };

  isBatteryUnrestricted = async (): Promise<boolean> =>
    isAndroid
      ? ((await pushModule?.isIgnoringBatteryOptimizations?.().catch(() => true)) ?? true)
      : true;

  requestBatteryUnrestricted = async () => {
    await pushModule?.requestIgnoreBatteryOptimizations?.().catch(() => {});
  };
}

export const PermissionsService = new PermissionsServiceClass();
