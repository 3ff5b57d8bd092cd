import type { Page } from '@playwright/test';
import { DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import { expect, test } from './app.ts';

/** By how its name begins: a row's name goes on with its second line. */
const button = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) });

/**
 * Taps where the button is, and once more 150 ms later, whatever lies there by then. The page keeps
 * the time: from here the second tap could come late.
 */
async function tapTwice(page: Page, name: string) {
  // A screen that has just come up takes no touches yet.
  await button(page, name).tap({ trial: true });
  await button(page, name).evaluate(async (element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const tap = () =>
      (document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement).click();
    tap();
    await new Promise((resolve) => setTimeout(resolve, 150));
    tap();
  });
}

/** Holds a finger on a button; Playwright has taps only. */
async function hold(page: Page, name: string) {
  // Waits until the menu has risen.
  await button(page, name).tap({ trial: true });
  const box = await button(page, name).boundingBox();
  if (!box) throw new Error(`"${name}" is not on the screen`);
  const touch = await page.context().newCDPSession(page);
  const touchPoints = [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }];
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
