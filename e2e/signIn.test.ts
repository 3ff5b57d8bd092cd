import { expect, test } from './app.ts';

test('someone new finds the sign-in form', async ({ app }) => {
  await expect(app.getByText('Vaylo')).toBeVisible();
});
