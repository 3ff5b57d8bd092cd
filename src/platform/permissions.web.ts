import type { PermissionReason, SystemPermission } from './facilities';

// The browser asks by itself when the camera or the microphone is first used.
export const hasPermission = async (_permission: SystemPermission) => true;

export const requestPermissions = async (permissions: SystemPermission[]) => permissions;

export const requestWithReason = async (_permission: SystemPermission, _reason: PermissionReason) =>
  true;
