import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

// Whoever still watches learns from these answers that the live is over.
test.use({ expectedErrors: [/404 .*\/live\/hls\/|410 .*room_code=/] });

/** Whether the picture on the screen moves on. */
const expectMoving = (page: Page) =>
  expect(async () => {
    const time = () =>
      page.evaluate(() =>
        Math.max(...[...document.querySelectorAll('video')].map((one) => one.currentTime)),
      );
    const before = await time();
    await page.waitForTimeout(700);
    expect(await time()).toBeGreaterThan(before + 0.2);
  }).toPass({ timeout: 20_000 });

test('somebody goes live, is seen and heard, pauses, comes back and ends', async ({ signIn }) => {
  test.setTimeout(90_000);
  const sofia = await signIn('sofia', { link: 'vaylo://live' });
  await press(sofia, 'Go Live');
  await sofia.getByRole('textbox', { name: 'Stream title' }).fill('Paper boats');
  await press(sofia, 'Go live');
  await expect(sofia.getByRole('button', { name: 'Pause now' })).toBeVisible();
  await expectMoving(sofia);

  const anna = await signIn('anna', { link: 'vaylo://live' });
  await anna
    .getByRole('button', { name: /Paper boats/ })
    .first()
    .click();
  await expect(anna.getByRole('dialog').getByText('sofia', { exact: true })).toBeVisible();
  await expectMoving(anna);

  await anna.getByRole('textbox', { name: 'Write…' }).fill('Mine sank.');
  await press(anna, 'Send');
  await expect(sofia.getByText('Mine sank.')).toBeVisible();
  await press(anna, 'Like');
  await anna
    .getByRole('button', { name: /^Donate/ })
    .last()
    .click();
  await press(anna, '1 VC');
  await expect(sofia.getByRole('log').getByText(/^anna .* 1 coins/)).toBeVisible();

  await sofia.getByRole('button', { name: /Pause now/ }).click();
  await expect(anna.getByText(/Stream paused/)).toBeVisible();
  await press(sofia, 'Resume live');
  await expect(anna.getByText(/Stream paused/)).toBeHidden();
  await expectMoving(anna);

  await press(sofia, 'End');
  await expect(anna.getByText('Stream ended')).toBeVisible();
});
