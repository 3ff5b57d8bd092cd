import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import type { AxeResults } from 'axe-core';
import { expect, test } from './app.ts';
import { follow, newPhone } from './openApp.ts';

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** The colours of the circles are given; all other small text needs its contrast. */
const CIRCLE = />(Friends?|Family|Work|Other)</;

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).first().click();

const openTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, exact: true }).first().click();

const openView = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('tab', { name }).click();

const close = (page: Page) => page.keyboard.press('Escape');

/**
 * One walk over the screens that people see most, each from the one before, with what stands on it
 * when it is ready. A new screen belongs here.
 */
const WALK: [name: string, open: (page: Page) => Promise<unknown>, ready: string | RegExp][] = [
  ['the feed', (page) => follow(page), 'Reals'],
  ['the menu', (page) => press(page, /^Menu/), 'Vay-AI Studio'],
  ['the create menu', (page) => close(page).then(() => press(page, 'Create')), 'Logout'],
  ['the settings', (page) => press(page, /^Settings/), 'Theme'],
  ['the store', (page) => openTab(page, 'Store'), /mask/i],
  ['the own profile', (page) => openTab(page, 'Profile'), 'Followers'],
  ['the Messages hub', (page) => openTab(page, 'Messages'), 'Main actions'],
  [
    'the sounds',
    (page) => press(page, /^Chat Settings/).then(() => openView(page, 'Audio')),
    'Crystal',
  ],
  ['the retention of messages', (page) => openView(page, 'Messages'), 'diego'],
  [
    'the contacts of a circle',
    (page) => close(page).then(() => press(page, /^Friends/)),
    'Offline',
  ],
  ['the contacts', (page) => page.goBack().then(() => press(page, /^Contacts/)), 'Requests sent'],
  ['a contact’s actions', (page) => press(page, 'More actions: marco'), 'Block contact'],
  [
    'the search for people',
    async (page) => {
      await close(page);
      await press(page, 'Add Contact');
      await page.getByPlaceholder('Search by email or username').fill('anna');
    },
    /^Add$/,
  ],
  ['the notifications', (page) => follow(page, 'vaylo://notifications'), 'Notifications'],
];

async function faultsOn(page: Page): Promise<string[]> {
  await page.evaluate(AXE);
  const { violations } = await page.evaluate(() =>
    (window as unknown as { axe: { run: () => Promise<AxeResults> } }).axe.run(),
  );
  return violations.flatMap(({ id, nodes }) => {
    const faults = nodes.filter(({ html }) => id !== 'color-contrast' || !CIRCLE.test(html));
    const [first] = faults;
    if (!first) return [];
    const why = [...first.any, ...first.all, ...first.none][0]?.message ?? '';
    return `${id}, ${faults.length} times: ${first.html.slice(0, 200)} ${why}`;
  });
}

for (const theme of ['dark', 'light'] as const)
  test(`everybody can use the main screens, ${theme}`, async ({
    browser,
    backend,
    watchConsole,
  }) => {
    const phone = await newPhone(browser, backend.address, { as: 'lea', theme });
    watchConsole(phone);
    const page = await phone.newPage();
    await follow(page);
    await page.getByRole('dialog', { name: 'Reminder' }).getByRole('button').click();
    for (const [name, open, ready] of WALK) {
      await open(page);
      await expect(page.getByText(ready).filter({ visible: true }).last()).toBeVisible();
      // What slides or fades in has half its colours until it stands.
      await page.waitForTimeout(300);
      expect.soft(await faultsOn(page), name).toEqual([]);
    }
    await phone.close();
  });
