/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

const LEA = 1;
const MARCO = 2;

let backend: Backend;
let lea: string;
let marco: string;

beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
  marco = await signIn(backend, ACCOUNTS.marco);
});
afterAll(() => backend?.stop());

const read = async (action: string) =>
  (await backend.get(`notifications/ApiNotifications?action=${action}`, lea)).body;
const write = (action: string, body: object = {}) =>
  backend.post(`notifications/ApiNotifications?action=${action}`, body, lea);
const follow = (isOn: boolean) =>
  backend.post(`reals/ApiReals?action=${isOn ? 'follow' : 'unfollow'}`, { user_id: LEA }, marco);

test('a channel that is off and a muted person bring no news; seen ones leave the badge', async () => {
  const follows = async () =>
    (await read('list&filter=all&limit=50&offset=0')).notifications.filter(
      ({ type, actor }: { type: string; actor: { id: number } }) =>
        type === 'follow' && actor.id === MARCO,
    ).length;
  await follow(false);
  const before = await follows();
  await write('set_pref', { type: 'follow', channel: 'off' });
  await follow(true);
  expect(await follows()).toBe(before);
  expect((await read('get_pref')).prefs).toEqual({ follow: 'off' });

  await write('set_pref', { type: 'follow', channel: 'inapp' });
  await write('mute_actor', { actor_id: MARCO });
  await follow(false);
  await follow(true);
  expect(await follows()).toBe(before);

  expect((await read('unread_count')).count).toBeGreaterThan(0);
  await write('mark_seen');
  expect((await read('unread_count')).count).toBe(0);
  const [latest] = (await read('list&filter=all&limit=1&offset=0')).notifications;
  expect(latest).toMatchObject({ is_read: false });
  await write('mark_read', { id: latest.id });
  const page = await read('list&filter=all&limit=1&offset=0');
  expect(page).toMatchObject({ has_more: true, notifications: [{ is_read: true }] });
});

test('whoever is named in a comment hears of it, unless they would rather not', async () => {
  const { reals } = (await backend.get('reals/ApiReals?action=list&limit=20', lea)).body;
  const post = reals.find(
    ({ author_id }: { author_id: number }) => ![LEA, MARCO].includes(author_id),
  );
  const comment = (text: string) =>
    backend.post('reals/ApiReals?action=comment', { id_real: post.id_real, text }, lea);
  await comment('Ask @marco, and @nobody!');
  const off = { type: 'mention', channel: 'off' };
  await backend.post('notifications/ApiNotifications?action=set_pref', off, marco);
  await comment('Really, @marco');
  const list = 'notifications/ApiNotifications?action=list&filter=mentions&limit=5&offset=0';
  const { notifications } = (await backend.get(list, marco)).body;
  expect(notifications).toMatchObject([{ type: 'mention', preview: 'Ask @marco, and @nobody!' }]);
});
