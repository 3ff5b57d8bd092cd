/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

const LEA = 1;
const ANNA = 3;
const JONAS = 6;

let backend: Backend;
let lea: string;
let anna: string;
beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
  anna = await signIn(backend, { ...ACCOUNTS.lea, email: 'anna@vaylo.test' });
});
afterAll(() => backend?.stop());

const contacts = 'contacts/ApiContacts?action=';
const post = async (action: string, body: object, token: string) =>
  (await backend.post(`${contacts}${action}`, body, token)).body;
const get = async (action: string, token: string) =>
  (await backend.get(`${contacts}${action}`, token)).body;
const contactIds = async (token: string, circle = '') =>
  (await get(`list&type=${circle || 0}`, token)).contacts.map(
    (one: { id_utilisateur: number }) => one.id_utilisateur,
  );

test('a request makes two people contacts once it is accepted, and is refused by name', async () => {
  const request = { contact_id: ANNA, circle_type: 1 };
  // The app finds its own words for these by parts of the text.
  expect((await post('add', request, lea)).message).toContain('already sent');
  expect((await post('add', { contact_id: LEA }, anna)).message).toContain('already received');
  expect((await post('accept', { contact_id: JONAS }, anna)).success).toBe(false);
  expect((await get('pending', anna)).pending).toMatchObject([{ id_utilisateur: LEA }]);

  await post('accept', { contact_id: LEA }, anna);
  expect((await post('add', request, lea)).message).toContain('already in');
  expect(await contactIds(anna, '1')).toContain(LEA);
  expect(await contactIds(lea, '1')).toContain(ANNA);
  expect((await get('sent', lea)).sent).toEqual([]);

  await post('reject', { contact_id: JONAS }, lea);
  expect((await get('pending', lea)).pending).toEqual([]);
});

test('an invitation works for its week, but not for its owner', async () => {
  const { url } = (await get('invite_create', lea)).data;
  const token = new URL(url).searchParams.get('t');
  expect(url).toBe(`${backend.address}/i.php?t=${token}`);
  expect((await get(`invite_info&t=${token}`, lea)).data.self).toBe(true);
  expect((await post('invite_redeem', { token }, lea)).success).toBe(false);

  const jonas = await signIn(backend, { ...ACCOUNTS.lea, email: 'jonas@vaylo.test' });
  expect((await get(`invite_info&t=${token}`, jonas)).data).toMatchObject({ pseudo: 'lea' });
  expect(await post('invite_redeem', { token, circle_type: 3 }, jonas)).toMatchObject({
    data: { pseudo: 'lea' },
  });
  expect(await contactIds(jonas, '3')).toEqual([LEA]);
  await backend.moveClock(7 * 24 * 3_600_000);
  expect((await get(`invite_info&t=${token}`, jonas)).success).toBe(false);
});

test('a code on the screen makes one contact, in either letter case, for ten minutes', async () => {
  const code = async () => (await post('qr_create', {}, anna)).token as string;
  const redeem = (token: string) => post('qr_redeem', { token, circle_type: 4 }, lea);
  const token = await code();
  expect(token).toMatch(/^[0-9a-f]{64}$/);
  expect(await redeem(token.toUpperCase())).toMatchObject({ contact_id: ANNA });
  expect((await redeem(token)).success).toBe(false);
  expect(await redeem(await code())).toMatchObject({ already_contact: true });
  const late = await code();
  await backend.moveClock(600_000);
  expect((await redeem(late)).success).toBe(false);
});

test('whoever is blocked can no longer write, ask, find, gather or see who is there', async () => {
  const isLeaThere = async () =>
    (await get('list', anna)).contacts.find(
      (one: { id_utilisateur: number }) => one.id_utilisateur === LEA,
    ).is_online;
  await backend.post('profile/ApiPresence', { action: 'ping' }, lea);
  expect(await isLeaThere()).toBe(true);
  const block = await backend.post('reals/ApiReals?action=block_creator', { user_id: ANNA }, lea);
  expect(block.body.success).toBe(true);
  expect(await contactIds(lea)).not.toContain(ANNA);
  expect((await get('search&q=lea', anna)).users).toEqual([]);
  expect((await get('search&q=anna', lea)).users).toEqual([]);

  expect(await isLeaThere()).toBe(false);

  const inGroup = async (action: string, body: object) =>
    (await backend.post(`chat/ApiChat?action=${action}`, body, anna)).body;
  const group = { name: 'Come here', is_private: 1, member_ids: [LEA] };
  const { group_id, member_count } = await inGroup('create_group', group);
  expect(member_count).toBe(1);
  expect((await inGroup('add_member', { group_id, user_id: LEA })).success).toBe(false);

  const message = { receiver_id: LEA, message: 'Hello?' };
  // The app has its own words, in the person's language, for a refusal without a text.
  expect((await backend.post('chat/ApiChat?action=send', message, anna)).body).toEqual({
    success: false,
    blocked: true,
  });
});

test('a search shows an e-mail address only to somebody who knows it', async () => {
  const users = (text: string) => get(`search&q=${encodeURIComponent(text)}`, lea);
  expect((await users('ARC')).users).toMatchObject([
    { pseudo_utilisateur: 'marco', email_utilisateur: '' },
  ]);
  expect((await users('vaylo.test')).users).toEqual([]);
  const email = 'marco@vaylo.test';
  expect((await users(email)).users).toMatchObject([{ email_utilisateur: email }]);
});
