import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Both main accounts start with a due reminder. */
const closeReminder = (page: Page) =>
  page.getByRole('dialog', { name: 'Reminder' }).getByRole('button').tap();

test('every tab, the menu and the way back work, and a reminder is shown once', async ({ lea }) => {
  await closeReminder(lea);

  await tab(lea, 'Messages').tap();
  await expect(heading(lea, 'Messages')).toBeVisible();
  await tab(lea, 'Store').tap();
  await expect(heading(lea, 'FX Shop')).toBeVisible();
  await tab(lea, 'Reals').tap();
  await lea.getByRole('button', { name: /^Menu/ }).tap();
  await button(lea, 'Settings').tap();
  await expect(heading(lea, 'Settings')).toBeVisible();

  // A tab that was left for another one starts at its hub again.
  await tab(lea, 'Messages').tap();
  await tab(lea, 'Profile').tap();
  await expect(button(lea, 'Personal information')).toBeVisible();
  await lea.goBack();
  await expect(heading(lea, 'Messages')).toBeVisible();

  await Promise.all([lea.waitForResponse(/action=due_reminders/), lea.reload()]);
  await expect(tab(lea, 'Reals')).toBeVisible();
  await expect(lea.getByRole('dialog')).toHaveCount(0);
});

test('theme and language stay as chosen until the user signs out', async ({ marco }) => {
  await closeReminder(marco);
  await button(marco, 'Create').tap();
  await button(marco, 'Settings').tap();
  await marco.getByRole('radio', { name: 'Light' }).tap();
  await marco.getByRole('button', { name: /^Choose language/ }).tap();
  await marco.getByRole('radio', { name: 'Deutsch' }).tap();

  await marco.reload();
  await button(marco, 'Erstellen').tap();
  expect(await marco.evaluate(() => localStorage.getItem('@vaylo_theme'))).toBe('light');
  await button(marco, 'Abmelden').tap();
  await marco
    .getByRole('dialog', { name: 'Abmelden' })
    .getByRole('button', { name: 'Abmelden' })
    .tap();

  await expect(marco.getByLabel('E-Mail')).toBeVisible();
  expect(await marco.evaluate(() => localStorage.getItem('userToken'))).toBeNull();
});

test('a link opens its screen and leaves nothing in the address bar', async ({ lea }) => {
  await lea.goto('/?link=vaylo://notifications');
  await closeReminder(lea);
  await expect(heading(lea, 'Notifications')).toBeVisible();
  expect(new URL(lea.url()).search).toBe('');
  await lea.goBack();
  await expect(tab(lea, 'Reals')).toBeVisible();
  expect(new URL(lea.url()).search).toBe('');
});

test.describe('with a stored session', () => {
  test.use({ expectedErrors: [/Failed to load resource|Error fetching reals|Connect error/] });

  test('the app opens without its back end, and asks to sign in once the token is refused', async ({
    lea,
    backend,
  }) => {
    await closeReminder(lea);
    await lea.route('**/api/**', (route) => route.abort());
    await lea.reload();
    await expect(tab(lea, 'Reals')).toBeVisible();

    await lea.unroute('**/api/**');
    const token = await lea.evaluate(() => localStorage.getItem('userToken'));
    await backend.post('auth/ApiLogin', {}, token ?? '');
    await lea.reload();
    await expect(lea.getByLabel('E-mail address').or(lea.getByLabel('Email'))).toBeVisible();
  });
});
