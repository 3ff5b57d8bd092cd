/// <reference lib="dom" />
import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test';
import { CHROMIUM_ARGS, findChromium } from '../scripts/machine/chromium.ts';
import { follow, newPhone, type PhoneOptions } from './openApp.ts';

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

/**
 * Opens the app on a phone that can be called. Everybody has a browser of their own: pages of one
 * browser share its fake camera, and now and then it gives no picture to two of them.
 */
export async function openCallPhone(
  address: string,
  { link, ...options }: PhoneOptions & { link?: string },
  watch: (phone: BrowserContext) => void = () => {},
): Promise<{ browser: Browser; page: Page }> {
  const browser = await chromium.launch({ executablePath: findChromium(), args: CHROMIUM_ARGS });
  const phone = await newPhone(browser, address, options);
  watch(phone);
  await phone.addInitScript(keepLines);
  // A reminder would lie over the call.
  await phone.route(/action=due_reminders/, (route) =>
    route.fulfill({ json: { success: true, reminders: [] } }),
  );
  const page = await phone.newPage();
  // The line on which calls ring opens after the first screen.
  await Promise.all([page.waitForResponse(/action=ws_token/), follow(page, link)]);
  return { browser, page };
}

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
