import type { LanguageCode } from '../../i18n';

/** Coins are counted in hundred-millionths, money in cents. */
export const COIN_DECIMALS = 8;
export const CENT_DECIMALS = 2;

/**
 * What somebody typed as an amount, in whole smallest units: "1,5" and "1.5" are 150 cents in every
 * language. Whatever isn't wholly one decimal number is no amount, and neither is one that is finer
 * than its smallest unit: "1,284.50" could mean two things.
 */
export function parseAmount(text: string, decimals = CENT_DECIMALS): number | null {
  const [, whole = '', , fraction = ''] = /^(\d*)([.,](\d*))?$/.exec(text.trim()) ?? [];
  if (!whole && !fraction) return null;
  const fine = fraction.replace(/0+$/, '');
  if (fine.length > decimals) return null;
  const units = Number(whole + fine.padEnd(decimals, '0'));
  return Number.isSafeInteger(units) ? units : null;
}

/**
 * An amount as the back end names it ("12.50", 12.5, -0.3) in whole smallest units, for adding and
 * comparing; null when there is none.
 */
export function toUnits(
  amount: number | string | null | undefined,
  decimals = CENT_DECIMALS,
): number | null {
  if (amount === null || amount === undefined || amount === '') return null;
  // Moves the point in the text, as a product would be a little off: 1.005 * 100 is less than 100.5.
  const [digits, power = 0] = String(Number(amount)).split('e');
  const units = Math.round(Number(`${digits}e${Number(power) + decimals}`));
  return Number.isSafeInteger(units) ? units || 0 : null;
}

/** The same amount as a decimal number with a point, for a field or the back end: "12.5". */
export const toDecimal = (units: number, decimals = CENT_DECIMALS): string =>
  formatUnits(units, decimals, { least: 0, thousands: '' });

type Options = {
  /** The fewest decimals; as many as the smallest unit has when left out. */
  least?: number;
  /** The most decimals; what is finer is rounded, halves away from zero. */
  most?: number;
  /** Between the thousands; a comma when left out. */
  thousands?: string;
  point?: string;
};

/** An amount in digits, the same in every language: "1,284.50". */
export function formatUnits(
  units: number,
  decimals = CENT_DECIMALS,
  { most = decimals, least = most, thousands = ',', point = '.' }: Options = {},
): string {
  const size = Math.round(Math.abs(units) / 10 ** (decimals - most));
  const digits = String(size).padStart(most + 1, '0');
  const whole = digits.slice(0, digits.length - most).replace(/\B(?=(\d{3})+$)/g, thousands);
  let fraction = digits.slice(digits.length - most);
  while (fraction.length > least && fraction.endsWith('0')) fraction = fraction.slice(0, -1);
  return `${units < 0 && size ? '-' : ''}${whole}${fraction && point + fraction}`;
}

/** How each language writes numbers; blanks don't break, so that an amount stays on its line. */
const MARKS: Record<LanguageCode, Pick<Options, 'thousands' | 'point'>> = {
  en: { thousands: ',', point: '.' },
  fr: { thousands: '\u202f', point: ',' },
  de: { thousands: '.', point: ',' },
  it: { thousands: '.', point: ',' },
  es: { thousands: '.', point: ',' },
};

/** An amount as the language writes it: "1,284.50", in German "1.284,50". */
export const formatAmount = (
  units: number,
  language: LanguageCode,
  decimals = CENT_DECIMALS,
  options: Pick<Options, 'least' | 'most'> = {},
): string => formatUnits(units, decimals, { ...MARKS[language], ...options });

/** Cents with the euro's sign where the language puts it: "€12.99", in French "12,99 €". */
export function formatEuros(cents: number, language: LanguageCode): string {
  const amount = formatAmount(Math.abs(cents), language);
  const sign = cents < 0 ? '-' : '';
  return language === 'en' ? `${sign}€${amount}` : `${sign}${amount}\u00a0€`;
}
