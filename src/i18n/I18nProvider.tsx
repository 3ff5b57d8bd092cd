import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { TextKey } from '../built/catalogues/keys';
import { deviceLocale } from '../platform/device';
import { keyValueStore } from '../platform/keyValueStore';
import { setPageLanguage } from '../platform/pageLanguage';
import { startValue } from '../platform/startValues';
import {
  DEFAULT_LANGUAGE,
  isLanguage,
  LANGUAGE_STORAGE_KEY,
  type LanguageCode,
  type LanguageInfo,
  SUPPORTED_LANGUAGES,
} from './languages';
import { type TextParams, translate } from './translate';
import { loadLanguage } from './translations';

/** Texts may be looked up with parameters, with a default text, or with both in this order. */
export type Translate = (
  key: TextKey,
  paramsOrDefault?: TextParams | string,
  defaultText?: string,
) => string;

export type I18nContextValue = {
  language: LanguageCode;
  languageInfo: LanguageInfo;
  setLanguage: (code: LanguageCode) => Promise<void>;
  t: Translate;
  supportedLanguages: typeof SUPPORTED_LANGUAGES;
};

const I18nContext = createContext<I18nContextValue | null>(null);

export function getDeviceLanguage(): LanguageCode {
  try {
    const code = deviceLocale()?.slice(0, 2);
    return isLanguage(code) ? code : DEFAULT_LANGUAGE;
  } catch (error) {
    console.warn('[i18n] Failed to detect device language:', error);
    return DEFAULT_LANGUAGE;
  }
}

/** How long the start waits for the texts of another language before it shows English. */
const PATIENCE_MS = 3000;

type Props = PropsWithChildren<{
  /** Hears of every language that the person chooses, once it is shown and kept. */
  onChosen?: (code: LanguageCode) => void;
}>;

export function I18nProvider({ children, onChosen }: Props) {
  const [kept] = useState(() => startValue(LANGUAGE_STORAGE_KEY));
  const [first] = useState(() => (isLanguage(kept) ? kept : getDeviceLanguage()));
  /** None until the first one's texts are here; English ones always are. */
  const [language, setCurrent] = useState(first === DEFAULT_LANGUAGE ? first : null);
  const lastWish = useRef<object>(undefined);
  useEffect(() => (language ? setPageLanguage(language) : undefined), [language]);

  /**
   * Switches once the texts are here, so that the interface does it in one go; offline it stays
   * English. Answers false when another language was wished for meanwhile.
   */
  const show = useCallback(async (code: LanguageCode) => {
    const wish = {};
    lastWish.current = wish;
    await loadLanguage(code).catch((error: unknown) =>
      console.warn('[i18n] Failed to load language:', error),
    );
    if (wish !== lastWish.current) return false;
    setCurrent(code);
    return true;
  }, []);

  const keep = useCallback(
    (code: LanguageCode) =>
      keyValueStore
        .set(LANGUAGE_STORAGE_KEY, code)
        .catch((error: unknown) => console.warn('[i18n] Failed to save language:', error)),
    [],
  );

  useEffect(() => {
    void show(first);
    if (first !== kept) void keep(first);
    const timer = setTimeout(() => setCurrent((shown) => shown ?? DEFAULT_LANGUAGE), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [first, kept, show, keep]);

  const setLanguage = useCallback(
    async (code: LanguageCode) => {
      if (!isLanguage(code)) return console.warn(`[i18n] Unsupported language: ${code}`);
      // At once: whoever closes the app while the texts are on their way has chosen all the same.
      const kept = keep(code);
      if (!(await show(code))) return;
      await kept;
      onChosen?.(code);
    },
    [show, keep, onChosen],
  );

  const value = useMemo<I18nContextValue | null>(
    () =>
      language && {
        language,
        languageInfo: SUPPORTED_LANGUAGES[language],
        setLanguage,
        t: (key, paramsOrDefault, defaultText) =>
          translate(language, key, paramsOrDefault, defaultText),
        supportedLanguages: SUPPORTED_LANGUAGES,
      },
    [language, setLanguage],
  );
  return <I18nContext value={value}>{value && children}</I18nContext>;
}

export function useI18n(): I18nContextValue {
  const value = useContext(I18nContext);
  if (!value) throw new Error('useI18n must be used within an I18nProvider');
  return value;
}

export const useTranslation = useI18n;
