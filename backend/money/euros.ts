import type { Language } from '../auth/rules.ts';

/** Cents as each language writes them: "€12.99", "12,99 €". */
export const euros = (cents: number, language: Language) =>
  new Intl.NumberFormat(language === 'en' ? 'en-IE' : language, {
    style: 'currency',
    currency: 'EUR',
    useGrouping: 'always',
  } as Intl.NumberFormatOptions).format(cents / 100);
