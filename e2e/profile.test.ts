import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Page } from '@playwright/test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { askJson } from '../backend/testing/ask.ts';
import { openSession } from '../backend/testing/signIn.ts';
import { expect, test } from './app.ts';
import { account } from './openApp.ts';

const reader = fileURLToPath(import.meta.resolve('zxing-wasm/reader/zxing_reader.wasm'));
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(reader)).buffer } });

const TOM = account('tom');
const ANNA = account('anna');

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });

async function openSettings(page: Page) {
  await page.getByRole('tab', { name: 'Messages' }).click();
  await button(page, 'Create').click();
  await button(page, 'Settings').click();
}

/** A request as somebody whose phone isn't needed. */
const asks = async (address: string, as: string) => {
  const { token } = await openSession(address, account(as));
  return (script: string, action: string, fields: object) =>
    askJson(`${address}/api/${script}.php?action=${action}`, token, fields);
};

test('others see of the personal data exactly what is public', async ({ signIn }) => {
  const [tom, anna] = await Promise.all([signIn(TOM), signIn(ANNA)]);
  const user = await tom.evaluate(() => JSON.parse(localStorage.getItem('userData') ?? '{}'));
  const user_id = user.id_utilisateur ?? user.user_id;
  await openSettings(tom);
  await tom.getByRole('button', { name: 'Privacy', exact: true }).click();

  for (const isPublic of [true, false]) {
    await tom.getByRole('textbox', { name: 'Nationality' }).fill('Martian');
    const toggle = tom.getByRole('switch', { name: 'Nationality: Public' });
    if ((await toggle.getAttribute('aria-checked')) !== String(isPublic)) await toggle.click();
    await button(tom, 'Save').click();
    await expect(button(tom, 'Saved')).toBeVisible();

    await anna.goto(`/?link=${encodeURIComponent(`vaylo://user?id=${user_id}`)}`);
    await button(anna, 'Show information').click();
    await expect(anna.getByText('Member since')).toBeVisible();
    await expect(anna.getByText('Martian')).toHaveCount(isPublic ? 1 : 0);
  }
});

test.describe('the password', () => {
  test.use({ expectedErrors: [/400.*change_password/] });

  test('a new password replaces the old one, and is refused where it is too weak', async ({
    signIn,
    backend,
  }) => {
    const tom = await signIn(TOM);
    await openSettings(tom);
    await button(tom, 'Change password').click();
    const change = async (next: string) => {
      await tom.getByRole('textbox', { name: 'Password', exact: true }).fill(TOM.password);
      await tom.getByRole('textbox', { name: 'New password', exact: true }).fill(next);
      await tom.getByRole('textbox', { name: 'Confirm password', exact: true }).fill(next);
      await button(tom, 'Confirm').click();
    };
    await change('weak');
    await expect(tom.getByText('(invalid_password_format)')).toBeVisible();
    await change('Newer#2028');
    await expect(tom.getByRole('dialog')).toContainText('Your password has been changed.');
    await expect(openSession(backend.address, TOM)).rejects.toThrow();
    await openSession(backend.address, { ...TOM, password: 'Newer#2028' });
  });
});

test('a computer is signed in by its code, and out again from the phone', async ({ signIn }) => {
  const tom = await signIn(TOM);
  const computer = await tom.context().browser()?.newPage();
  if (!computer) throw new Error('No browser');
  await computer.goto(new URL('/link-device', tom.url()).href);
  const code = (await computer.locator('strong').textContent()) ?? '';

  await openSettings(tom);
  await button(tom, 'Add a device').click();
  await tom.getByPlaceholder('XXXXXXXX').fill(`${code.slice(0, 4)}-${code.slice(4).toLowerCase()}`);
  await button(tom, 'Connect').click();
  await expect(tom.getByText('Device linked')).toBeVisible();
  await button(tom, 'OK').click();
  await expect(computer.getByRole('tab', { name: 'Reals' })).toBeVisible();

  await tom.getByRole('button', { name: /^Disconnect: / }).click();
  await tom.getByRole('dialog').getByRole('button', { name: 'Disconnect', exact: true }).click();
  await expect(tom.getByText('No linked devices')).toBeVisible();
  await computer.reload();
  await expect(computer.getByLabel('Email')).toBeVisible();
  await computer.close();
});

test('each kind of news leads to its place', async ({ lea }) => {
  const places = [
    [/sofia started following you/, () => expect(heading(lea, /sofia/).first()).toBeVisible()],
    [/jonas created an event/, () => expect(heading(lea, 'Notifications')).toBeHidden()],
  ] as const;
  await lea.getByRole('dialog', { name: 'Reminder' }).getByRole('button').tap();
  for (const [name, isThere] of places) {
    await lea.goto('/?link=vaylo://notifications');
    await lea.getByRole('button', { name }).first().click();
    await isThere();
  }
});

test('a block is lifted where it is listed', async ({ signIn, backend }) => {
  const asTom = await asks(backend.address, 'tom');
  await asTom('reals/ApiReals', 'block_creator', { user_id: 3 });
  const tom = await signIn(TOM);
  await openSettings(tom);
  await button(tom, 'Blocked creators').click();
  await button(tom, 'Unblock: anna').click();
  await expect(tom.getByText('No blocked creators')).toBeVisible();
  await tom.reload();
  await openSettings(tom);
  await button(tom, 'Blocked creators').click();
  await expect(tom.getByText('No blocked creators')).toBeVisible();
});

test('the designed code is stored as a picture that reads', async ({ signIn, backend }) => {
  const tom = await signIn(TOM);
  const saved = tom.waitForRequest(/action=save_qrcode/);
  await tom.getByRole('tab', { name: 'Profile' }).click();
  await button(tom, 'Create').click();
  await tom.getByRole('button', { name: /^Créer mon QR/ }).click();
  await tom.getByRole('radio', { name: '#b8860b' }).click();
  await tom.getByRole('radio', { name: '#e8eef7' }).click();
  await button(tom, 'Save').click();
  const { imgData } = (await saved).postDataJSON();
  const [found] = await readBarcodes(Buffer.from(imgData.split(',')[1], 'base64'));
  expect(found?.text).toContain(`${backend.address}/?ref=`);
  await expect(tom.getByText('QR saved')).toBeVisible();
});
