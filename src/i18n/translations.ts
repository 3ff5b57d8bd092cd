import { catalogues as english } from '../built/catalogues/en/start';
import type { TextKey } from '../built/catalogues/keys';
import type { LanguageCode } from './languages';

/** Nested records whose leaves are texts, by namespace. */
type Catalogues = Record<string, Record<string, unknown>>;

/**
 * The catalogues that are here by now. English, the fallback of every other language, is complete
 * for the sign-in screens from the first moment; everything else comes when it is first needed.
 */
export const TRANSLATIONS: Record<LanguageCode, Catalogues> = {
  en: { ...english },
  fr: {},
  de: {},
  it: {},
  es: {},
};

type Loader = () => Promise<{ catalogues: Catalogues }>;

const start: Record<LanguageCode, Loader> = {
  en: async () => ({ catalogues: english }),
  fr: () => import('../built/catalogues/fr/start'),
  de: () => import('../built/catalogues/de/start'),
  it: () => import('../built/catalogues/it/start'),
  es: () => import('../built/catalogues/es/start'),
};

const rest: Record<LanguageCode, Loader> = {
  en: () => import('../built/catalogues/en/rest'),
  fr: () => import('../built/catalogues/fr/rest'),
  de: () => import('../built/catalogues/de/rest'),
  it: () => import('../built/catalogues/it/rest'),
  es: () => import('../built/catalogues/es/rest'),
};

let shown: LanguageCode = 'en';
let needsRest = false;

/** The language that the app shows at the moment. */
export const languageNow = () => shown;

const add = async (language: LanguageCode, load: Loader) =>
  Object.assign(TRANSLATIONS[language], (await load()).catalogues);

/** Brings the texts of a language that is about to be shown. */
export async function loadLanguage(language: LanguageCode): Promise<void> {
  shown = language;
  await Promise.all([add(language, start[language]), needsRest && add(language, rest[language])]);
}

/** Brings the texts of the screens behind the sign-in; whoever shows them waits for it first. */
export async function loadScreenTexts(): Promise<void> {
  needsRest = true;
  await Promise.all([add('en', rest.en), add(shown, rest[shown])]);
}

function getNestedValue(catalogues: Catalogues, namespace: string, path: string[]): string | null {
  let node: unknown = Object.hasOwn(catalogues, namespace) ? catalogues[namespace] : undefined;
  for (const part of path) {
    if (typeof node !== 'object' || node === null || !Object.hasOwn(node, part)) return null;
    node = (node as Record<string, unknown>)[part];
  }
  return typeof node === 'string' && path.length > 0 ? node : null;
}

/** The stored text of a key in a language, else in English; null when neither has it. */
export function findText(language: LanguageCode, key: string): string | null {
  const [namespace = '', ...path] = key.split('.');
  return (
    getNestedValue(TRANSLATIONS[language], namespace, path) ||
    getNestedValue(TRANSLATIONS.en, namespace, path) ||
    null
  );
}

/** A text in the language that the interface shows, for what happens outside of React. */
export const textNow = (key: TextKey): string => findText(shown, key) ?? key;

/** Whether there is a text for a key that was built from a server's code. */
export const hasText = (key: string): key is TextKey => findText('en', key) !== null;
