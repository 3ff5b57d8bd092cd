import type { Texts } from '../../src/i18n/catalogues/section.ts';

export const WALLET_CLOSED: Texts = [
  'Your Vay-Coins rest until you have a Premium or Creator Pro plan.',
  "Tes Vay-Coins restent en attente jusqu'à ce que tu aies un forfait Premium ou Creator Pro.",
  'Deine Vay-Coins ruhen, bis du einen Premium- oder Creator-Pro-Tarif hast.',
  'I tuoi Vay-Coin restano fermi finché non hai un piano Premium o Creator Pro.',
  'Tus Vay-Coins quedan en espera hasta que tengas un plan Premium o Creator Pro.',
];
