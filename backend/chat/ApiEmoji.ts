import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { z } from 'zod';
import type { Emojis } from '../../src/server/contracts/emojis.ts';
import type { Answers } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { findPerson } from '../profile/people.ts';

type Emoji = {
  id: string;
  /** A path, not a complete address: it is written into messages, which outlive an address. */
  url: string;
  name: string;
  category: string;
  type: 'standard' | 'purchased';
  pack: string | null;
  words: Record<string, string[]>;
};

type Pack = { pack_name: string; pack_label: string };

type Category = { id: string; name: string; names: Record<string, string> };

const CATALOGUE = JSON.parse(
  readFileSync(join(import.meta.dirname, '../media/emoji/emojis.json'), 'utf8'),
) as { categories: Category[]; packs: Pack[]; emojis: Emoji[] };

/** The packs that can be bought. */
export const PACKS = CATALOGUE.packs;

export const emojisOfPack = (pack: string) =>
  CATALOGUE.emojis.filter((emoji) => emoji.pack === pack);

export const ownPacks = ({ store }: Services, userId: number) =>
  store
    .all<{ pack: string }>('SELECT pack FROM emoji_packs WHERE user_id = :userId', { userId })
    .map(({ pack }) => pack);

export const addPack = ({ store }: Services, userId: number, pack: string) =>
  store.run('INSERT OR IGNORE INTO emoji_packs (user_id, pack) VALUES (:userId, :pack)', {
    userId,
    pack,
  });

/** An emoji by the reference that a message holds; its number stays the same while this runs. */
export function findEmoji(reference: string) {
  const number = CATALOGUE.emojis.findIndex(({ url }) => reference.endsWith(url));
  const { name = 'emoji', url } = CATALOGUE.emojis[number] ?? {};
  return { number, name, file: url && join(import.meta.dirname, '../media', url) };
}

function emojisOf(services: Services, userId: number) {
  const packs = ownPacks(services, userId);
  return CATALOGUE.emojis.filter(({ pack }) => !pack || packs.includes(pack));
}

const shown = ({ id, url, name }: Emoji) => ({ id, url, name });

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

const most = (usual: number) => z.coerce.number().int().min(1).max(100).default(usual);

export const ApiEmoji: Answers<Emojis> = {
  list: {
    input: {
      category: z.string().default(''),
      type: z.enum(['standard', 'purchased']).default('standard'),
      page: z.coerce.number().int().min(1).optional(),
      limit: most(100),
    },
    run: ({ input: { category, type, page = 1, limit = 100 }, caller, services }) => ({
      emojis: emojisOf(services, caller.userId)
        .filter((emoji) => emoji.type === type && (!category || emoji.category === category))
        .slice((page - 1) * limit, page * limit)
        .map(shown),
    }),
  },

  categories: {
    input: {},
    run: ({ caller, services }) => {
      const language = findPerson(services, caller.userId)?.preferred_lang ?? 'en';
      return {
        categories: CATALOGUE.categories.map(({ id, name, names }) => ({
          id,
          name: names[language] ?? name,
        })),
      };
    },
  },

  /** Whoever searches may use any of the five languages, with or without accents. */
  search: {
    input: { q: z.string().trim().max(100), limit: most(20) },
    run: ({ input, caller, services }) => ({
      emojis: emojisOf(services, caller.userId)
        .filter(({ name, words }) =>
          [name, ...Object.values(words).flat()].some((word) =>
            plain(word).includes(plain(input.q)),
          ),
        )
        .slice(0, input.limit)
        .map(shown),
    }),
  },
};
