import type { Page } from '@playwright/test';
import { DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import { expect, test } from './app.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function middleOf(page: Page, name: string) {
  // Waits until the menu has risen.
  await button(page, name).tap({ trial: true });
  const box = await button(page, name).boundingBox();
  if (!box) throw new Error(`"${name}" is not on the screen`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** Taps where the button is, whatever lies there at the second tap. */
async function tapTwice(page: Page, name: string) {
  const { x, y } = await middleOf(page, name);
  await page.touchscreen.tap(x, y);
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x, y);
}

/** Holds a finger on a button; Playwright has taps only. */
async function hold(page: Page, name: string) {
  const touchPoints = [await middleOf(page, name)];
  const touch = await page.context().newCDPSession(page);
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await page.getByRole('dialog', { name: 'Choisir un raccourci' }).waitFor();
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a shortcut of the create menu is there after a restart, and holding it changes it', async ({
  signIn,
}) => {
  const tom = await signIn({ email: 'tom@vaylo.test', password: DEMO_PASSWORD, pin: DEMO_PIN });
  await tapTwice(tom, 'Create');
  await button(tom, 'Ajouter un raccourci').tap();
  await button(tom, 'Groupes').tap();

  await tom.reload();
  await button(tom, 'Create').tap();
  await hold(tom, 'Groupes');
  await button(tom, 'Scanner un QR').tap();
  await expect(button(tom, 'Groupes')).toHaveCount(0);

  // The Messages tab has a scanner of its own, which would lie under the footer.
  await tom.goBack();
  await tom.getByRole('tab', { name: 'Messages' }).tap();
  await button(tom, 'Create').tap();
  await button(tom, 'Scanner un QR').tap();
  await expect(tom.getByRole('tab', { name: 'Messages' })).toBeHidden();
});
