/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { type Asked, ask } from '../testing/ask.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';
import { DAY } from './time.ts';

let backend: Backend;
let lea: string;
beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
});
afterAll(() => backend?.stop());

const json = (body: object, origin = ''): Asked => ({
  method: 'POST',
  headers: { 'content-type': 'application/json', ...(origin && { origin }) },
  body: JSON.stringify(body),
});

const form = (type: string): Asked => ({
  method: 'POST',
  headers: { 'content-type': type, authorization: `Bearer ${lea}` },
  body: '--part\r\ncontent-disposition: form-data; name="image"; filename="a.png"\r\n\r\nhalf',
});

test.each<[what: string, path: string, asked: () => Asked, status: number]>([
  ['a form without a boundary', '/api/chat/ApiChat.php', () => form('multipart/form-data'), 400],
  [
    'a form that is cut off',
    '/api/chat/ApiChat.php',
    () => form('multipart/form-data; boundary=part'),
    400,
  ],
  ['a clock without a time', '/clock', () => json({}), 400],
  ['a clock beyond all dates', '/clock', () => json({ ahead: 10_000 * DAY }), 400],
  ["another page's hand on the clock", '/clock', () => json({ ahead: 1 }, 'http://a.test'), 404],
  ['a Google account without an address', '/google/id-token', () => json({}), 400],
  ['two addresses for one outbox', '/outbox.json?to=a&to=b', () => ({}), 400],
])('%s is refused, and is no fault of the server', async (_, path, asked, status) => {
  expect((await ask(backend.address + path, asked())).status).toBe(status);
});
