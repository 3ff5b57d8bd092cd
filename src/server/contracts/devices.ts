/** Another device that was signed in with the account of this phone. */
export type LinkedDevice = { device_id: string; device_name: string; platform: string };

export type DeviceLinkError = 'unauthorized' | 'invalid_or_expired' | 'bad_code';

export type DeviceLinks = {
  /** By the token in the device's QR code, or by the code that it shows. */
  link: { send: { token?: string; pair_code?: string }; reply: Record<never, never> };
  list_devices: { send: Record<never, never>; reply: { devices: LinkedDevice[] } };
  revoke_device: { send: { device_id: string }; reply: Record<never, never> };
};
