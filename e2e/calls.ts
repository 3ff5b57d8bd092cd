import { type Browser, chromium, type Page } from '@playwright/test';
import { CHROMIUM_ARGS, findChromium } from '../scripts/machine/chromium.ts';
import { test as base, expect } from './app.ts';
import { newPhone } from './openApp.ts';

export { expect };

type Fixtures = {
  /**
   * Opens the app on a phone of its own. Everybody needs a browser of their own, too: pages of one
   * browser share its fake camera, and now and then it gives no picture to two of them.
   */
  open: (name: string, link?: string) => Promise<Page>;
};

/** Keeps the page's media connections where `received` finds them. */
const keepLines = () => {
  const Line = window.RTCPeerConnection;
  const lines: RTCPeerConnection[] = [];
  Object.assign(window, { lines });
  window.RTCPeerConnection = class extends Line {
    constructor(settings?: RTCConfiguration) {
      super(settings);
      lines.push(this);
    }
  };
};

export const test = base.extend<Fixtures>({
  open: async ({ backend, watchConsole }, use) => {
    const browsers: Browser[] = [];
    await use(async (name, link) => {
      const browser = await chromium.launch({
        executablePath: findChromium(),
        args: CHROMIUM_ARGS,
      });
      browsers.push(browser);
      const phone = await newPhone(browser, backend.address, { as: name });
      watchConsole(phone);
      await phone.addInitScript(keepLines);
      const page = await phone.newPage();
      await page.goto(link ? `/?link=${encodeURIComponent(link)}` : '/');
      // The line on which calls ring opens after the first screen.
      await page.waitForResponse(/action=ws_token/);
      return page;
    });
    for (const browser of browsers) await browser.close();
  },
});

/** How many pictures and how much sound have come from the others so far. */
export const received = (page: Page) =>
  page.evaluate(async () => {
    const { lines } = window as unknown as { lines: RTCPeerConnection[] };
    let frames = 0;
    let energy = 0;
    for (const line of lines)
      for (const report of (await line.getStats()).values())
        if (report.type === 'inbound-rtp') {
          frames += report.framesDecoded ?? 0;
          energy += report.totalAudioEnergy ?? 0;
        }
    return { frames, energy };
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
