import type { Browser } from '@playwright/test';
import { ACCOUNTS } from '../../backend/demo/accounts.ts';
import type { Backend } from '../../backend/testing/startBackend.ts';
import { signInState } from '../../e2e/signInState.ts';
import { type Figure, median, openPhone, timeUntil } from './phone.ts';

const ROUNDS = 10;
/** Enough to reach the last of the twenty posts. */
const SWIPES = 22;

/** What somebody notices of the screen that the app opens on. */
export async function measureFeed(browser: Browser, { address }: Backend): Promise<Figure[]> {
  // Marco may see every kind of post.
  const signedIn = await signInState(address, ACCOUNTS.marco);
  const first = await median(5, async () => {
    const phone = await openPhone(browser, address, signedIn);
    const value = await timeUntil(phone, '[role="article"]');
    await phone.close();
    return [{ name: 'Feed: first post stands after', value, unit: 'ms', target: 1000 }];
  });

  const phone = await openPhone(browser, address, signedIn);
  await phone.page.goto('/');
  await phone.page.getByRole('article').first().waitFor();
  const round = async () => {
    for (let count = 0; count < SWIPES; count++) await phone.swipe(800, 200);
    for (let count = 0; count < SWIPES; count++) await phone.swipe(200, 800);
  };
  // The first round draws what the others use again.
  await round();
  const before = await phone.heapInMegabytes();
  await phone.watchFrames();
  for (let count = 0; count < ROUNDS; count++) await round();
  const { longest, slow, all } = await phone.framesSoFar();
  const grown = Math.max(0, (await phone.heapInMegabytes()) - before);
  await phone.close();
  return [
    ...first,
    { name: 'Feed, scrolled: longest frame', value: longest, unit: 'ms', target: 50 },
    { name: `Feed, scrolled: slow of ${all} frames`, value: slow, unit: '', target: 20 },
    { name: 'Feed, scrolled: memory grows by', value: grown, unit: 'MB', target: 1 },
  ];
}
