import { PACKS } from '../chat/ApiEmoji.ts';

export type Item = {
  id: number;
  name: string;
  /** A file of media/store. */
  file: string;
  /** Euro cents; 0 is free. */
  price: number;
  /** Somebody of the demo people; nobody for those of the house. */
  creator?: string;
  /** How many may be sold in all; without it there is no end of them. */
  stock?: number;
};

export const MASKS: readonly Item[] = [
  { id: 1, name: 'Ember Fox', file: 'mask-fox', price: 690, creator: 'sofia', stock: 50 },
  { id: 2, name: 'Carnival Night', file: 'mask-venetian', price: 490, creator: 'marco' },
  { id: 3, name: 'Neon Visor', file: 'mask-visor', price: 550, creator: 'tom' },
  { id: 4, name: 'Flower Crown', file: 'mask-flowers', price: 390, creator: 'sofia' },
  { id: 5, name: 'Sunset Aviators', file: 'mask-aviator', price: 0, creator: 'diego' },
  { id: 6, name: 'Moon Walker', file: 'mask-astronaut', price: 750, creator: 'jonas', stock: 20 },
];

export const BACKGROUNDS: readonly Item[] = [
  { id: 1, name: 'Blue Hour Loft', file: 'background-loft', price: 350, creator: 'lea' },
  { id: 2, name: 'Winter Garden', file: 'background-greenhouse', price: 290, creator: 'anna' },
  { id: 3, name: 'Window Seat', file: 'background-lake', price: 320, creator: 'jonas' },
  { id: 4, name: 'Quiet Street', file: 'background-evening', price: 320, creator: 'sofia' },
  { id: 5, name: 'Moon over Triana', file: 'background-moon', price: 320, creator: 'sofia' },
  { id: 6, name: 'High Peaks', file: 'background-peaks', price: 0 },
  { id: 7, name: 'Last Sail', file: 'background-sunset', price: 250 },
  { id: 8, name: 'Northern Lights', file: 'background-aurora', price: 450, stock: 100 },
];

export const THEMES: readonly Item[] = [
  { id: 1, name: 'Arcade Sunset', file: 'theme-synth', price: 890, creator: 'tom' },
  { id: 2, name: 'Paper Sky', file: 'theme-paper', price: 650, creator: 'camille' },
  { id: 3, name: 'Coral Deep', file: 'theme-deep', price: 790, creator: 'camille', stock: 30 },
];

const PACK_PRICES: Record<string, number> = { nova: 590, ember: 490, luna: 490 };

/** Emoji packs go by their name, so they have no number. */
export const EMOJI_PACKS = PACKS.map(({ pack_name, pack_label }) => ({
  id: pack_name,
  name: pack_label,
  price: PACK_PRICES[pack_name] ?? 0,
}));
