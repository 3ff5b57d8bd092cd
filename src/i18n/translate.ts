import type { LanguageCode } from './languages';
import { findText } from './translations';

export type TextParams = Record<string, string | number | boolean>;

/** Fills `{{name}}` marks; marks without a value, and single braces, stay as they are. */
const interpolate = (text: string, params: TextParams) =>
  text.replace(/\{\{(\w+)\}\}/g, (mark, name) =>
    Object.hasOwn(params, name) ? String(params[name]) : mark,
  );

/** The text of a key in a language, else in English, else the default text, else the key. */
export function translate(
  language: LanguageCode,
  key: string,
  paramsOrDefault?: TextParams | string,
  lastDefault?: string,
): string {
  const isDefault = typeof paramsOrDefault === 'string';
  const defaultText = isDefault ? paramsOrDefault : lastDefault;
  const text = findText(language, key);
  if (text) return paramsOrDefault && !isDefault ? interpolate(text, paramsOrDefault) : text;
  console.warn(`[i18n] Missing translation: ${key}`);
  return defaultText ?? key;
}
