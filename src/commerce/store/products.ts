import type { ProductType, StoreCatalogue } from '../../server/contracts/store.ts';
import type { StoreCategory, StoreCreatorFilter } from '../../ui/navigation/routes';

export const CATEGORIES: readonly StoreCategory[] = [
  'masks',
  'backgrounds',
  'emoji_packs',
  'streaming_themes',
  'marketplace',
];

/** Anything in the shop, whatever its record looks like. */
export type Product = {
  /** Names it among its kind. */
  key: string;
  type: ProductType | 'marketplace';
  /** Its number, or an emoji pack's name. */
  id: number | string;
  name: string;
  /** One picture, or those of a pack. */
  picture: string;
  emojis?: string[];
  /** Some of them, for a card. */
  previews?: string[];
  /** Euros; 0 and less is free. */
  price: number;
  /** As its card writes it. */
  priceText: string;
  isOwned: boolean;
  /** Who made it, or sells it. */
  creator: StoreCreatorFilter;
};

type Maker = { creator?: string; creator_id?: number; creator_type?: string };

const maker = ({ creator = '', creator_id, creator_type }: Maker): StoreCreatorFilter => ({
  name: creator,
  ...(creator_id && { id: Number(creator_id) }),
  ...(creator_type && { type: creator_type }),
});

export function productsOf(catalogue: StoreCatalogue, category: StoreCategory): Product[] {
  const product = (
    type: Product['type'],
    id: number | string,
    price: number | string,
    rest: Pick<Product, 'name' | 'picture' | 'creator'> & Partial<Product>,
  ): Product => ({
    key: `${type} ${id}`,
    type,
    id,
    price: Number(price) || 0,
    priceText: `${typeof price === 'number' ? price.toFixed(2) : price}€`,
    isOwned: false,
    ...rest,
  });

  switch (category) {
    case 'masks':
      return catalogue.masks.map((mask) =>
        product('mask', mask.id_mask, mask.prix_mask, {
          name: mask.nom_mask,
          picture: mask.url_mask,
          isOwned: catalogue.purchasedMasks.includes(mask.id_mask),
          creator: maker(mask),
        }),
      );
    case 'backgrounds':
      return catalogue.backgrounds.map((background) =>
        product('background', background.id_background, background.prix_background, {
          name: background.nom_background,
          picture: background.url_background,
          isOwned: catalogue.purchasedBackgrounds.includes(background.id_background),
          creator: maker(background),
        }),
      );
    case 'emoji_packs':
      return catalogue.emojiPacks.map((pack) =>
        product('emoji_pack', pack.pack_name, pack.price_eur, {
          name: pack.pack_label || pack.pack_name,
          picture: pack.cover_emoji_url,
          emojis: pack.items.map(({ url_emoji }) => url_emoji),
          previews: pack.preview_items.map(({ url_emoji }) => url_emoji).filter(Boolean),
          isOwned: catalogue.purchasedEmojiPacks.includes(pack.pack_name),
          creator: maker(pack),
        }),
      );
    case 'streaming_themes':
      return catalogue.themes.map((theme) =>
        product('theme', theme.id_theme, theme.price, {
          name: theme.nom_theme,
          picture: theme.background_image,
          isOwned: catalogue.purchasedThemes.includes(theme.id_theme),
          creator: maker(theme),
        }),
      );
    case 'marketplace':
      return catalogue.marketplace.map((listing) =>
        product('marketplace', listing.id_sale, listing.montant_transaction, {
          name: listing.product_name,
          picture: listing.product_image,
          creator: { name: listing.sellerNick },
        }),
      );
  }
}

const plain = (text = '') => text.trim().toLowerCase();

/** Whether somebody made a product: by their number where it is known, else by their name. */
export function isBy(filter: StoreCreatorFilter, { creator }: Product): boolean {
  if (!filter.id || filter.id <= 0)
    return !!plain(creator.name) && plain(creator.name) === plain(filter.name);
  const [kind, wanted] = [plain(creator.type), plain(filter.type)];
  return creator.id === Number(filter.id) && (!kind || !wanted || kind === wanted);
}

/** Where to show somebody's works: the first category that has one. */
export const categoryOf = (catalogue: StoreCatalogue, filter: StoreCreatorFilter) =>
  CATEGORIES.find((category) =>
    productsOf(catalogue, category).some((product) => isBy(filter, product)),
  );

/** A price in coins: "5.0000 Ʋ". A coin without a price is worth a euro. */
export const inCoins = (euros: number, coinPrice: number) =>
  `${(euros / (coinPrice || 1)).toFixed(4)} Ʋ`;

const ON_A_PAGE = 12;

export const pagesOf = (products: readonly Product[]): Product[][] =>
  Array.from({ length: Math.ceil(products.length / ON_A_PAGE) }, (_, page) =>
    products.slice(page * ON_A_PAGE, (page + 1) * ON_A_PAGE),
  );
