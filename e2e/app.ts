import { type BrowserContext, test as base, expect, type Page } from '@playwright/test';
import { ACCOUNTS } from '../backend/demo/accounts.ts';
import { type Account, type BackEnd, startBackEnd } from './backEnd.ts';

export { expect };

type Fixtures = {
  /** This test's own back end: nothing that another test does is seen here. */
  backEnd: BackEnd;
  /** The app on a phone where nobody is signed in. */
  app: Page;
  /** The app on the phone of a signed-in user; a test that asks for both has two phones. */
  lea: Page;
  marco: Page;
  /** Signs a user in on a phone of their own and opens the app there. */
  signIn: (account: Account) => Promise<Page>;
  /** Errors in the browser's console that the test provokes; any other one fails it. */
  expectedErrors: RegExp[];
  watch: (context: BrowserContext) => void;
};

export const test = base.extend<Fixtures>({
  expectedErrors: [[], { option: true }],

  backEnd: async ({ browserName: _ }, use) => {
    const backEnd = await startBackEnd();
    await use(backEnd);
    await backEnd.stop();
  },

  baseURL: ({ backEnd }, use) => use(backEnd.url),

  watch: async ({ expectedErrors }, use) => {
    const errors: string[] = [];
    const note = (text: string) => {
      if (!expectedErrors.some((expected) => expected.test(text))) errors.push(text);
    };
    await use((context) => {
      context.on('console', (message) => {
        if (message.type() === 'error') note(`${message.text()} (${message.location().url})`);
      });
      context.on('weberror', (error) => note(String(error.error().stack)));
    });
    expect(errors, 'errors in the browser console').toEqual([]);
  },

  context: async ({ context, watch }, use) => {
    watch(context);
    await use(context);
  },

  app: async ({ page }, use) => {
    await page.goto('/');
    await use(page);
  },

  signIn: async ({ browser, backEnd, watch }, use) => {
    const contexts: BrowserContext[] = [];
    await use(async (account) => {
      const { token, user } = await backEnd.signIn(account);
      const context = await browser.newContext({
        baseURL: backEnd.url,
        storageState: {
          cookies: [],
          origins: [
            {
              origin: backEnd.url,
              localStorage: [
                { name: 'userToken', value: token },
                { name: 'userData', value: JSON.stringify(user) },
              ],
            },
          ],
        },
      });
      contexts.push(context);
      watch(context);
      const page = await context.newPage();
      await page.goto('/');
      return page;
    });
    for (const context of contexts) await context.close();
  },

  lea: async ({ signIn }, use) => use(await signIn(ACCOUNTS.lea)),
  marco: async ({ signIn }, use) => use(await signIn(ACCOUNTS.marco)),
});
