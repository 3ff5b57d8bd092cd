/** @jest-environment node */
import { readFile } from 'node:fs/promises';
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../../demo/accounts.ts';
import { ask } from '../../testing/ask.ts';
import { openChat } from '../../testing/chatPhone.ts';
import { signIn } from '../../testing/signIn.ts';
import { type Backend, startBackend } from '../../testing/startBackend.ts';

const [LEA, MARCO, ANNA, TOM, SOFIA, JONAS] = [1, 2, 3, 4, 5, 6];
/** Lea owns it, Marco is an administrator, Anna a moderator, Tom a member; Jonas is banned. */
const LAKE = 3;

let backend: Backend;
let tokens: Record<string, string>;
beforeAll(async () => {
  backend = await startBackend();
  const names = ['lea', 'marco', 'anna', 'tom', 'jonas'];
  const signedIn = names.map((name) =>
    signIn(backend, { ...ACCOUNTS.lea, email: `${name}@vaylo.test` }),
  );
  const found = await Promise.all(signedIn);
  tokens = Object.fromEntries(names.map((name, index) => [name, found[index] ?? '']));
});
afterAll(() => backend?.stop());

const post = async (who: string, action: string, body: object = {}) =>
  (await backend.post(`chat/ApiChat?action=${action}`, { group_id: LAKE, ...body }, tokens[who]))
    .body;
const get = async (who: string, action: string) =>
  (await backend.get(`chat/ApiChat?action=${action}`, tokens[who])).body;

test.each([
  ['a member', 'tom', 'kick_member', ANNA],
  ['a moderator on an administrator', 'anna', 'warn_member', MARCO],
  ['an administrator on the owner', 'marco', 'ban_member', LEA],
  ['an administrator, promoting', 'marco', 'promote_member', TOM],
  ['a member, approving', 'tom', 'approve_join', SOFIA],
  ['a member, lifting a ban', 'tom', 'unban_member', JONAS],
  ['a stranger', 'jonas', 'kick_member', TOM],
  ['the owner, making another owner', 'lea', 'promote_member', MARCO],
])('ranks hold for %s', async (_, who, action, user_id) => {
  expect(await post(who, action, { user_id })).toEqual({
    success: false,
    message: expect.any(String),
  });
});

test('a private group tells an outsider nothing, whatever they ask', async () => {
  const reads = ['group_messages', 'group_members', 'group_moderation_data', 'get_group_reactions'];
  const writes = [
    'send_group',
    'react_group_message',
    'add_member',
    'approve_join',
    'unban_member',
  ];
  const body = { message: 'Hi', message_id: 42, reaction: 'like', user_id: JONAS };
  const answers = await Promise.all([
    ...reads.map((action) => get('jonas', `${action}&group_id=${LAKE}&message_ids=41,42,43`)),
    ...writes.map((action) => post('jonas', action, body)),
  ]);
  for (const answer of answers)
    expect(answer).toEqual({ success: false, message: expect.any(String) });
  expect((await get('jonas', 'groups')).groups).toEqual([]);
});

test('roles, warnings, suspensions, bans and requests are kept', async () => {
  expect(await post('lea', 'promote_member', { user_id: TOM })).toMatchObject({
    new_role: 'moderator',
  });
  await post('lea', 'demote_member', { user_id: TOM });
  await post('anna', 'warn_member', { user_id: TOM });
  expect(await post('anna', 'warn_member', { user_id: TOM })).toMatchObject({ warn_count: 2 });

  await post('anna', 'suspend_member', { user_id: TOM, duration: 60 });
  expect((await post('tom', 'send_group', { message: 'Hello' })).success).toBe(false);
  await backend.moveClock(3_600_000);
  expect((await post('tom', 'send_group', { message: 'Hello' })).success).toBe(true);

  await post('anna', 'approve_join', { user_id: SOFIA });
  await post('marco', 'ban_member', { user_id: TOM, reason: 'Spoilers' });
  expect((await get('tom', `group_messages&group_id=${LAKE}`)).success).toBe(false);
  const data = await get('marco', `group_moderation_data&group_id=${LAKE}`);
  expect(data).toMatchObject({ my_role: 'admin', counts: { members: 6, pending: 0, banned: 2 } });
  expect(data.banned).toContainEqual(
    expect.objectContaining({ user_id: TOM, reason: 'Spoilers', banned_by_name: 'marco' }),
  );
});

test('a group message reaches the other members live and counts until it is read', async () => {
  const [leas, marcos, jonas] = await Promise.all(
    ['lea', 'marco', 'jonas'].map((who) => openChat(backend, tokens[who] ?? '')),
  );
  const groupOf = async () =>
    (await get('marco', 'groups')).groups.find(({ id }: { id: number }) => id === LAKE);
  await get('marco', `group_messages&group_id=${LAKE}`);
  const { message_id } = await post('lea', 'send_group', { message: 'Trains are on time' });
  for (const phone of [leas, marcos])
    expect(await phone?.hears('new_group_message')).toMatchObject({
      groupId: LAKE,
      message: 'Trains are on time',
      pseudo_utilisateur: 'lea',
      profilePhoto: 'lea.webp',
    });
  await post('marco', 'react_group_message', { message_id, reaction: 'like' });
  expect(await leas?.hears('message_reaction')).toMatchObject({ groupId: LAKE, message_id });
  // Nobody outside the group hears of it.
  expect(await jonas?.rest()).toEqual([expect.objectContaining({ action: 'welcome' })]);
  expect(await groupOf()).toMatchObject({ unread_count: 1, last_message: 'Trains are on time' });
  await get('marco', `group_messages&group_id=${LAKE}`);
  expect(await groupOf()).toMatchObject({ unread_count: 0 });
  for (const phone of [leas, marcos, jonas]) phone?.close();
});

test('a new group takes in contacts only, passes on when its owner leaves and ends with the last', async () => {
  const created = await post('anna', 'create_group', {
    name: 'Cellos',
    is_private: 1,
    type_cercle_id: 2,
    member_ids: [MARCO, JONAS],
    group_theme_enabled: 1,
    group_theme_blur: 0,
  });
  expect(created).toMatchObject({ name: 'Cellos', member_count: 2 });
  const { group_id } = created;
  const url = `chat/ApiChat?action=leave_group&group_id=${group_id}`;
  await backend.post(url, {}, tokens.anna);
  const { groups } = await get('marco', 'groups');
  expect(groups[0]).toMatchObject({ id: group_id, my_role: 'owner', theme_blur: 0 });

  const content = await readFile('backend/media/demo/sunset.jpg');
  const { body: sent } = await backend.upload(
    `chat/ApiChat?action=send_image_group&group_id=${group_id}`,
    'image',
    { name: 'sunset.jpg', type: 'image/jpeg', content },
    tokens.marco ?? '',
  );
  expect((await ask(sent.image_url)).status).toBe(200);
  await backend.post(url, {}, tokens.marco);
  expect((await ask(sent.image_url)).status).toBe(404);
});
