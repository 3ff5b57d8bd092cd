import { setTimeout as wait } from 'node:timers/promises';
import type { Browser, Page } from '@playwright/test';
import type { Backend } from '../../backend/testing/startBackend.ts';
import { openCallPhone, received } from '../../e2e/callPhone.ts';
import { type Figure, median } from './phone.ts';

const CALLS = 5;
const WATCHED_MS = 10_000;

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();

/** How soon a call shows the other person, and what four people in a room ask of their machines. */
export async function measureCalls(_: Browser, { address }: Backend): Promise<Figure[]> {
  return [...(await answer(address)), ...(await meet(address))];
}

async function answer(address: string) {
  const [caller, callee] = await Promise.all([
    openCallPhone(address, { as: 'lea', link: 'vaylo://chat?id=2' }),
    openCallPhone(address, { as: 'marco' }),
  ]);
  const figures = await median(CALLS, async () => {
    await press(caller.page, 'Video call');
    await callee.page.getByRole('button', { name: 'Accept', exact: true }).waitFor();
    const seen = callee.page.evaluate(firstPicture);
    await press(callee.page, 'Accept');
    const value = await seen;
    await press(callee.page, 'Hang up');
    await caller.page.getByRole('textbox').waitFor();
    return [{ name: 'Call: picture after "Accept"', value, unit: 'ms', target: 1000 }];
  });
  await Promise.all([caller.browser.close(), callee.browser.close()]);
  return figures;
}

/** Milliseconds from the next touch to the second picture of the other person: the first that moves. */
const firstPicture = () =>
  new Promise<number>((resolve) => {
    const watchFrom = performance.now.bind(performance);
    addEventListener(
      'pointerdown',
      () => {
        const start = watchFrom();
        const look = () => {
          // The own picture is mirrored, and the feed below has videos from files.
          const video = [...document.querySelectorAll('video')].find(
            ({ srcObject, style }) => srcObject && !style.transform,
          );
          if (!video) return requestAnimationFrame(look);
          video.requestVideoFrameCallback(() =>
            video.requestVideoFrameCallback(() => resolve(watchFrom() - start)),
          );
        };
        look();
      },
      { capture: true, once: true },
    );
  });

/** Seconds of the processor that a browser has used so far, with all its processes. */
async function used(browser: Browser) {
  const session = await browser.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  await session.detach();
  return processInfo.reduce((sum, { cpuTime }) => sum + cpuTime, 0);
}

async function meet(address: string): Promise<Figure[]> {
  const link = 'vaylo://meeting?room=demo-open';
  const people = await Promise.all(
    ['lea', 'marco', 'anna', 'tom'].map((as) => openCallPhone(address, { as, link })),
  );
  for (const { page } of people) await page.getByText('4/8').waitFor();
  await wait(3000);
  const measure = () =>
    Promise.all(
      people.map(async ({ browser, page }) => ({
        frames: (await received(page)).frames,
        seconds: await used(browser),
      })),
    );
  const before = await measure();
  await wait(WATCHED_MS);
  const after = await measure();
  for (const { browser } of people) await browser.close();
  const average = (of: 'frames' | 'seconds') =>
    after.reduce((sum, now, place) => sum + now[of] - (before[place]?.[of] ?? 0), 0) /
    people.length /
    (WATCHED_MS / 1000);
  return [
    { name: 'Four people: pictures a second of each', value: average('frames') / 3, unit: '' },
    { name: 'Four people: processor of each phone', value: average('seconds') * 100, unit: '%' },
  ];
}
