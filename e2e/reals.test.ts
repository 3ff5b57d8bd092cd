import type { Page } from '@playwright/test';
import { ask } from '../backend/testing/ask.ts';
import { expect, test } from './app.ts';
import { account } from './openApp.ts';

const press = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .last()
    .click();

/** The post with these words, as a part of the feed. */
const post = (page: Page, words: string) =>
  page.getByRole('article').filter({ hasText: words }).first();

const MEDIA = 'backend/media/demo/reals';

/** Presses what opens the browser's file dialog and chooses there. */
async function choose(page: Page, name: string, file: string) {
  const dialog = page.waitForEvent('filechooser');
  await press(page, name);
  await (await dialog).setFiles(`${MEDIA}/${file}`);
}

/** Lets the back end act, and its answer get lost on the way. */
const loseAnswer = (page: Page, action: string) =>
  page.route(
    (url) => url.searchParams.get('action') === action,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

async function publish(
  page: Page,
  title: string,
  addMedia: () => Promise<unknown>,
  circle?: string,
) {
  await press(page, 'Create');
  await press(page, /^Créer un Real/);
  await page.getByLabel('Title').fill(title);
  await page.getByRole('tab', { name: 'Travel' }).click();
  await page.getByLabel('Description').fill('Words about it');
  if (circle) await page.getByRole('tab', { name: circle }).click();
  await addMedia();
  await press(page, 'Submit Real');
  await expect(page.getByText('published instantly!')).toBeVisible();
  await press(page, 'OK');
  // Whoever posts finds it in the feed without doing anything.
  await expect(post(page, title)).toBeVisible();
}

test('a photo, a video, a link and a post of several zones reach the others', async ({
  signIn,
  backend,
}) => {
  const sofia = await signIn(account('sofia'));
  await publish(sofia, 'A photo', async () => {
    await press(sofia, 'Select Image/Video');
    await choose(sofia, 'Choose a photo', 'harvest-bread.webp');
  });
  await publish(sofia, 'A video', async () => {
    await press(sofia, 'Select Image/Video');
    await choose(sofia, 'Choose a video', 'loop-candle-lit-table.mp4');
  });
  await publish(sofia, 'A link', async () => {
    await sofia.getByRole('tab', { name: 'YouTube' }).click();
    await sofia.getByLabel('YouTube', { exact: true }).last().fill('https://youtu.be/aqz-KE-bpKQ');
  });

  await press(sofia, 'Create');
  await press(sofia, /^Créer un Multi-Real/);
  await choose(sofia, 'Add Image', 'hike-1-first-light.webp');
  await sofia.getByRole('tab', { name: 'Zone 2' }).click();
  await choose(sofia, 'Add Image', 'hike-2-over-the-gorge.webp');
  await press(sofia, 'Preview');
  await sofia
    .getByRole('tab', { name: /^Zone 2/ })
    .last()
    .click();
  await press(sofia, 'Close');
  // What is missing is said, and the draft stays.
  await press(sofia, 'Submit Multi-Real');
  await expect(sofia.getByText('Title is required')).toBeVisible();
  await sofia.getByLabel('Multi-Real Title').fill('Two zones');
  await sofia.getByRole('tab', { name: 'Travel' }).click();
  await press(sofia, 'Submit Multi-Real');
  await expect(sofia.getByText('submitted for review!')).toBeVisible();

  const anna = await signIn(account('anna'));
  for (const title of ['A link', 'A video', 'A photo'])
    await expect(post(anna, title)).toBeVisible();
  await expect(post(anna, 'Two zones')).toHaveCount(0);

  const reviews = `${backend.address}/reviews`;
  const waiting = (await ask(reviews)).content.toString();
  const [newest] = [...waiting.matchAll(/name="id_real" value="(\d+)"/g)].slice(-1);
  await ask(reviews, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: `id_real=${newest?.[1]}&decision=approve`,
  });
  await anna.reload();
  await expect(post(anna, 'Two zones')).toBeVisible();
});

test('people react, comment, reply, share and give coins', async ({ signIn }) => {
  const [anna, jonas] = await Promise.all([signIn(account('anna')), signIn(account('jonas'))]);
  const first = post(anna, 'The best seat in the house');
  await first.getByRole('button', { name: 'Like', exact: true }).click();
  await expect(first.getByRole('button', { name: 'Like', exact: true })).not.toHaveAttribute(
    'aria-pressed',
    'true',
  );
  await expect(first).toContainText('213 likes');

  await first.getByRole('button', { name: 'Comments', exact: true }).click();
  const field = anna.getByPlaceholder('Add a comment...');
  await field.fill('Save me a seat');
  // A double tap is one comment.
  await anna.getByRole('button', { name: 'Send', exact: true }).dblclick();
  await expect(anna.getByText('Save me a seat')).toHaveCount(1);
  await expect(field).toHaveValue('');
  await press(anna, 'Close');
  await expect(first).toContainText('View all 4 comments');

  await jonas.reload();
  await press(jonas, 'View all 4 comments');
  const comment = jonas.getByRole('listitem').filter({ hasText: 'Save me a seat' });
  await comment.getByRole('button', { name: 'Reply' }).click();
  await jonas.getByPlaceholder('Write a reply...').fill('The left one');
  await comment.getByRole('button', { name: 'Send' }).click();
  await comment.getByRole('button', { name: 'Show replies (1)' }).click();
  await expect(comment).toContainText('The left one');

  await first.getByRole('button', { name: 'Coin' }).click();
  await anna.getByPlaceholder('0.00').fill('1,5');
  const send = anna.getByRole('button', { name: 'Send 1.50 Vay-Coins' });
  await expect(anna.getByText('108.00')).toBeVisible();
  await send.dblclick();
  await expect(anna.getByText('Donation successful!')).toBeVisible();
  await expect(anna.getByText('106.50')).toBeVisible();
  await expect(send).toBeHidden();

  await anna.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await first.getByRole('button', { name: 'Share this real' }).click();
  await press(anna, 'Copy');
  await expect(anna.getByRole('button', { name: 'Copied!' })).toBeVisible();
  await anna.goto(await anna.evaluate(() => navigator.clipboard.readText()));
  await expect(anna.getByRole('heading', { name: 'The best seat in the house' })).toBeVisible();
});

test('a post for friends is for friends alone; a blocked person is gone', async ({ signIn }) => {
  const diego = await signIn(account('diego'));
  await publish(
    diego,
    'Only for friends',
    async () => {
      await diego.getByRole('tab', { name: 'YouTube' }).click();
      await diego
        .getByLabel('YouTube', { exact: true })
        .last()
        .fill('https://youtu.be/aqz-KE-bpKQ');
    },
    'Friends',
  );
  const [marco, tom] = await Promise.all([signIn(account('marco')), signIn(account('tom'))]);
  await marco.getByRole('dialog', { name: 'Reminder' }).getByRole('button').tap();
  await expect(post(marco, 'Only for friends')).toBeVisible();
  await expect(post(tom, 'The best seat in the house')).toBeVisible();
  await expect(post(tom, 'Only for friends')).toHaveCount(0);

  await post(marco, 'Only for friends').getByRole('button', { name: 'More actions' }).click();
  await press(marco, 'Block this creator');
  await expect(post(marco, 'Only for friends')).toHaveCount(0);
  await diego.reload();
  await expect(post(diego, 'Only for friends')).toBeVisible();
  await expect(diego.getByRole('article').filter({ hasText: 'marco' })).toHaveCount(0);
});

test.describe('with answers that get lost', () => {
  test.use({ expectedErrors: [/Failed to load resource|Error creating real: Network error/] });

  test('a gift is made once, and a draft waits to be sent again and is posted once', async ({
    signIn,
  }) => {
    const anna = await signIn(account('anna'));
    await loseAnswer(anna, 'donate');
    await post(anna, 'The best seat').getByRole('button', { name: 'Coin' }).click();
    await anna.getByRole('button', { name: '5', exact: true }).click();
    await press(anna, 'Send 5.00 Vay-Coins');
    await expect(anna.getByText('Donation successful!')).toBeVisible();
    await expect(anna.getByText('103.00')).toBeVisible();
    await expect(anna.getByText('Donation successful!')).toBeHidden();

    await loseAnswer(anna, 'create');
    await press(anna, 'Create');
    await press(anna, /^Créer un Real/);
    await anna.getByLabel('Title').fill('Posted once');
    await anna.getByRole('tab', { name: 'Travel' }).click();
    await anna.getByLabel('Description').fill('Words about it');
    await press(anna, 'Select Image/Video');
    await choose(anna, 'Choose a photo', 'harvest-bread.webp');
    await press(anna, 'Submit Real');
    await expect(anna.getByText('Network error')).toBeVisible();
    await press(anna, 'OK');
    await press(anna, 'Submit Real');
    await expect(anna.getByText('published instantly!')).toBeVisible();
    await press(anna, 'OK');
    await expect(post(anna, 'Posted once')).toBeVisible();
    await expect(anna.getByRole('article').filter({ hasText: 'Posted once' })).toHaveCount(1);
  });
});
