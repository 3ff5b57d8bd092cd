import type { Browser, BrowserContext, Page } from '@playwright/test';
import { DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import type { Account } from '../backend/testing/signIn.ts';
import { LANGUAGE_STORAGE_KEY, type LanguageCode } from '../src/i18n/languages.ts';
import { signInState } from './signInState.ts';

/** A demo person by name, or whoever signed up in the test. */
export type Someone = Account | string;

export type PhoneOptions = {
  /** Whoever is signed in; nobody when left out. */
  as?: Someone;
  theme?: 'dark' | 'light';
  language?: LanguageCode;
  size?: { width: number; height: number };
};

export const PHONE = { width: 412, height: 915 };
/** The smallest phone that every screen has to fit. */
export const SMALL_PHONE = { width: 360, height: 640 };

/** How a demo person signs in. */
export const account = (name: string): Account => ({
  email: `${name}@vaylo.test`,
  password: DEMO_PASSWORD,
  pin: DEMO_PIN,
});

/** A phone of its own, with what the app has stored there; the app isn't open yet. */
export async function newPhone(
  browser: Browser,
  address: string,
  { as, theme, language, size = PHONE }: PhoneOptions = {},
): Promise<BrowserContext> {
  const storageState = as
    ? await signInState(address, typeof as === 'string' ? account(as) : as)
    : { cookies: [], origins: [{ origin: address, localStorage: [] }] };
  const chosen = { '@vaylo_theme': theme, [LANGUAGE_STORAGE_KEY]: language };
  for (const [name, value] of Object.entries(chosen))
    if (value) storageState.origins[0]?.localStorage.push({ name, value });
  return browser.newContext({
    baseURL: address,
    viewport: size,
    hasTouch: true,
    isMobile: true,
    locale: 'en-GB',
    storageState,
  });
}

/** Opens the app by a link that leads into it, or as its icon does. */
export const follow = (page: Page, link?: string) =>
  page.goto(link ? `/?link=${encodeURIComponent(link)}` : '/');

/** Does what opens a picker, and picks these files of this machine in it. */
export async function pick(page: Page, files: string | string[], open: () => Promise<unknown>) {
  const chooser = page.waitForEvent('filechooser');
  await open();
  await (await chooser).setFiles(files);
}
