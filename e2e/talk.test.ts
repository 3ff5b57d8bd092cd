import type { Page } from '@playwright/test';
import { DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import { expect, test } from './app.ts';

/** No reminder covers the screen of this one. */
const TOM = { email: 'tom@vaylo.test', password: DEMO_PASSWORD, pin: DEMO_PIN };

const ANNA = { ...TOM, email: 'anna@vaylo.test' };

const settings = (page: Page) => page.getByRole('dialog', { name: 'Chat Settings' });

async function openSettings(page: Page, tab: 'Options' | 'Audio Customization' | 'Messages') {
  await page.getByRole('tab', { name: 'Messages' }).click();
  await page.getByRole('button', { name: 'Chat Settings' }).click();
  await settings(page).getByRole('tab', { name: tab }).click();
}

test('a double tap on the way back leaves one screen, not two', async ({ signIn }) => {
  const tom = await signIn(TOM);
  await tom.getByRole('tab', { name: 'Messages' }).click();
  await tom.getByRole('button', { name: 'Contacts' }).click();
  await tom.getByRole('button', { name: 'lea Work' }).click();
  // The list has one, too, until the conversation has slid over it.
  const conversation = tom.getByRole('banner').filter({ hasText: 'lea' });
  await conversation.getByRole('button', { name: 'Back' }).dblclick();
  await expect(tom.getByRole('heading', { name: 'Contacts' })).toBeVisible();
});

test('a sound can be heard, and stays chosen after a restart', async ({ signIn }) => {
  const tom = await signIn(TOM);
  await openSettings(tom, 'Audio Customization');
  await tom.getByRole('button', { name: 'Test: Harp' }).click();
  await expect(tom.getByRole('button', { name: 'Stop: Harp' })).toBeVisible();
  await expect(tom.getByRole('button', { name: 'Test: Harp' })).toBeVisible();

  const harp = tom.getByRole('radio', { name: 'Harp' });
  await harp.click();
  await expect(harp).toBeEnabled();
  await tom.getByRole('tab', { name: 'Options' }).click();
  const trolls = tom.getByRole('switch', { name: 'Troll effects' });
  await trolls.click();
  await expect(trolls).toBeEnabled();

  await tom.reload();
  await openSettings(tom, 'Options');
  await expect(trolls).not.toBeChecked();
  await tom.getByRole('tab', { name: 'Audio Customization' }).click();
  await expect(harp).toBeChecked();
});

test('a troll effect plays on both phones, unless its receiver wants none', async ({ signIn }) => {
  const [tom, anna] = await Promise.all([signIn(TOM), signIn(ANNA)]);
  const sendShake = async () => {
    await tom.getByRole('button', { name: 'Attach' }).click();
    await tom.getByRole('button', { name: 'Troll' }).click();
    await tom.getByRole('button', { name: 'Shake!' }).click();
  };
  const effect = (page: Page, sender: string) =>
    page.getByRole('status').filter({ hasText: sender });
  const openChat = (page: Page, id: number, name: string) =>
    page.goto(`/?link=${encodeURIComponent(`vaylo://chat?id=${id}&name=${name}`)}`);

  await openChat(tom, 3, 'anna');
  await openChat(anna, 4, 'tom');
  await expect(anna.getByRole('textbox')).toBeVisible();
  await sendShake();
  await Promise.all([
    expect(effect(tom, 'Me')).toBeVisible(),
    expect(effect(anna, 'tom')).toBeVisible(),
  ]);

  await anna.goto('/');
  await openSettings(anna, 'Options');
  const trolls = anna.getByRole('switch', { name: 'Troll effects' });
  await trolls.click();
  await expect(trolls).toBeEnabled();
  await openChat(anna, 4, 'tom');
  await expect(anna.getByRole('textbox')).toBeVisible();
  await sendShake();
  await expect(effect(tom, 'Me')).toBeVisible();
  await expect(effect(anna, 'tom')).toBeHidden();
});

test.describe('without an answer', () => {
  test.use({ expectedErrors: [/ERR_FAILED.*chat_settings/] });

  test('nothing can be changed before the own settings are there', async ({ signIn }) => {
    const tom = await signIn(TOM);
    await tom.route(/action=chat_settings/, (route) => route.abort());
    await openSettings(tom, 'Options');
    await expect(tom.getByText('Failed to load chat settings')).toBeVisible();
    await expect(tom.getByRole('switch')).toHaveCount(0);
    await tom.unroute(/action=chat_settings/);
    await tom.getByRole('button', { name: 'Try again' }).click();
    await expect(tom.getByRole('switch')).toHaveCount(3);
  });
});

test('the other side sees how long messages stay', async ({ signIn, lea }) => {
  const tom = await signIn(TOM);
  await openSettings(tom, 'Messages');
  await tom.getByRole('button', { name: /^lea.*Off/ }).click();
  await tom.getByRole('radio', { name: '24 hours' }).click();
  await expect(tom.getByRole('button', { name: /^lea.*24 hours/ })).toBeVisible();

  await lea.getByRole('button', { name: 'Close' }).click();
  await openSettings(lea, 'Messages');
  await expect(lea.getByRole('button', { name: /^tom.*Off/ })).toContainText(
    'On their side: 24 hours',
  );
});
