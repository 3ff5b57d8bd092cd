import type { Browser } from '@playwright/test';
import { ACCOUNTS } from '../../backend/demo/accounts.ts';
import type { Backend } from '../../backend/testing/startBackend.ts';
import { signInState } from '../../e2e/signInState.ts';
import { type Figure, firstPaint, median, openPhone, timeUntil } from './phone.ts';

/** What somebody pays before the app can be used: signed out, then signed in. */
export async function measureFirstScreens(browser: Browser, { address }: Backend) {
  const signedIn = await signInState(address, ACCOUNTS.lea);
  return [
    ...(await median(5, async () => {
      const phone = await openPhone(browser, address);
      const time = await timeUntil(phone, 'input:not([disabled])');
      const { script, all } = phone.transferred();
      const figures: Figure[] = [
        { name: 'Sign-in form: script', value: script, unit: 'kB', target: 150 },
        { name: 'Sign-in form: all files', value: all, unit: 'kB', target: 200 },
        {
          name: 'Sign-in form: background, logo after',
          value: await firstPaint(phone),
          unit: 'ms',
        },
        { name: 'Sign-in form: can be used after', value: time, unit: 'ms' },
        {
          name: 'Sign-in form: memory',
          value: await phone.heapInMegabytes(),
          unit: 'MB',
          target: 3.5,
        },
      ];
      await phone.close();
      return figures;
    })),
    ...(await median(5, async () => {
      const phone = await openPhone(browser, address, signedIn);
      const time = await timeUntil(phone, '[role="tab"][aria-selected="true"]');
      const figures: Figure[] = [
        { name: 'Reals tab: script', value: phone.transferred().script, unit: 'kB', target: 330 },
        { name: 'Reals tab: stands after', value: time, unit: 'ms' },
        { name: 'Reals tab: memory', value: await phone.heapInMegabytes(), unit: 'MB' },
      ];
      await phone.close();
      return figures;
    })),
  ];
}
