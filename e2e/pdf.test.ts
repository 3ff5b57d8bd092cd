import { readFile } from 'node:fs/promises';
import { CHROMIUM_ARGS, findWholeChromium } from '../scripts/machine/chromium.ts';
import { expect, test } from './app.ts';

// The quicker browser of the other tests has no PDF viewer.
test.use({ launchOptions: { executablePath: findWholeChromium(), args: CHROMIUM_ARGS } });

test('a conversation is kept as a PDF that opens, until it is deleted', async ({ signIn }) => {
  const tom = await signIn('tom');
  await tom.getByRole('tab', { name: 'Messages' }).click();
  await tom.getByRole('button', { name: 'Chat Settings' }).click();
  const settings = tom.getByRole('dialog', { name: 'Chat Settings' });
  await settings.getByRole('tab', { name: 'Messages' }).click();
  await tom.getByRole('button', { name: /^lea.*Off/ }).click();
  const download = tom.waitForEvent('download');
  await tom.getByRole('button', { name: 'Download the PDF' }).click();
  const pdf = await readFile(await (await download).path(), 'latin1');
  expect(pdf).toMatch(/^%PDF-.*%%EOF\s*$/s);

  const viewer = tom.getByRole('dialog', { name: /^Vaylo_lea_\d+\.pdf$/ });
  await expect(viewer).toBeVisible();
  // The browser's own viewer has taken it.
  await expect
    .poll(() => tom.frames().some((frame) => frame.url().startsWith('chrome-extension:')))
    .toBe(true);

  // Back leads out of one layer after the other.
  await tom.goBack();
  await expect(viewer).toBeHidden();
  await expect(tom.getByText('PDF saved: Vaylo_lea_')).toBeVisible();
  await tom.getByRole('button', { name: /^Delete: Vaylo_lea_/ }).click();
  await expect(tom.getByText('No PDF downloaded yet.')).toBeVisible();
  await tom.goBack();
  await expect(settings).toBeHidden();
});
