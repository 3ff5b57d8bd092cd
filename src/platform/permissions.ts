// biome-ignore lint/correctness/useReactNativePlatformComponents: the browser has its own twin of this file
import { type Permission, PermissionsAndroid } from 'react-native';
import type { PermissionReason, SystemPermission } from './facilities';

const NAMES: Record<SystemPermission, Permission> = {
  camera: 'android.permission.CAMERA',
  microphone: 'android.permission.RECORD_AUDIO',
  notifications: 'android.permission.POST_NOTIFICATIONS',
  files: 'android.permission.WRITE_EXTERNAL_STORAGE',
};

export const hasPermission = (permission: SystemPermission): Promise<boolean> =>
  PermissionsAndroid.check(NAMES[permission]);

/** Asks the system for the permissions in one request; answers those that are granted. */
export async function requestPermissions(
  permissions: SystemPermission[],
): Promise<SystemPermission[]> {
  const answers = await PermissionsAndroid.requestMultiple(permissions.map((one) => NAMES[one]));
  return permissions.filter((one) => answers[NAMES[one]] === 'granted');
}

/** Asks for one permission; the system shows the reason when it was refused before. */
export const requestWithReason = async (
  permission: SystemPermission,
  reason: PermissionReason,
): Promise<boolean> =>
  (await PermissionsAndroid.request(NAMES[permission], { buttonPositive: 'OK', ...reason })) ===
  'granted';
