import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { account } from './openApp.ts';

const SUNSET = join('backend', 'media', 'demo', 'sunset.jpg');
/** Lea owns it; Sofia asks to join. */
const LAKE = 'Lake weekend';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const field = (page: Page) => page.getByRole('textbox', { name: 'Type a message...' });

async function openGroups(page: Page) {
  // Demo people have appointments; what reminds of them may come at any moment.
  const reminder = page.getByRole('dialog', { name: 'Reminder' });
  await page.addLocatorHandler(reminder, () => reminder.getByRole('button').click());
  await page.getByRole('tab', { name: 'Messages' }).click();
  await press(page, /^My Groups/);
  await expect(page.getByRole('heading', { name: 'My Groups' })).toBeVisible();
}

async function openGroup(page: Page, name: string) {
  await openGroups(page);
  await press(page, new RegExp(name));
  await expect(field(page)).toBeVisible();
}

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await press(page, 'Send');
}

// What is refused is also said on the console.
test.use({ expectedErrors: [/You are (suspended|not) in this group/] });

test('a new group writes, sends photos and reacts, and each finds it in their list', async ({
  lea,
  signIn,
}) => {
  await openGroups(lea);
  await press(lea, /Create New Group/);
  await lea.getByRole('textbox', { name: 'Group Name *' }).fill('Choir');
  for (const name of ['marco', 'tom']) await lea.getByRole('checkbox', { name }).click();
  await press(lea, 'Create Group');
  await expect(lea.getByText('Be the first to say something!')).toBeVisible();

  const marco = await signIn(account('marco'));
  const tom = await signIn(account('tom'));
  for (const phone of [marco, tom]) await openGroup(phone, 'Choir');
  await write(lea, 'Sopranos first, please');
  for (const phone of [marco, tom])
    await expect(phone.getByText('Sopranos first, please')).toBeVisible();

  const chooser = tom.waitForEvent('filechooser');
  await press(tom, 'Photo');
  await press(tom, 'From gallery');
  await (await chooser).setFiles(SUNSET);
  for (const phone of [lea, marco]) await expect(button(phone, 'Photo').last()).toBeVisible();

  await marco.getByText('Sopranos first, please').click({ delay: 500 });
  await marco.getByRole('radio', { name: 'Love' }).click();
  for (const phone of [lea, tom]) await expect(button(phone, 'React (1)')).toBeVisible();

  await press(lea, 'Back');
  await expect(button(lea, /Choir.*Photo.*3 members/)).toBeVisible();
});

test('a member is promoted, suspended and banned, and can’t write or come back', async ({
  lea,
  signIn,
}) => {
  const tom = await signIn(account('tom'));
  await openGroup(tom, LAKE);
  await openGroup(lea, LAKE);
  await press(lea, 'Group Moderation');

  // A double tap is one step up, not two.
  await button(lea, 'Promote Member: tom').dblclick();
  const done = lea.getByRole('dialog', { name: 'Success' });
  await expect(done).toContainText('User promoted to moderator');
  await press(lea, 'OK');

  await press(lea, 'Suspend Member: tom');
  await lea.getByRole('radio', { name: '1h' }).click();
  await press(lea, 'Confirm');
  await expect(done).toContainText('User suspended until');
  await press(lea, 'OK');
  await write(tom, 'Can you hear me?');
  await expect(tom.getByRole('alert')).toContainText('suspended');
  await expect(field(tom)).toHaveValue('Can you hear me?');

  await press(lea, 'Ban Member: tom');
  await press(lea, 'Confirm');
  await expect(done).toContainText('banned');
  await press(lea, 'OK');
  await press(tom, 'Send');
  await expect(tom.getByRole('alert')).toContainText('not');
  await expect(lea.getByRole('tab', { name: 'Banned 2' })).toBeVisible();

  await lea.getByRole('tab', { name: 'Pending 1' }).click();
  await press(lea, 'Approve: sofia');
  await expect(done).toContainText('Join request approved');
  await press(lea, 'OK');
  const sofia = await signIn(account('sofia'));
  await openGroup(sofia, LAKE);
});

test('an invitation into a group call reaches the others', async ({ lea, signIn }) => {
  const marco = await signIn(account('marco'));
  await openGroup(marco, LAKE);
  await openGroup(lea, LAKE);
  await press(lea, 'Group audio call');
  await expect(marco.getByText('Group audio call').last()).toBeVisible();
  await expect(button(marco, 'Join')).toBeVisible();
});
