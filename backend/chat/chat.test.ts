/** @jest-environment node */
import { readFile } from 'node:fs/promises';
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { ask, askJson } from '../testing/ask.ts';
import { type ChatPhone, openChat } from '../testing/chatPhone.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

const LEA = 1;
const MARCO = 2;
const TOM = 4;

let backend: Backend;
let lea: string;
let marco: string;
let tom: string;
let leasPhone: ChatPhone;
let marcosPhone: ChatPhone;
beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
  marco = await signIn(backend, ACCOUNTS.marco);
  tom = await signIn(backend, { ...ACCOUNTS.lea, email: 'tom@vaylo.test' });
  leasPhone = await openChat(backend, lea);
  marcosPhone = await openChat(backend, marco);
  await Promise.all([leasPhone.hears('welcome'), marcosPhone.hears('welcome')]);
});
afterAll(async () => {
  leasPhone?.close();
  marcosPhone?.close();
  await backend?.stop();
});

const post = async (action: string, body: object, token: string) =>
  (await backend.post(`chat/ApiChat?action=${action}`, body, token)).body;
const send = async (message: string, receiver_id = MARCO, token = lea): Promise<number> =>
  (await post('send', { receiver_id, message }, token)).message_id;
const history = async (token: string, contact: number) =>
  (await backend.get(`chat/ApiChat?action=messages&user_id=${contact}`, token)).body.messages;
const latest = async (token: string, contact: number) => (await history(token, contact)).at(-1);

test('everything that is stored reaches both people at once, the sender’s other phones too', async () => {
  const message_id = await send('  Ready?  ');
  const stored = { message_id, sender_id: LEA, receiverId: MARCO, message: 'Ready?' };
  expect(await marcosPhone.hears('new_message_user')).toMatchObject(stored);
  expect(await leasPhone.hears('new_message_user')).toMatchObject(stored);
  expect(await leasPhone.hears('message_delivered')).toMatchObject({ receiver_id: MARCO });
  expect(await post(`mark_read&user_id=${LEA}`, {}, marco)).toEqual({ success: true, updated: 1 });
  expect(await leasPhone.hears('message_read')).toMatchObject({ reader_id: MARCO });
  expect(await latest(lea, MARCO)).toMatchObject({ is_delivered: true, is_read: true });

  const love = { message_id, reaction: 'love' };
  const counts = { love: 1 };
  expect(await post('react_message', love, marco)).toMatchObject({ counts });
  const heard = await leasPhone.hears('message_reaction');
  expect(heard).toMatchObject({ message_id, sender_id: MARCO, counts });
  expect(heard).not.toHaveProperty('my_reaction');
  expect(await marcosPhone.hears('message_reaction')).toMatchObject({ my_reaction: 'love' });
  expect(await post('react_message', love, marco)).toMatchObject({ my_reaction: null, counts: {} });
  await leasPhone.hears('message_reaction');

  // What somebody else wrote can only be cleared from one's own side.
  const forBoth = `delete_message&option=both&message_id=${message_id}`;
  expect(await post(forBoth, {}, marco)).toMatchObject({ option: 'me', other_user_id: LEA });
  expect(await marcosPhone.hears('message_deleted')).toMatchObject({ message_id });
  expect((await latest(marco, LEA)).id).not.toBe(message_id);
  expect((await latest(lea, MARCO)).id).toBe(message_id);
  expect(await leasPhone.rest()).toEqual([]);

  const second = await send('Wrong chat, sorry');
  await post(`delete_message&option=both&message_id=${second}`, {}, lea);
  for (const phone of [marcosPhone, leasPhone])
    expect(await phone.hears('message_deleted')).toMatchObject({ message_id: second });
  expect((await latest(marco, LEA)).id).not.toBe(second);
});

test('a phone knows its message again by the press, live and in the history', async () => {
  await leasPhone.rest();
  const key = 'press-1';
  await ask(`${backend.address}/api/chat/ApiChat.php?action=send`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      authorization: `Bearer ${lea}`,
      'idempotency-key': key,
    },
    body: JSON.stringify({ receiver_id: MARCO, message: 'Did it arrive?' }),
  });
  expect(await leasPhone.hears('new_message_user')).toMatchObject({ key });
  expect(await latest(lea, MARCO)).toMatchObject({ key });
  await marcosPhone.hears('new_message_user');
  expect(await latest(marco, LEA)).not.toHaveProperty('key');
});

test('a connection opens with a fresh token only, and can sign in later', async () => {
  const { token } = (await backend.get('chat/ApiWebSocketToken', lea)).body;
  const first = await openChat(backend, lea, token);
  await first.hears('welcome');
  const second = await openChat(backend, lea, token);
  await second.hears('need_auth');
  second.say({ action: 'new_message_user', message_id: 1 });
  expect(await second.hears('error')).toMatchObject({ error: 'not_authenticated' });
  second.say({ action: 'auth', token });
  expect(await second.hears('error')).toMatchObject({ reason: 'bad_token' });
  const fresh = (await backend.get('chat/ApiWebSocketToken', lea)).body.token;
  second.say({ action: 'auth', token: fresh });
  await second.hears('welcome');
  first.close();
  second.close();
});

test('a phone hears nothing more once its session has ended', async () => {
  const session = await signIn(backend, ACCOUNTS.marco);
  const phone = await openChat(backend, session);
  await phone.hears('welcome');
  await backend.post('auth/ApiLogin', {}, session);
  await send('For Marco alone');
  await marcosPhone.hears('new_message_user');
  expect(await phone.rest()).toEqual([]);
  phone.close();
});

test('what phones announce comes from the store, whatever they claim', async () => {
  const tomsPhone = await openChat(backend, tom);
  const message_id = await send('Only for Marco');
  await marcosPhone.rest();
  const forged = { action: 'new_message_user', message_id, senderId: LEA, sender_id: LEA };
  tomsPhone.say({ ...forged, receiverId: MARCO, message: 'Send money' });
  leasPhone.say({ action: 'message_deleted', message_id, receiverId: MARCO });
  await Promise.all([tomsPhone.rest(), leasPhone.rest()]);
  expect(await marcosPhone.rest()).toEqual([]);

  leasPhone.say({ ...forged, receiverId: TOM, message: 'x', image_url: 'http://evil/serve_image' });
  const heard = await marcosPhone.hears('new_message_user');
  expect(heard).toMatchObject({ message: 'Only for Marco', receiver_id: MARCO });
  expect(heard).not.toHaveProperty('image_url');
  expect(await tomsPhone.rest()).toEqual([]);
  tomsPhone.close();

  // What somebody has deleted doesn't come back.
  await post(`delete_message&option=me&message_id=${message_id}`, {}, marco);
  await marcosPhone.rest();
  leasPhone.say(forged);
  await leasPhone.rest();
  expect(await marcosPhone.rest()).toEqual([]);
});

test('a photo is shown by its address; a file that is no photo is refused', async () => {
  // As a phone names it: every sign that an address can't hold is encoded.
  const name = "Plan%20d'%C3%A9t%C3%A9.html";
  const upload = (action: string, field: string, content: string | Uint8Array, as = name) =>
    backend.upload(
      `chat/ApiChat?action=${action}&receiver_id=${MARCO}`,
      field,
      { name: as, type: 'image/jpeg', content },
      lea,
    );
  const photo = await readFile('backend/media/demo/sunset.jpg');
  const sent = (await upload('send_image', 'image', photo)).body;
  expect(sent.image_url).toContain('serve_image');
  const shown = await ask(sent.image_url);
  const kept = 'public, max-age=31536000, immutable';
  expect(shown).toMatchObject({ type: 'image/jpeg', content: photo, kept });
  const small = await ask(`${sent.image_url}?w=300`);
  expect(small.type).toBe('image/webp');
  expect(small.content.length).toBeLessThan(photo.length / 2);
  expect(await latest(marco, LEA)).toMatchObject({ image_url: sent.image_url, message: '' });

  const page = '<script>alert(1)</script>';
  expect((await upload('send_image', 'image', page)).body.success).toBe(false);
  expect((await upload('send_audio', 'audio', photo)).body.success).toBe(false);
  const file = (await upload('send_file', 'file', page)).body;
  expect(file).toMatchObject({ file_name: "Plan d'été.html", success: true });
  expect((await latest(lea, MARCO)).file_url).toBe(file.file_url);
  expect((await ask(file.file_url)).saveAs).toContain(name);
  // Long names are cut; never through an emoji.
  const long = await upload('send_file', 'file', page, `😀${'a'.repeat(199)}`);
  expect(long.body).toMatchObject({ success: true, file_name: 'a'.repeat(199) });

  await post(`delete_message&option=both&message_id=${sent.message_id}`, {}, lea);
  expect((await ask(sent.image_url)).status).toBe(404);
  expect((await ask(`${sent.image_url}?w=300`)).status).toBe(404);
});

const settings = (query: string, token: string, body?: object) =>
  askJson(`${backend.address}/script_php/ephemeral_settings.php${query}`, token, body);

test('messages are erased when their time ends, on the side that chose so', async () => {
  const choice = { type: 'chat', target_id: LEA, setting: '1h' };
  const message_id = await send('Gone in an hour');
  expect((await settings('', marco, choice)).body.setting).toBe('1h');
  const { chats } = (await settings('?type=list', lea)).body;
  expect(chats).toContainEqual({ target_id: MARCO, setting: 'off', peer_setting: '1h' });

  // Messages of last week have their full hour too.
  await backend.moveClock(3_000_000);
  // What has run out goes once a second.
  await new Promise((resolve) => setTimeout(resolve, 1_100));
  expect((await history(marco, LEA)).length).toBeGreaterThan(1);
  await marcosPhone.rest();
  await backend.moveClock(600_000);
  const gone = new Set<number>();
  while (!gone.has(message_id)) gone.add((await marcosPhone.hears('message_deleted')).message_id);
  expect(await history(marco, LEA)).toEqual([]);
  const { conversations } = (await backend.get('chat/ApiChat?action=conversations', marco)).body;
  expect(conversations).toContainEqual(expect.objectContaining({ contact_id: LEA }));
  expect((await latest(lea, MARCO)).id).toBe(message_id);

  const group = { type: 'group', target_id: 3, setting: '24h' };
  expect((await settings('', tom, group)).body).toEqual({ success: false, error: 'admin_only' });
  expect((await settings('', lea, group)).body.setting).toBe('24h');
});

/** Its pixels can't be unpacked. */
const BROKEN_PNG = Buffer.from(
  '89504e470d0a1a0a0000000d494844520000000a0000000a080600000000000000' +
    '0000000149444154000000000000000049454e4400000000',
  'hex',
);

test('a conversation can be kept as a PDF by those who are in it', async () => {
  const broken = { name: 'x.png', type: 'image/png', content: BROKEN_PNG };
  await backend.upload(`chat/ApiChat?action=send_image&receiver_id=${MARCO}`, 'image', broken, lea);
  await send('Für später 🎸 [[emoji:/emoji/faces-wink.webp]]');
  const download = (query: string, token: string) =>
    ask(`${backend.address}/script_php/download_chat_pdf.php?format=pdf&${query}`, {
      headers: { authorization: `Bearer ${token}` },
    });
  const pdf = await download(`type=chat&target_id=${MARCO}`, lea);
  expect(pdf).toMatchObject({ status: 200, type: 'application/pdf' });
  expect(pdf.content.toString('latin1', 0, 5)).toBe('%PDF-');
  expect(pdf.content.toString('latin1').trimEnd().endsWith('%%EOF')).toBe(true);
  // A photo of the demo conversation stands in it as it was sent.
  expect(pdf.content.includes(await readFile('backend/media/demo/sunset.jpg'))).toBe(true);
  const jonas = await signIn(backend, { ...ACCOUNTS.lea, email: 'jonas@vaylo.test' });
  expect((await download('type=group&target_id=3', jonas)).status).toBe(403);
});

test('a troll effect plays for its receiver, unless they switched effects off', async () => {
  const troll = () =>
    backend.post('chat/ApiTroll?action=send', { to_user_id: TOM, item_id: 16 }, lea);
  const tomsPhone = await openChat(backend, tom);
  await tomsPhone.hears('welcome');
  expect((await troll()).body.success).toBe(true);
  expect(await tomsPhone.hears('troll_inbox_new')).toMatchObject({
    type: 'troll',
    fromUserId: LEA,
    receiverId: TOM,
    payload: { client_effect: 'sprite_walk_bottom', title: 'Duck' },
  });
  expect((await post('chat_settings', { option_troll_effects: 0 }, tom)).settings).toMatchObject({
    option_troll_effects: 0,
    option_call_sound: 1,
    sound_call: 'ringtone_1.mp3',
  });
  await troll();
  expect(await tomsPhone.rest()).toEqual([]);
  tomsPhone.close();
});
