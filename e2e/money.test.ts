import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { account, follow } from './openApp.ts';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();

/** The payment service's own buttons, on the checkout page. */
const pay = (page: Page, choice = 'Pay now') =>
  page.frameLocator('iframe').getByRole('button', { name: choice }).click();

/** The main accounts start with one. */
const closeReminder = (page: Page) =>
  page.getByRole('dialog', { name: 'Reminder' }).getByRole('button').tap();

async function openWallet(page: Page) {
  await press(page, /^Menu/);
  await press(page, 'Wallet');
  await expect(page.getByRole('heading', { name: 'Wallet' })).toBeVisible();
}

async function openPacks(page: Page) {
  await openWallet(page);
  await press(page, 'Buy');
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

test('a plan opens the wallet; coins are bought, sent and seen; what is bought works at once', async ({
  signIn,
  lea,
}) => {
  const tom = await signIn(account('tom'));
  await openWallet(tom);
  await expect(tom.getByText('you need a Team subscription')).toBeVisible();
  await press(tom, 'Subscriptions');
  await press(tom, 'Upgrade Now: Premium');
  await press(tom, 'Continue');
  await pay(tom);
  await expect(tom.getByText('Subscription activated!')).toBeVisible();
  await press(tom, 'Done');
  await expect(tom.getByText('Current Plan')).toBeVisible();
  await press(tom, 'Back');

  await press(tom, 'Buy');
  await expect(tom.getByText('Wallet balance: 120 Ʋ')).toBeVisible();
  await press(tom, 'Buy with PayPal: Gold');
  await pay(tom);
  await expect(tom.getByText('170 Vay-Coins')).toBeVisible();
  await press(tom, 'Done');
  await expect(tom.getByText('Wallet balance: 170 Ʋ')).toBeVisible();
  await press(tom, 'Back');

  await press(tom, 'Send');
  await tom.getByLabel('Recipient').fill('lea');
  await tom.getByLabel('Amount').fill('12.5 coins');
  await press(tom, 'Send now');
  await expect(tom.getByText('Invalid amount')).toBeVisible();
  await tom.getByLabel('Amount').fill('12,5');
  await tom.getByRole('button', { name: 'Send now' }).dblclick();
  await expect(tom.getByText('Vay-Coins sent successfully!')).toBeVisible();
  await press(tom, 'OK');
  await expect(tom.getByText('157.50000000 VYC')).toBeVisible();
  await closeReminder(lea);
  await openWallet(lea);
  await expect(lea.getByText('Received from tom')).toHaveCount(1);
  await expect(lea.getByText('+12.50000000 VYC')).toBeVisible();

  await press(tom, 'Back');
  await tom.getByRole('tab', { name: 'Store' }).click();
  await press(tom, 'Emoji Packs');
  await press(tom, /^Ember/);
  await press(tom, 'See details');
  await press(tom, 'Buy');
  await press(tom, 'OK');
  await expect(tom.getByRole('button', { name: 'Product already owned' })).toBeDisabled();
  await expect(tom.getByText('152.6000 Ʋ')).toBeVisible();
  await follow(tom, 'vaylo://chat?id=1');
  await press(tom, 'Attach');
  await press(tom, 'Emoji');
  await tom.getByRole('tab', { name: 'Acquistati' }).click();
  await press(tom, 'ember happy');
  await press(tom, 'Send');
  await expect(tom.locator('img[src*="ember-happy"]').last()).toBeVisible();
});

test.describe('payments that go wrong', () => {
  test.use({ expectedErrors: [/ERR_FAILED|Payment error|Error loading/] });

  test('cost nothing when they are given up or declined, and arrive once when an answer gets lost', async ({
    lea,
  }) => {
    const balance = (coins: string) =>
      expect(lea.getByText(`Wallet balance: ${coins} Ʋ`)).toBeVisible();
    const buyBronze = () => press(lea, 'Buy with PayPal: Bronze');
    await closeReminder(lea);
    await openPacks(lea);
    await balance('212.85');

    await buyBronze();
    await pay(lea, 'Cancel');
    await expect(lea.getByText('Payment Cancelled')).toBeVisible();
    await press(lea, 'Go Back');
    await buyBronze();
    await pay(lea, 'Try a declined payment');
    await expect(lea.getByText('Payment Failed')).toBeVisible();
    await lea.getByRole('button', { name: 'Close' }).last().click();
    await balance('212.85');

    await loseAnswer(lea, 'finalize_client_capture');
    await buyBronze();
    await pay(lea);
    await press(lea, 'Try again');
    await expect(lea.getByText('217.85 Vay-Coins')).toBeVisible();
    await press(lea, 'Done');
    await balance('217.85');

    // The page itself never hears that the money was taken.
    await buyBronze();
    await pay(lea, 'Try a payment without an answer');
    await expect(lea.getByText('Payment Failed')).toBeVisible();
    await lea.getByRole('button', { name: 'Close' }).last().click();
    await balance('222.85');

    await press(lea, 'Back');
    await loseAnswer(lea, 'send');
    await press(lea, 'Send');
    await lea.getByLabel('Recipient').fill('marco');
    await lea.getByLabel('Amount').fill('2.85');
    await press(lea, 'Send now');
    await expect(lea.getByText('Network error: please check your connection.')).toBeVisible();
    await press(lea, 'Send now');
    await press(lea, 'OK');
    await expect(lea.getByText('220.00000000 VYC')).toBeVisible();
  });
});
