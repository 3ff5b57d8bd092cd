import type { Nothing } from '../contract.ts';

/** Who made a thing. A missing one hides what leads to their other works. */
type Made = { creator?: string; creator_id?: number; creator_type?: string };

/** Prices are euros; what costs 0 is free. */
export type FxMask = Made & {
  id_mask: number;
  nom_mask: string;
  url_mask: string;
  /** As it is shown: "6.90". */
  prix_mask: string;
};

export type FxBackground = Made & {
  id_background: number;
  nom_background: string;
  url_background: string;
  prix_background: string;
};

export type EmojiPackItem = { id_emoji: string; url_emoji: string };

export type EmojiPack = Made & {
  /** What names the pack everywhere. */
  pack_name: string;
  pack_label: string;
  price_eur: number;
  items_count: number;
  preview_items: EmojiPackItem[];
  cover_emoji_url: string;
  items: EmojiPackItem[];
};

export type StreamingTheme = Made & {
  id_theme: number;
  nom_theme: string;
  price: number;
  background_image: string;
};

/** Something that a user sells; it is shown here, not sold. */
export type MarketplaceListing = {
  id_sale: number;
  product_name: string;
  product_image: string;
  montant_transaction: number;
  sellerNick: string;
};

export type StoreCatalogue = {
  masks: FxMask[];
  backgrounds: FxBackground[];
  emojiPacks: EmojiPack[];
  themes: StreamingTheme[];
  marketplace: MarketplaceListing[];
  purchasedMasks: number[];
  purchasedBackgrounds: number[];
  purchasedEmojiPacks: string[];
  purchasedThemes: number[];
  /** Euros for one coin. */
  vayCoinPrice: number;
};

export type ProductType = 'mask' | 'background' | 'theme' | 'emoji_pack';

/** An emoji pack goes by its name, everything else by its number. */
export type ProductKey = { type: ProductType; id?: number; pack_name?: string };

export type ProductDetail = ProductKey & {
  name: string;
  /** Complete addresses. */
  image_url?: string;
  items?: EmojiPackItem[];
  /** Coins. */
  price_vay: number;
  price_eur: number;
  /** How many are left; 0 where there is no end of them. */
  quantity: number;
  creator?: { id: number; type: string; name: string };
  is_owned: boolean;
  can_afford: boolean;
};

export type Store = {
  list: { send: Nothing; reply: StoreCatalogue };
  detail: { send: ProductKey; reply: { detail: ProductDetail; walletBalanceVay: number } };
  /** Refused with `error_code` INSUFFICIENT_VAY_COIN when the balance doesn't cover the price. */
  purchase: { send: ProductKey; reply: Nothing };
};
