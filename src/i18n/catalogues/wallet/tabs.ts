import type { Section } from '../section';

export const tabs = {
  vayCoin: ['Vay-Coin', 'Vay-Coin', 'Vay-Coin', 'Vay-Coin', 'Vay-Coin'],
  cashback: ['Cashback', 'Cashback', 'Cashback', 'Cashback', 'Cashback'],
} satisfies Section;
