import { ACCOUNTS } from '../backend/demo/accounts.ts';
import { expect, test } from './app.ts';

test('background and logo stand before any script runs, where the sign-in form has them', async ({
  page,
}) => {
  await page.route('**/*.js', (route) => route.abort());
  await page.goto('/');
  const logo = page.locator('#launch svg');
  await expect(logo).toBeVisible();
  const place = await logo.boundingBox();
  const picture = await page
    .locator('#launch')
    .evaluate((launch) => /url\("(.+)"\)/.exec(getComputedStyle(launch).backgroundImage)?.[1]);
  expect((await page.request.get(picture ?? '')).headers()['content-type']).toBe('image/png');

  await page.unroute('**/*.js');
  await page.reload();
  await expect(page.getByLabel('Enter your email')).toBeVisible();
  await expect(logo).toHaveCount(0);
  expect(await page.getByRole('img', { name: 'Vaylo' }).boundingBox()).toEqual(place);
});

test('digits typed behind an open question are no try at the PIN', async ({ app }) => {
  const { email, password } = ACCOUNTS.lea;
  await app.getByLabel('Enter your email').fill(email);
  await app.getByLabel('Enter your password').fill(password);
  await app.getByRole('button', { name: 'Log In' }).click();
  await app.getByRole('button', { name: 'Forgot PIN?' }).click();
  await expect(app.getByText('Send reset code?')).toBeVisible();
  await app.keyboard.type('000000');
  await app.getByRole('button', { name: 'Cancel' }).click();
  await expect(app.getByText('Send reset code?')).toBeHidden();
  await expect(app.getByLabel('0 of 6 digits entered')).toBeVisible();
  await expect(app.getByText('attempt(s) remaining')).toBeHidden();
});
