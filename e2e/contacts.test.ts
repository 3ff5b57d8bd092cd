import type { Page } from '@playwright/test';
import { DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import { expect, test } from './app.ts';

/** Two who don't know each other yet. */
const [TOM, ANNA] = ['tom', 'anna'].map((name) => ({
  email: `${name}@vaylo.test`,
  password: DEMO_PASSWORD,
  pin: DEMO_PIN,
})) as [Account, Account];

type Account = { email: string; password: string; pin: string };

const addContactSheet = (page: Page) => page.getByRole('dialog', { name: 'Add Contact' });

async function pressAddContact(page: Page) {
  await page.getByRole('tab', { name: 'Messages' }).click();
  await page.getByRole('button', { name: 'Create' }).click();
  await page.getByRole('button', { name: 'Ajouter un contact' }).click();
}

async function openAddContact(page: Page) {
  await pressAddContact(page);
  await expect(addContactSheet(page)).toBeVisible();
}

async function closeAddContact(page: Page) {
  await addContactSheet(page).getByRole('button', { name: 'Close' }).click();
  await expect(addContactSheet(page)).toBeHidden();
}

async function openContacts(page: Page) {
  await openAddContact(page);
  await closeAddContact(page);
}

test('someone found by name becomes a contact once they accept, until they block', async ({
  signIn,
}) => {
  const [tom, anna] = await Promise.all([signIn(TOM), signIn(ANNA)]);

  await openAddContact(tom);
  await tom.getByPlaceholder('Search by email or username').fill('anna');
  await tom.getByRole('button', { name: 'Add: anna' }).click();
  await tom.getByRole('button', { name: 'Work', exact: true }).click();
  await expect(tom.getByText('Contact request sent!')).toBeVisible();
  await expect(tom.getByRole('heading', { name: 'Requests sent' })).toBeVisible();

  await openContacts(anna);
  await anna.getByRole('button', { name: 'Approve: tom' }).click();
  await expect(anna.getByRole('tab', { name: 'Work 1' })).toBeVisible();
  const contact = anna.getByRole('button', { name: 'tom Work' });
  await contact.click({ delay: 500 });
  await anna.getByRole('button', { name: 'Block contact' }).click();
  await anna.getByRole('button', { name: 'Yes' }).click();
  await expect(anna.getByText('tom has been blocked.')).toBeVisible();
  await anna.getByRole('button', { name: 'OK' }).click();
  await expect(contact).toBeHidden();

  await tom.getByRole('button', { name: 'Add Contact' }).click();
  await tom.getByPlaceholder('Search by email or username').fill('anna');
  await expect(tom.getByText('No users found')).toBeVisible();
});

test.describe('an invitation link', () => {
  test.use({ expectedErrors: [/ERR_FAILED.*invite_info/] });

  test('asks for a circle, and waits while there is no network', async ({ signIn }) => {
    const [tom, anna] = await Promise.all([signIn(TOM), signIn(ANNA)]);

    await tom.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await openContacts(tom);
    await tom.getByRole('button', { name: 'Invite someone' }).click();
    await expect(tom.getByText('The link has been copied.')).toBeVisible();
    const message = await tom.evaluate(() => navigator.clipboard.readText());
    const link = /http\S+/.exec(message)?.[0] ?? '';

    await anna.route(/action=invite_info/, (route) => route.abort());
    await anna.goto(link);
    await expect(anna.getByText('Network error')).toBeVisible();
    await anna.unroute(/action=invite_info/);
    await anna.goto('/');
    // The invitation comes up over the sheet.
    await pressAddContact(anna);
    await expect(anna.getByText('tom invites you to VAYLO')).toBeVisible();
    await anna.getByRole('radio', { name: 'Family' }).click();
    await anna.getByRole('button', { name: 'Accept the invitation' }).click();
    await expect(anna.getByText('You are now in contact with tom!')).toBeVisible();
    await anna.getByRole('button', { name: 'OK' }).click();
    await closeAddContact(anna);
    await expect(anna.getByRole('button', { name: 'tom Family' })).toBeVisible();
  });
});

/** Holds a picture in front of the phone's camera. */
const showToCamera = (page: Page, picture: Buffer) =>
  page.evaluate((data) => {
    navigator.mediaDevices.getUserMedia = async () => {
      const image = new Image();
      image.src = `data:image/png;base64,${data}`;
      await image.decode();
      const canvas = document.createElement('canvas');
      Object.assign(canvas, { width: image.width, height: image.height });
      setInterval(() => canvas.getContext('2d')?.drawImage(image, 0, 0), 100);
      return canvas.captureStream();
    };
  }, picture.toString('base64'));

test('a code on one phone, read by the other, makes the two contacts at once', async ({
  signIn,
}) => {
  const [tom, anna] = await Promise.all([signIn(TOM), signIn(ANNA)]);

  await tom.getByRole('tab', { name: 'Profile' }).click();
  await tom.getByRole('button', { name: 'Personal information' }).click();
  await tom.getByRole('button', { name: 'Instant contact' }).click();
  await expect(tom.getByRole('img', { name: 'My contact QR' }).locator('path')).toBeVisible();

  await openContacts(anna);
  await showToCamera(anna, await tom.screenshot());
  await anna.getByRole('button', { name: 'Scan a QR code' }).click();
  await anna.getByRole('button', { name: 'Friend' }).click();
  await expect(anna.getByText('Contact was added')).toBeVisible();
  await anna.getByRole('button', { name: 'OK' }).click();
  await expect(anna.getByRole('button', { name: 'tom Friends' })).toBeVisible();
});
