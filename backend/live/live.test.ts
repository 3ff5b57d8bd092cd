/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { ask } from '../testing/ask.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
let lea: string;
let marco: string;

beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
  marco = await signIn(backend, ACCOUNTS.marco);
});
afterAll(() => backend?.stop());

const read = async (token: string, script: string, query: string) =>
  (await backend.get(`live/${script}?action=${query}`, token)).body;
const write = async (token: string, script: string, action: string, body: object) =>
  (await backend.post(`live/${script}?action=${action}`, body, token)).body;

const LIVE = {
  title: 'Soup',
  room_type: 'live',
  access_type: 'private',
  password: ' onion ',
  visibilita: 'privato',
  restrizioni_eta: '',
  max_participants: 0,
};

test('a private live is seen, heard and told apart only by those who gave its password', async () => {
  const { room_code, hls_url } = await write(lea, 'ApiVayLive', 'go_live', LIVE);
  const listed = async () =>
    (await read(marco, 'ApiVayLive', 'list')).streams.find(
      (one: { room_code: string }) => one.room_code === room_code,
    );
  expect(await listed()).toMatchObject({ title: 'Soup', has_password: true, hls_url: '' });
  const chat = `history&room_code=${room_code}`;
  expect(await read(marco, 'ApiVayLiveChat', chat)).toMatchObject({ error: 'locked' });

  const join = (password: string) =>
    write(marco, 'ApiVayLive', 'join_check', { room_code, password });
  expect(await join('leek')).toMatchObject({ success: false, error: 'wrong_password' });
  expect(await join('onion')).toMatchObject({ success: true });
  expect((await listed()).hls_url).toBe(hls_url);
  expect(await read(marco, 'ApiVayLiveChat', chat)).toMatchObject({ messages: [] });

  const { message } = await write(marco, 'ApiVayLiveChat', 'send', {
    room_code,
    message: 'Hungry',
  });
  expect(message).toMatchObject({ message: 'Hungry', sender: 'marco', is_owner: false });
  const gift = { room_code, amount: 2.5 };
  expect(await write(marco, 'ApiVayLiveChat', 'donate', gift)).toMatchObject({ success: true });
  expect(await read(lea, 'ApiVayLive', `room_stats&room_code=${room_code}`)).toMatchObject({
    viewers: 1,
    earnings: 2.5,
  });

  await write(lea, 'ApiVayLive', 'end_live', {});
  expect(
    (await backend.get(`live/ApiVayLive?action=room_stats&room_code=${room_code}`, marco)).status,
  ).toBe(410);
});

test('a demo live sends moving pictures as soon as somebody looks', async () => {
  const { streams } = await read(lea, 'ApiVayLive', 'list');
  const { hls_url } = streams.find((one: { room_code: string }) => one.room_code === 'demo-sofia');
  const playlist = async () => (await ask(hls_url)).content.toString();
  let text = '';
  for (let tries = 0; !text.includes('.m4s') && tries < 100; tries++) {
    text = await playlist();
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
  const segment = /^\d+\.m4s$/m.exec(text)?.[0] ?? '';
  const part = await ask(hls_url.replace('index.m3u8', segment), {
    headers: { range: 'bytes=0-1' },
  });
  expect([part.status, part.content.length]).toEqual([206, 2]);
  expect((await ask(hls_url.replace(/[0-9a-f]{32}/, 'f'.repeat(32)))).status).toBe(404);
});
