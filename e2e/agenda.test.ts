import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { account, follow } from './openApp.ts';

/** No reminder covers the screen of this one, and no hours are set. */
const TOM = account('tom');

const inSheet = (page: Page) => page.getByRole('dialog').last();

test.describe('in New York', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('hours are set, one of them is booked, and it is free again after a cancellation', async ({
    signIn,
  }) => {
    const tom = await signIn(TOM);
    await follow(tom, 'vaylo://calendar');
    await tom.getByRole('button', { name: 'Next week' }).click();
    await tom.getByRole('button', { name: /^Wednesday/ }).click();

    await tom.getByRole('button', { name: 'Availability' }).click();
    await tom.getByRole('tab', { name: 'Wednesday' }).click();
    await tom.getByRole('button', { name: 'Add slot' }).click();
    // The last hour lies on the next day at Greenwich.
    await tom.getByLabel('Start').fill('18:30');
    await tom.getByLabel('End', { exact: true }).fill('7pm');
    await tom.getByRole('button', { name: 'Save' }).click();
    await expect(tom.getByText('Format required HH:MM')).toBeVisible();
    await tom.getByLabel('End', { exact: true }).fill('20');
    await tom.getByRole('button', { name: 'Save' }).click();
    await expect(tom.getByText('Availability saved')).toBeVisible();
    await tom.getByRole('button', { name: 'OK' }).click();
    await inSheet(tom).getByRole('button', { name: 'Close' }).last().click();

    await tom.getByRole('button', { name: 'Slots' }).click();
    const times = inSheet(tom).getByRole('button', { name: /^Book / });
    await expect(times).toHaveCount(3);
    await inSheet(tom).getByRole('button', { name: 'Book 19:30 - 20:00' }).click();
    await tom.getByRole('button', { name: 'Confirm' }).click();
    await expect(tom.getByText('Title required')).toBeVisible();
    await tom.getByLabel('Title').fill('Late talk');
    await tom.getByRole('button', { name: 'Confirm' }).click();
    await expect(times).toHaveCount(2);
    await inSheet(tom).getByRole('button', { name: 'Close' }).last().click();
    const row = tom.getByTestId('appointment');
    await expect(row).toContainText('19:30 - 20:00');
    await expect(tom.getByRole('button', { name: /^Wednesday.*Booked/ })).toBeVisible();

    await tom.getByRole('button', { name: 'My appointments' }).click();
    await tom.getByRole('button', { name: 'Cancel: Late talk' }).click();
    await tom.getByRole('radio', { name: 'Illness' }).click();
    await tom.getByRole('button', { name: 'Send cancellation' }).click();
    await expect(row).toHaveCount(0);
  });
});
