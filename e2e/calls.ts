import type { Browser, Page } from '@playwright/test';
import { test as base, expect } from './app.ts';
import { openCallPhone, received } from './callPhone.ts';

export { expect, received };

type Fixtures = {
  /** Opens the app, or a link in it, on a person's phone. */
  open: (name: string, link?: string) => Promise<Page>;
};

export const test = base.extend<Fixtures>({
  open: async ({ backend, watchConsole }, use) => {
    const browsers: Browser[] = [];
    await use(async (as, link) => {
      const { browser, page } = await openCallPhone(backend.address, { as, link }, watchConsole);
      browsers.push(browser);
      return page;
    });
    for (const browser of browsers) await browser.close();
  },
});

/** Both must go on, not only start. */
export async function hearsAndSees(page: Page, { picture = true } = {}) {
  const first = await received(page);
  await expect(async () => {
    const now = await received(page);
    expect(now.energy).toBeGreaterThan(first.energy);
    if (picture) expect(now.frames).toBeGreaterThan(first.frames + 5);
  }).toPass({ timeout: 20_000 });
}
