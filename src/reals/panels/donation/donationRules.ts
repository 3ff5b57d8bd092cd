import { COIN_DECIMALS, formatUnits, parseAmount, toDecimal } from '../../../ui/format/money';

/** In whole smallest units of a coin, as every amount here. */
export const PRESETS = ['0.1', '0.5', '1', '5', '10'].map((plain) => ({
  plain,
  units: parseAmount(plain, COIN_DECIMALS) ?? 0,
}));

/** Below one coin with two decimals: "0.10", "5". */
export const presetLabel = (units: number) =>
  formatUnits(units, COIN_DECIMALS, { most: 2, least: units < 10 ** COIN_DECIMALS ? 2 : 0 });

/** Two decimals, never more than there is: a balance of 0.999 isn't 1.00. */
export function shownCoins(units: number): string {
  const cent = 10 ** (COIN_DECIMALS - 2);
  return formatUnits(Math.floor(units / cent) * cent, COIN_DECIMALS, { most: 2 });
}

/** As the back end takes an amount. */
export const toCoins = (units: number) => Number(toDecimal(units, COIN_DECIMALS));

/** Keeps digits and one kind of point: a comma means the same. */
export const cleanAmount = (text: string) => text.replace(/,/g, '.').replace(/[^\d.]/g, '');
