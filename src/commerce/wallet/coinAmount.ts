import { COIN_DECIMALS, formatUnits, toUnits } from '../../ui/format/money';

/** Coins as the wallet writes them, the same in every language: "1,284.50000000". */
export const formatVyc = (amount: number | string | null | undefined, decimals = COIN_DECIMALS) =>
  formatUnits(toUnits(amount, COIN_DECIMALS) ?? 0, COIN_DECIMALS, { most: decimals });

/** A figure that may go either way: "+72 VYC". */
export const signedVyc = (amount: number) => `${amount >= 0 ? '+' : ''}${formatVyc(amount, 0)} VYC`;
