import { type BrowserContext, test as base, expect, type Page } from '@playwright/test';
import { codeSentTo } from '../backend/testing/signIn.ts';
import { type Backend, startBackend } from '../backend/testing/startBackend.ts';
import { type Line, openLine } from './line.ts';
import { follow, newPhone, type PhoneOptions, type Someone } from './openApp.ts';

type Opening = Omit<PhoneOptions, 'as'> & {
  /** The link that opens the app: vaylo://notifications */
  link?: string;
  /** The phone's own way to the back end, which the test can cut. */
  line?: Line;
};

export { expect };

type Fixtures = {
  /** Errors in the browser's console that the test provokes; any other one fails it. */
  expectedErrors: RegExp[];
  /** This test's own back end: nothing that another test does is seen here. */
  backend: Backend;
  /** The app on a phone where nobody is signed in. */
  app: Page;
  /** The app on the phone of a signed-in user; a test that asks for both has two phones. */
  lea: Page;
  marco: Page;
  /** Opens the app on a phone of its own where this person, a demo one by name, is signed in. */
  signIn: (person: Someone, opening?: Opening) => Promise<Page>;
  newLine: () => Promise<Line>;
  /** The six digits of the latest e-mail to an address. */
  mailedCode: (email: string) => Promise<string>;
  watchConsole: (context: BrowserContext) => void;
};

export const test = base.extend<Fixtures>({
  expectedErrors: [[], { option: true }],

  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from it which fixtures this one needs
  backend: async ({}, use) => {
    const backend = await startBackend();
    await use(backend);
    await backend.stop();
  },

  baseURL: ({ backend }, use) => use(backend.address),

  watchConsole: async ({ expectedErrors }, use) => {
    const errors: string[] = [];
    const note = (text: string) => {
      if (!expectedErrors.some((expected) => expected.test(text))) errors.push(text);
    };
    await use((context) => {
      // The feed shows a video from outside, and tests have no network.
      void context.route('https://i.ytimg.com/**', (route) =>
        route.fulfill({ path: 'backend/media/demo/sunset.jpg' }),
      );
      context.on('console', (message) => {
        if (message.type() === 'error') note(`${message.text()} (${message.location().url})`);
      });
      context.on('weberror', (error) => note(String(error.error().stack)));
    });
    expect(errors, 'errors in the browser console').toEqual([]);
  },

  app: async ({ page, watchConsole }, use) => {
    watchConsole(page.context());
    await page.goto('/');
    await use(page);
  },

  signIn: async ({ browser, backend, watchConsole }, use) => {
    const phones: BrowserContext[] = [];
    await use(async (person, { link, line, ...options } = {}) => {
      const phone = await newPhone(browser, (line ?? backend).address, {
        as: person,
        ...options,
      });
      phones.push(phone);
      watchConsole(phone);
      const page = await phone.newPage();
      await follow(page, link);
      return page;
    });
    await Promise.all(phones.map((phone) => phone.close()));
  },

  newLine: async ({ backend }, use) => {
    const lines: Line[] = [];
    await use(async () => {
      const line = await openLine(backend.address);
      lines.push(line);
      return line;
    });
    for (const line of lines) line.close();
  },

  lea: async ({ signIn }, use) => use(await signIn('lea')),
  marco: async ({ signIn }, use) => use(await signIn('marco')),

  mailedCode: ({ backend }, use) =>
    use(async (email) => {
      const code = await codeSentTo(backend, email);
      if (!code) throw new Error(`No code was sent to ${email}`);
      return code;
    }),
});
