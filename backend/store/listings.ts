import type { MarketplaceListing } from '../../src/server/contracts/store.ts';
import type { Services } from '../core/services.ts';

type Listing = { id: number; name: string; picture: string; price: number; seller: string };

/** What people sell to each other. It is looked at here; buying is between the two. */
export const listings = ({ store }: Services, origin: string): MarketplaceListing[] =>
  store
    .all<Listing>(
      `SELECT listings.id, name, picture, price, pseudo AS seller
       FROM listings JOIN users ON users.id = user_id ORDER BY listings.id DESC`,
    )
    .map(({ id, name, picture, price, seller }) => ({
      id_sale: id,
      product_name: name,
      product_image: `${origin}${picture}`,
      montant_transaction: price / 100,
      sellerNick: seller,
    }));
