import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { signIn as openApi } from '../backend/testing/signIn.ts';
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
    await tom.getByRole('button', { name: 'OK', exact: true }).click();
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

test.describe('in Paris', () => {
  test.use({ timezoneId: 'Europe/Paris' });

  test('a visitor in Tokyo books by the link, both see their own time, and a cancellation is mailed', async ({
    backend,
    browser,
    signIn,
  }) => {
    const token = await openApi(backend, TOM);
    const week = [0, 1, 2, 3, 4, 5, 6].map((day_of_week) => ({
      day_of_week,
      start_time: '09:00',
      end_time: '17:00',
    }));
    await backend.post(
      'calendar/ApiCalendar',
      {
        action: 'availability_save',
        slots: week,
        blocked_weekdays: [],
        timezone: 'Europe/Paris',
      },
      token,
    );
    const tom = await signIn(TOM);
    await follow(tom, 'vaylo://calendar');
    await tom.getByRole('button', { name: 'Share', exact: true }).click();
    await tom.getByLabel('Meeting title').fill('Tiles');
    await tom.getByRole('button', { name: 'Generate link' }).click();
    const link = (await tom.getByText(/\/book\//).textContent()) ?? '';
    await tom.getByLabel('Meeting title').fill('Tiles and taps');
    await expect(tom.getByText('Link ready')).toHaveCount(0);

    const tokyo = await browser.newContext({ timezoneId: 'Asia/Tokyo', locale: 'en-GB' });
    const visitor = await tokyo.newPage();
    await visitor.goto(link);
    const { times } = await (await visitor.request.get(`${link}/times`)).json();
    const clock = (timeZone: string) =>
      new Date(times[0]).toLocaleTimeString('en-GB', {
        timeZone,
        hour: '2-digit',
        minute: '2-digit',
      });
    await visitor
      .getByRole('button', { name: clock('Asia/Tokyo') })
      .first()
      .click();
    await visitor.getByLabel('First name').fill('Ada');
    await visitor.getByLabel('Last name').fill('Bell');
    await visitor.getByLabel(/mail/).fill('ada@visitor.test');
    await visitor.getByRole('button', { name: 'Book' }).click();
    await expect
      .poll(async () => (await backend.mail('ada@visitor.test'))?.text)
      .toContain(clock('Asia/Tokyo'));
    await tokyo.close();

    await follow(tom, 'vaylo://calendar');
    await tom.getByRole('button', { name: 'My appointments' }).click();
    const booked = tom.getByTestId('my-appointment').filter({ hasText: 'Ada Bell' });
    await expect(booked).toContainText(clock('Europe/Paris'));
    await booked.getByRole('button', { name: 'Cancel: Tiles' }).click();
    await tom.getByRole('button', { name: 'Send cancellation' }).click();
    await expect(booked).toHaveCount(0);
    await expect
      .poll(async () => (await backend.mail('ada@visitor.test'))?.text)
      .toContain('personal emergency');
  });

  test('a reminder comes when it is due, and only once', async ({ backend, signIn }) => {
    const tom = await signIn(TOM);
    await follow(tom, 'vaylo://calendar');
    await tom.getByRole('button', { name: 'Next week' }).click();
    await tom.getByRole('button', { name: 'Reminders' }).click();
    await tom.getByRole('button', { name: 'Add reminder' }).click();
    await tom.getByRole('button', { name: 'Time: HH:MM' }).click();
    await tom.getByRole('textbox', { name: 'Hour' }).fill('9');
    await tom.getByRole('textbox', { name: 'Minute' }).fill('75');
    await tom.getByRole('button', { name: 'OK', exact: true }).click();
    await expect(tom.getByText('Format required HH:MM')).toBeVisible();
    await tom.getByRole('textbox', { name: 'Minute' }).fill('5');
    await tom.getByRole('button', { name: 'OK', exact: true }).click();
    await tom.getByRole('textbox', { name: 'Note' }).fill('Water the plants');
    await tom.getByRole('button', { name: 'Save' }).click();
    await expect(inSheet(tom).getByText('09:05 Water the plants')).toBeVisible();

    const toast = tom.getByText('Water the plants');
    await tom.goto('/');
    await expect(tom.getByRole('tab', { name: 'Messages' })).toBeVisible();
    await expect(toast).toHaveCount(0);
    await backend.moveClock(8 * 86_400_000);
    await tom.reload();
    await expect(toast).toBeVisible();
    const acknowledged = tom.waitForResponse(
      (answer) => !!answer.request().postData()?.includes('ack_reminders'),
    );
    await tom.getByRole('button', { name: 'Close' }).last().click();
    await acknowledged;
    const asked = tom.waitForResponse(/due_reminders/);
    await tom.reload();
    await asked;
    await expect(toast).toHaveCount(0);
  });

  test('worked hours become a PDF with their total', async ({ signIn }) => {
    const tom = await signIn(TOM);
    await follow(tom, 'vaylo://calendar');
    await tom.getByRole('button', { name: 'Timesheet' }).click();
    const pick = async (field: string, hour: string, minute: string) => {
      await tom
        .getByRole('button', { name: `${field}: HH:MM` })
        .first()
        .click();
      await tom.getByRole('textbox', { name: 'Hour' }).fill(hour);
      await tom.getByRole('textbox', { name: 'Minute' }).fill(minute);
      await tom.getByRole('button', { name: 'OK', exact: true }).click();
      await expect(tom.getByText('Pick a time')).toHaveCount(0);
    };
    await pick('Start', '8', '30');
    await pick('End', '12', '0');
    await tom.getByRole('button', { name: 'Add row' }).click();
    await pick('Start', '13', '0');
    await pick('End', '14', '35');
    await tom.getByRole('textbox', { name: 'Note' }).fill('Tiles (blue) 浴室');
    await tom.getByRole('button', { name: 'Save' }).click();
    await expect(tom.getByText('Monthly total: 5h05')).toBeVisible();

    const downloaded = tom.waitForEvent('download');
    await tom.getByRole('button', { name: 'Download monthly timesheet' }).click();
    const file = await downloaded;
    expect(file.suggestedFilename()).toMatch(/^timesheet_\d{4}-\d{2}\.pdf$/);
    const pdf = await readFile(await file.path(), 'latin1');
    expect(pdf).toMatch(/^%PDF-.*Monthly total: 5h05.*%%EOF\s*$/s);
  });

  test('a note takes its half-hour, and a day is blocked from the month', async ({ signIn }) => {
    const tom = await signIn(TOM);
    await follow(tom, 'vaylo://calendar?date=2027-03-10');
    const notes = tom.getByRole('dialog', { name: '10 Mar 2027' });
    await notes.getByRole('button', { name: '20:30 Free' }).click();
    await notes.getByRole('textbox').fill('Choir');
    await notes.getByRole('button', { name: 'Save' }).click();
    await expect(notes.getByText('Choir')).toBeVisible();
    await notes.getByRole('switch').click();
    await expect(notes.getByRole('switch')).toBeChecked();
    await notes.getByRole('button', { name: 'Back' }).click();
    await expect(tom.getByTestId('appointment')).toContainText('20:30 - 21:00');

    await tom.getByRole('button', { name: 'Full month' }).click();
    const thursday = inSheet(tom).getByRole('button', { name: /^Thursday,? 11 March/ });
    await thursday.click({ delay: 600 });
    await tom.getByRole('button', { name: 'Block this day All slots' }).click();
    await expect(thursday).toHaveAccessibleName(/Blocked/);
    await expect(inSheet(tom).getByRole('button', { name: /10 March.*Reminder/ })).toBeVisible();
  });
});
