import type { Browser, BrowserContext, Page } from '@playwright/test';
import { DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import { type Account, openSession } from '../backend/testing/signIn.ts';
import { LANGUAGE_STORAGE_KEY, type LanguageCode } from '../src/i18n/languages.ts';

export type AppOptions = {
  /** Whoever is signed in, a demo person by name; nobody when left out. */
  as?: Account | string;
  /** The link that opens the app: vaylo://notifications */
  link?: string;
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
  { as, theme, language, size = PHONE }: AppOptions = {},
): Promise<BrowserContext> {
  const user = typeof as === 'string' ? account(as) : as;
  const session = user && (await openSession(address, user));
  const stored = {
    userToken: session?.token,
    userData: session && JSON.stringify(session.user),
    '@vaylo_theme': theme,
    [LANGUAGE_STORAGE_KEY]: language,
  };
  const localStorage = Object.entries(stored).flatMap(([name, value]) =>
    value ? [{ name, value }] : [],
  );
  return browser.newContext({
    baseURL: address,
    viewport: size,
    hasTouch: true,
    isMobile: true,
    locale: 'en-GB',
    storageState: { cookies: [], origins: [{ origin: address, localStorage }] },
  });
}

/** Opens the app, or a link in it. */
export const follow = (page: Page, link?: string) =>
  page.goto(link ? `/?link=${encodeURIComponent(link)}` : '/');
