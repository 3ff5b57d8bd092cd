import type { HttpAnswer } from '../../platform/http';
import { ApiError, scriptClient } from '../../server/client';
import type { Refusal } from '../../server/contract';
import type { LinkedDevice } from '../../server/contracts/devices';

/** A refusal without a code, or a page from something on the way, is known by its HTTP status. */
function needsSuccess({ body, status }: HttpAnswer<Refusal>) {
  if (!body.success) throw new ApiError('', { code: body.error || `http_${status}` });
}

const links = scriptClient('/auth/ApiDeviceLink.php', needsSuccess, { action: 'json' });

const codeOf = (failure: unknown) =>
  (failure instanceof ApiError && failure.code) || 'network_error';

export type LinkResult = { success: true } | { success: false; error: string };
export type RevokeResult = { ok: true } | { ok: false; error: string };

/** The one-time token that a waiting device shows, wherever it stands in the code's text. */
export const extractRequestToken = (text: string): string | null =>
  /[0-9a-f]{64}/i.exec(text)?.[0].toLowerCase() ?? null;

const PAIR_CODE = /^[a-z2-9]{8}$/i;

/** Signs in the device that shows this code, or whose token this text holds. */
export async function linkDevice(scanned: string): Promise<LinkResult> {
  const text = scanned.trim();
  const token = extractRequestToken(text);
  if (!token && !PAIR_CODE.test(text)) return { success: false, error: 'bad_code' };
  try {
    await links.write('link', token ? { token } : { pair_code: text.toUpperCase() });
    return { success: true };
  } catch (failure) {
    return { success: false, error: codeOf(failure) };
  }
}

/** Null when the list can't be read: what was shown before still holds then. */
export async function listDevices(): Promise<LinkedDevice[] | null> {
  try {
    return (await links.write('list_devices')).devices ?? [];
  } catch (failure) {
    console.warn('[DeviceLink] list_devices fallita', codeOf(failure));
    return null;
  }
}

export async function revokeDevice(device_id: string): Promise<RevokeResult> {
  try {
    await links.write('revoke_device', { device_id });
    return { ok: true };
  } catch (failure) {
    const error = codeOf(failure);
    console.warn('[DeviceLink] revoke_device fallita', error);
    return { ok: false, error };
  }
}
