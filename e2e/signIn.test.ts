import { ACCOUNTS } from '../backend/demo/accounts.ts';
import { expect, test } from './app.ts';

test('a password and a PIN lead into the app, which stays open after a restart', async ({
  app,
}) => {
  const { email, password, pin } = ACCOUNTS.lea;
  await app.getByRole('textbox', { name: 'Enter your email' }).fill(email);
  await app.getByRole('textbox', { name: 'Enter your password' }).fill(password);
  await app.getByRole('button', { name: 'Log In' }).click();
  for (const digit of pin) await app.getByRole('button', { name: digit, exact: true }).click();

  const reals = app.getByRole('tab', { name: 'Reals', selected: true });
  await expect(reals).toBeVisible();
  await app.reload();
  await expect(reals).toBeVisible();
});
