import type { Page } from '@playwright/test';
import { expect, hearsAndSees, test } from './calls.ts';

const MARCO = 'vaylo://chat?id=2';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('two people see and hear each other until one hangs up', async ({ open }) => {
  const [lea, marco] = await Promise.all([open('lea', MARCO), open('marco')]);
  await press(lea, 'Video call');
  await expect(lea.getByText('Ringing...')).toBeVisible();
  await expect(heading(marco, 'lea')).toBeVisible();
  await press(marco, 'Accept');
  await Promise.all([hearsAndSees(lea), hearsAndSees(marco)]);
  await press(marco, 'Hang up');
  await expect(lea.getByText('Call ended')).toBeVisible();
  await expect(lea.getByRole('textbox')).toBeVisible();
});
