import type { Section } from '../section';

export const general = {
  title: ['Wallet', 'Portefeuille', 'Wallet', 'Portafoglio', 'Cartera'],
} satisfies Section;
