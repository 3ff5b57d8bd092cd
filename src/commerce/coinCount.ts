import { deviceLocale } from '../platform/device';

const format = new Intl.NumberFormat(deviceLocale());

/** A number of coins in the device's own manner, with at most three decimals. */
export const coinCount = (coins: number) => format.format(Number.isFinite(coins) ? coins : 0);
