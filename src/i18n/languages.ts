export type LanguageCode = 'en' | 'fr' | 'de' | 'it' | 'es';

export type LanguageInfo = {
  code: LanguageCode;
  /** The language's English name. */
  name: string;
  nativeName: string;
  /** A country code in lower case. */
  flag: string;
  flagEmoji: string;
};

const REGIONAL_A = 0x1f1e6;

const flagEmoji = (country: string) =>
  [...country]
    .map((letter) => String.fromCodePoint(REGIONAL_A + letter.charCodeAt(0) - 97))
    .join('');

const language = (code: LanguageCode, name: string, nativeName: string, flag: string) => ({
  code,
  name,
  nativeName,
  flag,
  flagEmoji: flagEmoji(flag),
});

/** In the order in which every picker lists them. */
export const SUPPORTED_LANGUAGES: Record<LanguageCode, LanguageInfo> = {
  en: language('en', 'English', 'English', 'gb'),
  fr: language('fr', 'French', 'Français', 'fr'),
  de: language('de', 'German', 'Deutsch', 'de'),
  it: language('it', 'Italian', 'Italiano', 'it'),
  es: language('es', 'Spanish', 'Español', 'es'),
};

export const DEFAULT_LANGUAGE: LanguageCode = 'en';
export const LANGUAGE_STORAGE_KEY = 'vaylo_language';

export const isLanguage = (value: string | null | undefined): value is LanguageCode =>
  !!value && Object.hasOwn(SUPPORTED_LANGUAGES, value);
