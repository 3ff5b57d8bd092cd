import { z } from 'zod';
import type { Texts } from '../../src/i18n/catalogues/section.ts';
import type {
  EmojiPackItem,
  ProductDetail,
  ProductKey,
  Store,
} from '../../src/server/contracts/store.ts';
import { inLanguage } from '../auth/texts.ts';
import { emojisOfPack, ownPacks } from '../chat/ApiEmoji.ts';
import { type Answers, type Call, id, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import type { Session } from '../core/sessions.ts';
import { balanceOf, coinsOf, toUnits, transfer } from '../money/ledger.ts';
import { languageOf } from '../profile/people.ts';
import { BACKGROUNDS, EMOJI_PACKS, type Item, MASKS, THEMES } from './catalogue.ts';
import { listings } from './listings.ts';
import { background, creatorOf, mask, own, ownedItems, owns, pictureOf } from './owned.ts';
import { NOT_FOR_SALE, SOLD_OUT } from './texts.ts';

const ITEMS = { mask: MASKS, background: BACKGROUNDS, theme: THEMES };

const input = {
  type: z.enum(['mask', 'background', 'theme', 'emoji_pack']),
  id: id.optional(),
  pack_name: z.string().max(40).optional(),
};

const PREVIEWS = 5;

type AboutProduct = Call<ProductKey, Session>;

const refuse = (call: AboutProduct, text: Texts) =>
  new Refusal({ message: inLanguage(text, languageOf(call)) });

const emojisOf = (origin: string, pack: string): EmojiPackItem[] =>
  emojisOfPack(pack).map((emoji) => ({ id_emoji: emoji.id, url_emoji: `${origin}${emoji.url}` }));

function find(call: AboutProduct) {
  const { type, id, pack_name } = call.input;
  const item =
    type === 'emoji_pack'
      ? EMOJI_PACKS.find((pack) => pack.id === pack_name)
      : ITEMS[type].find((one) => one.id === id);
  if (!item) throw refuse(call, NOT_FOR_SALE);
  return item as Omit<Item, 'id' | 'file'> & { id: number | string; file?: string };
}

/** How many are left of what there is only a number of; undefined where there is no end. */
function left({ store }: Services, type: string, item: ReturnType<typeof find>) {
  if (!item.stock) return undefined;
  const sold = store.count('owned_items WHERE type = :type AND item = :id', { type, id: item.id });
  return Math.max(0, item.stock - sold);
}

function detail(call: AboutProduct): ProductDetail {
  const { input, caller, services, origin } = call;
  const { type } = input;
  const item = find(call);
  const numbered = item.file ? (item as Item) : undefined;
  const made = numbered && creatorOf(services, numbered);
  return {
    type,
    name: item.name,
    ...(numbered
      ? { id: numbered.id, image_url: pictureOf(origin, numbered) }
      : { pack_name: String(item.id), items: emojisOf(origin, String(item.id)) }),
    price_vay: item.price / 100,
    price_eur: item.price / 100,
    quantity: left(services, type, item) ?? 0,
    ...(made?.creator && {
      creator: { id: made.creator_id, type: made.creator_type, name: made.creator },
    }),
    is_owned: owns(services, caller.userId, type, item.id),
    can_afford: !item.price || balanceOf(services, caller.userId) >= toUnits(item.price / 100),
  };
}

export const ApiStore: Answers<Store> = {
  list: {
    input: {},
    run: ({ caller: { userId }, services, origin }) => ({
      masks: MASKS.map((item) => mask(services, origin, item)),
      backgrounds: BACKGROUNDS.map((item) => background(services, origin, item)),
      emojiPacks: EMOJI_PACKS.map(({ id, name, price }) => {
        const items = emojisOf(origin, id);
        return {
          pack_name: id,
          pack_label: name,
          price_eur: price / 100,
          items_count: items.length,
          preview_items: items.slice(0, PREVIEWS),
          cover_emoji_url: items[0]?.url_emoji ?? '',
          items,
        };
      }),
      themes: THEMES.map((item) => ({
        id_theme: item.id,
        nom_theme: item.name,
        price: item.price / 100,
        background_image: pictureOf(origin, item),
        ...creatorOf(services, item),
      })),
      marketplace: listings(services, origin),
      purchasedMasks: ownedItems(services, userId, 'mask'),
      purchasedBackgrounds: ownedItems(services, userId, 'background'),
      purchasedEmojiPacks: ownPacks(services, userId),
      purchasedThemes: ownedItems(services, userId, 'theme'),
      vayCoinPrice: 1,
    }),
  },

  detail: {
    input,
    run: (call) => ({
      detail: detail(call),
      walletBalanceVay: coinsOf(call.services, call.caller.userId),
    }),
  },

  purchase: {
    input,
    run: (call) => {
      const { input, caller, services } = call;
      const { userId } = caller;
      const { type } = input;
      const item = find(call);
      services.store.transaction(() => {
        // Somebody whose answer got lost asks again: the thing is theirs, and paid once.
        if (owns(services, userId, type, item.id)) return;
        if (left(services, type, item) === 0) throw refuse(call, SOLD_OUT);
        if (item.price) {
          const amount = toUnits(item.price / 100);
          if (balanceOf(services, userId) < amount)
            throw new Refusal({
              error_code: 'INSUFFICIENT_VAY_COIN',
              message: 'Insufficient balance',
            });
          const reference = `${type} ${item.id}`;
          transfer(services, {
            from: userId,
            to: 'store',
            amount,
            kind: 'store',
            reference,
            about: item.name,
          });
        }
        own(services, userId, type, item.id);
      });
    },
  },
};
