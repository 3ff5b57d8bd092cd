/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS, DEMO_PASSWORD, DEMO_PIN } from '../demo/accounts.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

const LEA = 1;
const MARCO = 2;
const ANNA = { email: 'anna@vaylo.test', password: DEMO_PASSWORD, pin: DEMO_PIN };

// biome-ignore lint/suspicious/noExplicitAny: tests compare whatever came.
type Frame = Record<string, any>;

let backend: Backend;
let lea: string;
let marco: string;
let anna: string;
const sockets: WebSocket[] = [];

beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
  marco = await signIn(backend, ACCOUNTS.marco);
  anna = await signIn(backend, ANNA);
});
afterAll(async () => {
  for (const socket of sockets) socket.close();
  await backend?.stop();
});

const ask = async (token: string, action: string, body?: object) =>
  (body
    ? await backend.post(`live/ApiVideoCall?action=${action}`, body, token)
    : await backend.get(`live/ApiVideoCall?action=${action}`, token)
  ).body;

/** A device that waits for calls; answers what it has heard so far, and waits for the next. */
async function device(token: string, platform = 'android') {
  const { wsUrl, token: key } = await ask(token, 'ws_token');
  const socket = new WebSocket(`${wsUrl}?token=${key}`);
  sockets.push(socket);
  const frames: Frame[] = [];
  let wake = () => {};
  socket.addEventListener('message', ({ data }) => {
    frames.push(JSON.parse(String(data)));
    wake();
  });
  const hears = async (action: string): Promise<Frame> => {
    const place = frames.findIndex((frame) => frame.action === action);
    const [found] = place < 0 ? [] : frames.splice(place, 1);
    if (found) return found;
    await new Promise<void>((resolve) => {
      wake = resolve;
    });
    return hears(action);
  };
  await hears('welcome');
  socket.send(JSON.stringify({ action: 'join', platform }));
  await hears('registered_user');
  return { hears, heard: () => frames.map(({ action }) => action) };
}

const call = (target_platform = '') =>
  ask(lea, 'create_call', {
    callee_id: MARCO,
    audio_only: false,
    camera_on: true,
    target_platform,
  });

const mayEnter = async (token: string, room: string) =>
  (await backend.get(`live/ApiLiveKitToken?room=${room}`, token)).body;

test('a call rings on every device until one answers; only the two may enter its room', async () => {
  const [leasPhone, marcosPhone, marcosTablet] = await Promise.all([
    device(lea),
    device(marco),
    device(marco, 'web'),
  ]);
  const { call_room: room } = await call();
  expect(await marcosPhone.hears('incoming_call')).toMatchObject({ call_room: room, from_id: LEA });
  await marcosTablet.hears('incoming_call');
  expect(await ask(anna, 'answer_call', { room, accept: true })).toMatchObject({ success: false });

  await ask(marco, 'answer_call', { room, accept: true });
  await Promise.all([leasPhone.hears('call_accepted'), marcosTablet.hears('call_handled')]);
  // Two devices answered at the same moment: the second one came too late.
  expect(await ask(marco, 'answer_call', { room, accept: false })).toMatchObject({
    success: false,
  });
  expect(await ask(lea, 'active_call')).toMatchObject({
    call: { room_code: room, status: 'accepted' },
  });
  expect(await mayEnter(marco, room)).toMatchObject({ success: true, identity: String(MARCO) });
  expect(await mayEnter(anna, room)).toMatchObject({ error: 'You cannot join this call' });

  await ask(marco, 'end_call', { room });
  await leasPhone.hears('call_ended');
  expect(await mayEnter(lea, room)).toMatchObject({ error: 'This call has ended' });
});

test('a silent phone lets the other devices ring, and nobody rings for ever', async () => {
  const [leasPhone, marcosPhone, marcosTablet] = await Promise.all([
    device(lea),
    device(marco),
    device(marco, 'web'),
  ]);
  const { call_room: room } = await call('android');
  await marcosPhone.hears('incoming_call');
  expect(await ask(lea, 'escalate', { room, tried: 'android' })).toMatchObject({
    escalated: ['web'],
  });
  expect((await marcosTablet.hears('incoming_call')).target_platform).toBe('android');
  expect((await marcosTablet.hears('incoming_call')).target_platform).toBe('web');

  await backend.moveClock(60_000);
  await Promise.all([leasPhone.hears('call_ended'), marcosPhone.hears('call_ended')]);

  await ask(marco, 'call_prefs', { ring_fallback: false });
  const again = await call('android');
  const tried = { room: again.call_room, tried: 'android' };
  expect(await ask(lea, 'escalate', tried)).toMatchObject({ escalated: [] });
  await ask(lea, 'end_call', { room: again.call_room });
  expect(await marcosPhone.hears('call_canceled')).toMatchObject({ call_room: again.call_room });
});
