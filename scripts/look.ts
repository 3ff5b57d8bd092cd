import { mkdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { type Browser, chromium, type Page } from '@playwright/test';
import { askJson } from '../backend/testing/ask.ts';
import { startBackend } from '../backend/testing/startBackend.ts';
import { follow, newPhone, PHONE, SMALL_PHONE } from '../e2e/openApp.ts';
import { isLanguage, type LanguageCode } from '../src/i18n/languages.ts';
import { CHROMIUM_ARGS, needChromium } from './machine/chromium.ts';
import { command } from './machine/processes.ts';
import { makeApp } from './make/app.ts';
import { ROOT } from './make/output.ts';
import { make } from './make.ts';

const HELP = `Takes pictures of a screen, in both themes and on a large and a small phone:

  npm run look -- vaylo://notifications
  npm run look -- Messages 'Chat Settings' Options
  npm run look -- --as tom --lang de 'vaylo://chat?id=3&name=anna' 'Type a message...=Hello' Send

Each word is a step: a link to open, the name of something to press, NAME=TEXT to write into a
field, "back", or a number of milliseconds to wait. Names are the English ones in every language.

  --as NAME      the demo person who is signed in (lea), or "nobody"
  --lang CODE    en, fr, de, it or es
  --theme NAME   dark or light alone
  --each         a picture after every step, too
  --name NAME    what the pictures are called
`;

const FOLDER = join(ROOT, 'test-results', 'look');
const PATIENCE = 10_000;
const ROLES = [
  'button',
  'tab',
  'link',
  'radio',
  'checkbox',
  'switch',
  'option',
  'menuitem',
] as const;

type Look = { steps: string[]; name: string; isEach: boolean; as: string; language: LanguageCode };

/** What the app calls in this language what it calls so in English. */
async function readNames(language: LanguageCode) {
  const names = new Map<string, Set<string>>();
  const collect = (english: unknown, translated: unknown) => {
    if (typeof english === 'string' && typeof translated === 'string')
      names.set(english, (names.get(english) ?? new Set()).add(translated));
    else if (english && typeof english === 'object' && translated)
      for (const [key, value] of Object.entries(english))
        collect(value, (translated as Record<string, unknown>)[key]);
  };
  if (language !== 'en')
    for (const file of ['start', 'rest']) {
      const read = async (code: string) =>
        (await import(join(ROOT, `src/built/catalogues/${code}/${file}.ts`))).catalogues;
      collect(await read('en'), await read(language));
    }
  return (name: string) => [name, ...(names.get(name) ?? [])];
}

/** Several names fit where one English text has two translations; what lies on top comes last. */
async function find(page: Page, names: string[], isField: boolean) {
  const all = (exact: boolean) =>
    names.flatMap((name) => [
      ...(isField
        ? [page.getByLabel(name, { exact }), page.getByPlaceholder(name, { exact })]
        : ROLES.map((role) => page.getByRole(role, { name, exact }))),
    ]);
  const texts = isField ? [] : names.map((name) => page.getByText(name, { exact: true }));
  for (const [candidates, timeout] of [
    [all(true), PATIENCE / 4],
    [[...all(false), ...texts], PATIENCE],
  ] as const) {
    const found = candidates.reduce((one, other) => one.or(other)).filter({ visible: true });
    if (
      await found
        .last()
        .waitFor({ timeout })
        .then(
          () => true,
          () => false,
        )
    )
      return found.last();
  }
  throw new Error(
    `The screen shows no "${names[0]}". It shows:\n${await page.locator('body').ariaSnapshot()}`,
  );
}

async function take(page: Page, step: string, namesOf: (name: string) => string[]) {
  if (/^[a-z]+:\/\//.test(step)) return follow(page, step);
  if (step === 'back') return page.goBack();
  if (/^\d+$/.test(step)) return wait(Number(step));
  const [, field, text = ''] = /^(.+?)=(.*)$/s.exec(step) ?? [];
  if (field) return (await find(page, namesOf(field), true)).fill(text);
  return (await find(page, namesOf(step), false)).click({ timeout: PATIENCE });
}

/** Takes the picture once nothing moves or loads any more. */
async function takePicture(page: Page, file: string) {
  await page.waitForLoadState('networkidle', { timeout: PATIENCE }).catch(() => {});
  const end = performance.now() + PATIENCE / 2;
  for (let before: Buffer | undefined; ; await wait(250)) {
    const picture = await page.screenshot({ path: file });
    if (before?.equals(picture) || performance.now() > end) break;
    before = picture;
  }
  console.log(relative(process.cwd(), file));
}

async function look(browser: Browser, theme: 'dark' | 'light', options: Look) {
  const { steps, name, isEach, as, language } = options;
  const namesOf = await readNames(language);
  const backend = await startBackend();
  try {
    const phone = await newPhone(browser, backend.address, {
      as: as === 'nobody' ? undefined : as,
      theme,
      language,
    });
    phone.on('weberror', (error) => console.log(`Error: ${error.error().stack}`));
    phone.on('console', (message) => {
      if (message.type() === 'error') console.log(`Console: ${message.text()}`);
    });
    const page = await phone.newPage();
    const takePictures = async (suffix = '') => {
      for (const size of [SMALL_PHONE, PHONE]) {
        await page.setViewportSize(size);
        const place = `${theme}-${size.width}x${size.height}.png`;
        await takePicture(page, join(FOLDER, `${name}${suffix}-${place}`));
      }
    };

    await closeReminders(backend.address, phone);
    if (!/^[a-z]+:\/\//.test(steps[0] ?? '')) await follow(page);
    for (const [index, step] of steps.entries()) {
      await take(page, step, namesOf);
      if (isEach && index < steps.length - 1) await takePictures(`-${index + 1}`);
    }
    await takePictures();
  } finally {
    await backend.stop();
  }
}

/** The main accounts start with a due reminder, which would cover every screen. */
async function closeReminders(address: string, phone: Awaited<ReturnType<typeof newPhone>>) {
  const { origins } = await phone.storageState();
  const token = origins[0]?.localStorage.find(({ name }) => name === 'userToken')?.value;
  if (!token) return;
  const url = `${address}/api/calendar/ApiCalendar.php`;
  const { body } = await askJson(`${url}?action=due_reminders`, token);
  const ids = body.reminders.map(({ id }: { id: number }) => id);
  await askJson(url, token, { action: 'ack_reminders', ids });
}

await command(async () => {
  const { values, positionals: steps } = parseArgs({
    allowPositionals: true,
    options: {
      as: { type: 'string', default: 'lea' },
      lang: { type: 'string', default: 'en' },
      theme: { type: 'string' },
      name: { type: 'string' },
      each: { type: 'boolean', default: false },
      help: { type: 'boolean', short: 'h' },
    },
  });
  const { lang, theme, as, each: isEach } = values;
  if (values.help) return console.log(HELP);
  if (!isLanguage(lang)) throw new Error(HELP);

  const words = (steps.at(-1) ?? 'start').replace(/[^\p{L}\p{N}]+/gu, '-').replace(/^-|-$/g, '');
  const name = values.name ?? [words, ...(lang === 'en' ? [] : [lang])].join('-');
  await make();
  process.env.QUICK_BUILD ??= '1';
  await makeApp('web');
  mkdirSync(FOLDER, { recursive: true });
  const browser = await chromium.launch({
    executablePath: await needChromium(),
    args: CHROMIUM_ARGS,
  });
  try {
    const looks = await Promise.allSettled(
      (['dark', 'light'] as const)
        .filter((one) => !theme || one === theme)
        .map((one) => look(browser, one, { steps, name, isEach, as, language: lang })),
    );
    for (const ended of looks) if (ended.status === 'rejected') throw ended.reason;
  } finally {
    await browser.close();
  }
});
