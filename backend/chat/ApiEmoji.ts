import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { z } from 'zod';
import { forUser, type Script } from '../core/script.ts';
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

type Category = { id: string; name: string; names: Record<string, string> };

const CATALOGUE = JSON.parse(
  readFileSync(join(import.meta.dirname, '../media/emoji/emojis.json'), 'utf8'),
) as { categories: Category[]; emojis: Emoji[] };

/** The name of an emoji by the reference that a message holds. */
export const emojiName = (reference: string) =>
  CATALOGUE.emojis.find(({ url }) => reference.endsWith(url))?.name ?? 'emoji';

function emojisOf({ store }: Services, userId: number) {
  const packs = store
    .all<{ pack: string }>('SELECT pack FROM emoji_packs WHERE user_id = :userId', { userId })
    .map(({ pack }) => pack);
  return CATALOGUE.emojis.filter(({ pack }) => !pack || packs.includes(pack));
}

const shown = ({ id, url, name }: Emoji) => ({ id, url, name });

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

const most = (usual: number) => z.coerce.number().int().min(1).max(100).default(usual);

export const ApiEmoji: Script = {
  list: forUser(
    {
      category: z.string().default(''),
      type: z.enum(['standard', 'purchased']).default('standard'),
      page: z.coerce.number().int().min(1).default(1),
      limit: most(100),
    },
    ({ input, caller, services }) => ({
      success: true,
      emojis: emojisOf(services, caller.userId)
        .filter(({ type }) => type === input.type)
        .filter(({ category }) => !input.category || category === input.category)
        .slice((input.page - 1) * input.limit, input.page * input.limit)
        .map(shown),
    }),
  ),

  categories: forUser({}, ({ caller, services }) => {
    const language = findPerson(services, caller.userId)?.preferred_lang ?? 'en';
    return {
      success: true,
      categories: CATALOGUE.categories.map(({ id, name, names }) => ({
        id,
        name: names[language] ?? name,
      })),
    };
  }),

  /** Whoever searches may use any of the five languages, with or without accents. */
  search: forUser(
    { q: z.string().trim().max(100), limit: most(20) },
    ({ input, caller, services }) => ({
      success: true,
      emojis: emojisOf(services, caller.userId)
        .filter(({ name, words }) =>
          [name, ...Object.values(words).flat()].some((word) =>
            plain(word).includes(plain(input.q)),
          ),
        )
        .slice(0, input.limit)
        .map(shown),
    }),
  ),
};
