import { keyValueStore } from './keyValueStore';

const DEVICE_ID_KEY = '@vaylo_device_id';

export const deviceLocale = (): string | undefined => navigator.language;

export async function deviceId(): Promise<string> {
  const known = await keyValueStore.get(DEVICE_ID_KEY);
  if (known) return known;
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const made = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  await keyValueStore.set(DEVICE_ID_KEY, made);
  return made;
}

export const androidApiLevel = 0;
export const isAndroid = false;
export const isBrowser = true;
