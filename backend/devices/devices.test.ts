/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { ask, askJson } from '../testing/ask.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
let lea: string;

beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
});
afterAll(() => backend?.stop());

const link = async (body: object) => (await backend.post('auth/ApiDeviceLink', body, lea)).body;

/** Opens the page of a device that wants to be signed in. */
async function wait() {
  const page = (await ask(`${backend.address}/link-device`)).content.toString();
  const secret = /secret:'([0-9a-f]{64})'/.exec(page)?.[1];
  const pair_code = /<strong>([A-Z2-9]{8})</.exec(page)?.[1];
  const status = async () =>
    (await askJson(`${backend.address}/link-device/status`, '', { secret })).body;
  return { pair_code, status };
}

test('a device is signed in once the phone says yes, once, and until it is revoked', async () => {
  const device = await wait();
  expect(await device.status()).toEqual({ state: 'waiting' });
  expect(await link({ action: 'link', pair_code: 'WRONG222' })).toMatchObject({
    error: 'invalid_or_expired',
  });
  const approval = { action: 'link', pair_code: device.pair_code };
  expect(await link(approval)).toMatchObject({ success: true });
  expect(await link(approval)).toMatchObject({ error: 'invalid_or_expired' });

  const { state, token } = await device.status();
  expect(state).toBe('linked');
  expect(await device.status()).toEqual({ state: 'gone' });
  const mayAsk = async () => (await backend.get('profile/ApiProfile?action=info', token)).status;
  expect(await mayAsk()).toBe(200);

  const { devices } = await link({ action: 'list_devices' });
  expect(devices).toMatchObject([{ platform: 'desktop' }]);
  await link({ action: 'revoke_device', device_id: devices[0].device_id });
  expect(await mayAsk()).toBe(401);
  expect((await link({ action: 'list_devices' })).devices).toEqual([]);
});

test('a code that nobody used in time leads nowhere', async () => {
  const device = await wait();
  await backend.moveClock(6 * 60_000);
  expect(await link({ action: 'link', pair_code: device.pair_code })).toMatchObject({
    error: 'invalid_or_expired',
  });
  expect(await device.status()).toEqual({ state: 'gone' });
});
