import type { CoinPack } from '../../server/contracts/payments.ts';

export type PackFilter = 'all' | 'starter' | 'pro' | 'creator';

export function getPackFilterGroup({ id_abonnement: id }: CoinPack): PackFilter {
  if (id <= 4) return 'starter';
  return id <= 8 ? 'pro' : 'creator';
}

export const filterPacks = (packs: readonly CoinPack[], filter: PackFilter) =>
  packs.filter((pack) => filter === 'all' || getPackFilterGroup(pack) === filter);

export const isPopular = ({ id_abonnement }: CoinPack) => id_abonnement === 7;

/** The first word that occurs in a pack's name gives its colour. */
const COLOURS: [word: string, colour: string][] = [
  ['bronze', '#8C7853'],
  ['silver', '#A8A9AD'],
  ['gold', '#FFD700'],
  ['platinum', '#dce1e7'],
  ['diamond', '#B9F2FF'],
  ['black', '#343a40'],
  ['infinity', '#026634'],
  ['titanium', '#b0afad'],
  ['elite', '#B8860B'],
  ['grandmaster', '#1E90FF'],
  ['master', '#7F00FF'],
  ['supreme', '#FF4500'],
  ['ultimate', '#9400D3'],
  ['legend', '#267871'],
  ['mythic', '#B22222'],
  ['divine', '#FFD700'],
];

export const getPackColor = (name: string, ownColour: string) =>
  COLOURS.find(([word]) => name.toLowerCase().includes(word))?.[1] ?? ownColour;
