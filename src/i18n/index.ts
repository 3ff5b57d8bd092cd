export type { TextKey } from '../built/catalogues/keys';
export { I18nProvider, type Translate, useI18n, useTranslation } from './I18nProvider';
export {
  DEFAULT_LANGUAGE,
  LANGUAGE_STORAGE_KEY,
  type LanguageCode,
  type LanguageInfo,
  SUPPORTED_LANGUAGES,
} from './languages';
export { hasText, loadScreenTexts, textNow } from './translations';
