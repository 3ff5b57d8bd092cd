/** @jest-environment node */
import { readFile } from 'node:fs/promises';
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

const profile = async () => (await backend.get('profile/ApiProfile?action=info', lea)).body.data;

test('a change to the profile keeps what was not sent', async () => {
  const update = (body: object) => backend.post('profile/ApiProfile?action=update', body, lea);
  const before = await profile();
  await update({ description_profile: 'New words' });
  await update({ visibility: { pays_utilisateur: false, email_utilisateur: true } });
  expect((await update({ date_naissance_utilisateur: '31/12' })).body.status).toBe(400);
  expect(await profile()).toEqual({
    ...before,
    description: 'New words',
    privacy_visibility: { ...before.privacy_visibility, pays: false, email: true },
  });
});

test('a new photo replaces the old one; other files are refused', async () => {
  const upload = async (content: string | Uint8Array) => {
    const file = { name: 'photo.jpg', type: 'image/jpeg', content };
    return (
      await backend.upload('profile/ApiProfile?action=upload_photo', 'profilePhoto', file, lea)
    ).body;
  };
  const picture = await readFile('backend/media/profilePhoto/anna.webp');
  const first = await upload(picture);
  expect((await upload('<script>alert(1)</script>')).status).toBe(400);
  expect((await profile()).profile_photo_url).toBe(first.profile_photo_url);

  const shown = await ask(first.profile_photo_url);
  expect(shown.type).toBe('image/webp');
  expect(shown.content.equals(picture)).toBe(true);
  await upload(picture);
  expect((await ask(first.profile_photo_url)).status).toBe(404);
});

test('a phone that changes hands can no longer be heard by the one before', async () => {
  const register = async (token: string) => {
    const phone = { action: 'register', device_id: 'phone-1', platform: 'android' };
    return (await backend.post('profile/ApiDeviceToken', phone, token)).body.topic;
  };
  const first = await register(lea);
  expect(await register(lea)).toBe(first);
  const second = await register(marco);
  expect(second).not.toBe(first);
  await backend.post('profile/ApiDeviceToken', { action: 'unregister', device_id: 'phone-1' }, lea);
  expect(await register(marco)).toBe(second);
  // Whoever names a stranger's phone doesn't take it away from them.
  const leas = await register(lea);
  await register(marco);
  expect(await register(lea)).toBe(leas);
});

test('a due reminder comes until it is acknowledged by its owner; the bell counts what is new', async () => {
  const due = async () =>
    (await backend.get('calendar/ApiCalendar?action=due_reminders', lea)).body.reminders;
  const [reminder] = await due();
  expect(reminder).toMatchObject({ note: expect.any(String), reminder_date: expect.any(String) });
  const acknowledge = { action: 'ack_reminders', ids: [reminder.id] };
  await backend.post('calendar/ApiCalendar', acknowledge, marco);
  expect(await due()).toHaveLength(1);
  await backend.post('calendar/ApiCalendar', acknowledge, lea);
  expect(await due()).toEqual([]);

  const bell = await backend.get('notifications/ApiNotifications?action=unread_count', lea);
  expect(bell.body.count).toBe(4);
});
