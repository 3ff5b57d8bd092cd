/** @jest-environment node */
import { readFile } from 'node:fs/promises';
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import type { RealRecord } from '../../src/server/contracts/reals.ts';
import { ACCOUNTS } from '../demo/accounts.ts';
import { ask } from '../testing/ask.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

const [LEA, MARCO, ANNA] = [1, 2, 3];
const DAY = 24 * 60 * 60 * 1000;

let backend: Backend;
let lea: string;
let marco: string;
let anna: string;
let diego: string;
beforeAll(async () => {
  backend = await startBackend();
  const as = (email: string) => signIn(backend, { ...ACCOUNTS.lea, email: `${email}@vaylo.test` });
  [lea, marco, anna, diego] = await Promise.all([as('lea'), as('marco'), as('anna'), as('diego')]);
});
afterAll(() => backend?.stop());

const reals = 'reals/ApiReals?action=';
const get = async (action: string, token = '') =>
  (await backend.get(`${reals}${action}`, token)).body;
const post = async (action: string, body: object, token: string) =>
  (await backend.post(`${reals}${action}`, body, token)).body;

type File = [field: string, name: string, content: Uint8Array | string];

/** A form as the app sends it. */
async function send(action: string, fields: Record<string, string>, files: File[], token: string) {
  const head = (name: string) => `--part\r\ncontent-disposition: form-data; name="${name}"`;
  const { status, content } = await ask(
    `${backend.address}/api/reals/ApiReals.php?action=${action}`,
    {
      method: 'POST',
      headers: {
        'content-type': 'multipart/form-data; boundary=part',
        authorization: `Bearer ${token}`,
      },
      body: Buffer.concat([
        ...Object.entries(fields).map(([name, value]) =>
          Buffer.from(`${head(name)}\r\n\r\n${value}\r\n`),
        ),
        ...files.flatMap(([field, name, file]) => [
          Buffer.from(`${head(field)}; filename="${name}"\r\n\r\n`),
          Buffer.from(file),
          Buffer.from('\r\n'),
        ]),
        Buffer.from('--part--\r\n'),
      ]),
    },
  );
  return { status, ...JSON.parse(content.toString()) };
}

const texts = {
  titre_real: 'A title',
  description_real: 'Words',
  categorie_real: 'sport',
  circle_type: '0',
  private: '0',
};
const single = { ...texts, is_multi: '0', notify_network: '1' };
const youtube_url = 'https://youtu.be/aqz-KE-bpKQ?t=4';

const create = (token: string, change: object = { youtube_url }, files: File[] = []) =>
  send('create', { ...single, ...change }, files, token);

const feed = async (token = '', query = '') => (await get(`list&${query}`, token)).reals;
const idsIn = (list: RealRecord[]) => list.map(({ id_real }) => id_real);

test('a post for one circle exists for that circle alone, whatever is asked', async () => {
  // marco keeps diego among his friends and anna in his family.
  const { id_real } = await create(marco, { youtube_url, circle_type: '1', private: '0' });
  await post('comment', { id_real, text: 'For friends' }, marco);
  const [{ id_comment }] = (await get(`comments&id=${id_real}`, diego)).comments;

  const sees = async (token: string) => [
    idsIn(await feed(token)).includes(id_real),
    idsIn(
      (await backend.get(`profile/ApiUserProfile?user_id=${MARCO}`, token)).body.data.reals ?? [],
    ).includes(id_real),
    (await get(`multi_details&id_real=${id_real}`, token)).success,
    (await get(`comments&id=${id_real}`, token)).success,
    (await get(`replies&comment_id=${id_comment}`, token)).success,
    ...(token
      ? [
          (await post('like', { id_real }, token)).success,
          (await post('comment', { id_real, text: 'x' }, token)).success,
          (await post('add_reply', { comment_id: id_comment, text: 'x' }, token)).success,
          (await post('report', { id_real, reason: 'inappropriate' }, token)).success,
        ]
      : []),
  ];
  expect(new Set(await sees(diego))).toEqual(new Set([true]));
  for (const other of [anna, '']) expect(new Set(await sees(other))).toEqual(new Set([false]));
  expect(idsIn((await get('collection', diego)).reals)).not.toContain(id_real);
  expect((await ask(`${backend.address}/pages/reals.php?id=${id_real}`)).status).toBe(404);
});

test('two people who are apart read nothing of each other, and a press says why', async () => {
  const before: RealRecord[] = await feed(lea);
  const annas = before.find(({ author_id }) => author_id === ANNA) as RealRecord;
  const elsewhere = before.find(({ titre_real }) => titre_real === 'New flatmates') as RealRecord;
  const { id_real } = annas;
  await post('follow', { user_id: ANNA }, lea);
  await post('block_creator', { user_id: LEA }, anna);

  expect((await feed(lea)).some((one: RealRecord) => one.author_id === ANNA)).toBe(false);
  expect((await feed(anna)).some((one: RealRecord) => one.author_id === LEA)).toBe(false);
  const under = (await get(`comments&id=${elsewhere.id_real}`, lea)).comments;
  expect(under.some((one: { author_name: string }) => one.author_name === 'anna')).toBe(false);
  expect(
    (await feed(lea)).find((one: RealRecord) => one.id_real === elsewhere.id_real),
  ).toMatchObject({ comments_count: under.length });
  for (const press of [
    post('like', { id_real }, lea),
    post('comment', { id_real, text: 'x' }, lea),
    post('follow', { user_id: ANNA }, lea),
  ])
    expect(await press).toMatchObject({ success: false, blocked: true });
  expect((await backend.get(`profile/ApiUserProfile?user_id=${ANNA}`, lea)).body.success).toBe(
    false,
  );

  expect((await get('blocked_users', anna)).blocked_users).toMatchObject([{ user_id: LEA }]);
  await post('unblock_creator', { user_id: LEA }, anna);
  expect((await feed(lea)).find((one: RealRecord) => one.author_id === ANNA)).toMatchObject({
    is_following: false,
  });
});

test('a reaction is taken back by itself and replaced by the other one', async () => {
  const real = (await feed(diego)).find((one: RealRecord) => one.titre_real === 'First visitor');
  const { id_real, likes_count, dislikes_count } = real;
  const press = (kind: string) => post(kind, { id_real }, diego);
  expect(await press('like')).toMatchObject({ likes_count: likes_count + 1, my_reaction: 'like' });
  expect(await press('dislike')).toMatchObject({
    likes_count,
    dislikes_count: dislikes_count + 1,
    my_reaction: 'dislike',
  });
  expect(await press('dislike')).toMatchObject({ likes_count, dislikes_count, my_reaction: null });
});

test('the week ends at the limit, also for posts sent side by side', async () => {
  const { remaining } = await get('check_limits', diego);
  const sent = await Promise.all(Array.from({ length: remaining + 2 }, () => create(diego)));
  expect(sent.filter(({ success }) => success)).toHaveLength(remaining);
  expect(sent.find(({ success }) => !success)?.message).toMatch(/5\/5/);
  expect(await get('check_limits', diego)).toMatchObject({ can_create: false, remaining: 0 });
  await backend.moveClock(8 * DAY);
  expect(await get('check_limits', diego)).toMatchObject({ can_create: true, current_count: 0 });
});

test('files are taken for what they are, and photos come out small and upright', async () => {
  const photo = await readFile('backend/media/demo/sunset.jpg');
  const sent = await create(lea, {}, [['file_real', 'virus.exe', photo]]);
  const [real] = await feed(lea, 'my=1&valide=1');
  expect(real).toMatchObject({ id_real: sent.id_real, video_url: '' });
  const shown = await ask(`${backend.address}${real.image_url}`);
  expect(shown.type).toBe('image/webp');

  const page = '<script>alert(1)</script>';
  const refused = await create(lea, {}, [['file_real', 'photo.jpg', page]]);
  expect(refused).toMatchObject({ success: false, error: 'wrong_file' });
  for (const youtube_url of ['https://example.org/watch?v=aqz-KE-bpKQ', 'https://youtu.be/short'])
    expect((await create(lea, { youtube_url })).success).toBe(false);

  expect((await post('delete', { id_real: real.id_real }, marco)).success).toBe(false);
  expect((await post('delete', { id_real: real.id_real }, lea)).success).toBe(true);
  expect((await ask(`${backend.address}${real.image_url}`)).status).toBe(404);
});

test('a multi-Real waits for its review, then everybody has it', async () => {
  const photo = await readFile('backend/media/demo/mountains.jpg');
  const zones = Object.fromEntries(
    [1, 2, 3].flatMap((zone) => [
      [`zone_${zone}_title`, zone === 3 ? 'Only words' : ''],
      [`zone_${zone}_text`, ''],
    ]),
  );
  const slide = { slide_2_1_text: 'Up there', slide_2_1_position: '1' };
  const files: File[] = [['slide_2_1', 'a.jpg', photo]];
  const { id_real } = await send('create_multi', { ...texts, ...zones, ...slide }, files, lea);
  expect(idsIn(await feed(marco))).not.toContain(id_real);
  expect(idsIn(await feed(lea))).not.toContain(id_real);
  expect(idsIn(await feed(lea, 'my=1&valide=0'))).toContain(id_real);

  await ask(`${backend.address}/reviews`, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: `id_real=${id_real}&decision=approve`,
  });
  const { real } = await get(`multi_details&id_real=${id_real}`, marco);
  expect(real.zones).toMatchObject([{ slides: [{ text: 'Up there' }] }, { title: 'Only words' }]);
  expect(idsIn(await feed(marco))).toContain(id_real);
  expect(
    (await ask(`${backend.address}/pages/reals.php?id=${id_real}`)).content.toString(),
  ).toContain('Up there');
});

test("comments carry replies; a post's author may delete those under it", async () => {
  const [{ id_real }] = await feed(lea, 'my=1&valide=1');
  await post('comment', { id_real, text: ' Nice ' }, marco);
  const [comment] = (await get(`comments&id=${id_real}`, lea)).comments;
  expect(comment).toMatchObject({ text_comment_real: ' Nice ', can_delete: true, reply_count: 0 });
  const { id_comment: comment_id } = comment;
  const { reply } = await post('add_reply', { comment_id, text: 'Thanks' }, lea);
  expect(reply).toMatchObject({ text: 'Thanks', author_name: 'lea' });
  expect((await get(`replies&comment_id=${comment_id}`, marco)).replies).toEqual([reply]);
  for (const text of ['  ', 'x'.repeat(501)])
    expect((await post('comment', { id_real, text }, marco)).success).toBe(false);
  expect((await post('delete_comment', { comment_id }, diego)).success).toBe(false);
  expect((await post('delete_comment', { comment_id }, lea)).success).toBe(true);
  expect((await get(`replies&comment_id=${comment_id}`, marco)).success).toBe(false);
});

test('what is hidden stays away until it is wanted back', async () => {
  const [{ id_real }] = await feed(marco);
  await post('hide_post', { id_real }, marco);
  expect(idsIn(await feed(marco))).not.toContain(id_real);
  expect((await get('hidden_posts', marco)).hidden_posts).toMatchObject([{ id_real }]);
  await post('unhide_post', { id_real }, marco);
  expect(idsIn(await feed(marco))).toContain(id_real);
});

test('the feed narrows by circle, the collection by subject and partner', async () => {
  const authors = async (query: string) =>
    new Set((await feed(lea, query)).map((one: RealRecord) => one.author_name));
  expect(await authors('circle=1')).toEqual(new Set(['marco', 'sofia']));
  const { partners } = await get('partners');
  const partner = partners[0].id_entreprise;
  const titles = async (query: string) =>
    (await get(`collection&${query}`, lea)).reals.map((one: RealRecord) => one.titre_real);
  expect(await titles('collection_category=food')).toContain('Four things and a knife');
  expect(await titles('collection_category=food_recipes')).not.toContain('Ninety seconds');
  expect(await titles(`partner=${partner}`)).toHaveLength(partners[0].reals_count);
});

test('a gift moves coins once, however often its press is repeated', async () => {
  const { wallet } = await get('wallet', marco);
  const gift = async (body: object) => {
    const { content } = await ask(`${backend.address}/api/reals/ApiReals.php?action=donate`, {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        authorization: `Bearer ${marco}`,
        'idempotency-key': 'one-press',
      },
      body: JSON.stringify(body),
    });
    return JSON.parse(content.toString());
  };
  const once = { recipient_id: ANNA, amount: 0.1 };
  for (const _ of [1, 2]) expect((await gift(once)).new_wallet_balance).toBeCloseTo(wallet - 0.1);
  expect((await get('wallet', marco)).wallet).toBeCloseTo(wallet - 0.1);
  for (const wrong of [{ recipient_id: MARCO }, { amount: -5 }, { amount: 1e6 }])
    expect((await post('donate', { ...once, ...wrong }, marco)).success).toBe(false);
});
