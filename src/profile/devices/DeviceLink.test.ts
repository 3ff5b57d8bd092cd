import { expect, test } from '@jest/globals';
import { answerRequests, type Reply } from '../../platform/testing/answerRequests';
import { linkDevice, listDevices, revokeDevice } from './DeviceLink';

const TOKEN = 'AB'.repeat(32);

test.each([
  [`https://vaylo.test/link?t=${TOKEN}ff`, { token: TOKEN.toLowerCase() }],
  [' abcd2345 ', { pair_code: 'ABCD2345' }],
  ['abcd23456', null],
  ['abcd1045', null],
  ['', null],
])('"%s" is sent as what it is, or not at all', async (text, fields) => {
  const sent = answerRequests(() => ({ body: { success: true } }));
  expect(await linkDevice(text)).toEqual(
    fields ? { success: true } : { success: false, error: 'bad_code' },
  );
  expect(sent.map(({ json }) => json)).toEqual(fields ? [{ action: 'link', ...fields }] : []);
});

test.each<[string, Reply, string]>([
  ['a refusal', { status: 400, body: { success: false, error: 'unauthorized' } }, 'unauthorized'],
  ['a page instead of an answer', { status: 500, body: '<html>' }, 'http_500'],
  ['no network', 'network', 'network_error'],
])('%s says why a device could not be signed out, and empties no list', async (_, reply, error) => {
  answerRequests(() => reply);
  expect(await revokeDevice('one')).toEqual({ ok: false, error });
  expect(await listDevices()).toBeNull();
});
