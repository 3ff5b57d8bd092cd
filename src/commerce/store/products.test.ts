import type { StoreCatalogue } from '../../server/contracts/store.ts';
import { categoryOf, inCoins, isBy, pagesOf, productsOf } from './products';

const mask = (id: number, creator: object = {}) => ({
  id_mask: id,
  nom_mask: `Mask ${id}`,
  url_mask: '',
  prix_mask: '2.5',
  ...creator,
});

const catalogue: StoreCatalogue = {
  masks: [mask(1, { creator: 'Sofia', creator_id: 5, creator_type: 'user' }), mask(2)],
  backgrounds: [],
  emojiPacks: [],
  themes: [],
  marketplace: [
    {
      id_sale: 1,
      product_name: 'Raincoat',
      product_image: '',
      montant_transaction: 35,
      sellerNick: 'tom',
    },
  ],
  purchasedMasks: [2],
  purchasedBackgrounds: [],
  purchasedEmojiPacks: [],
  purchasedThemes: [],
  vayCoinPrice: 1,
};

test('products show their price as it came, and whether they are owned', () => {
  const [first, second] = productsOf(catalogue, 'masks');
  expect(first).toMatchObject({ priceText: '2.5€', price: 2.5, isOwned: false });
  expect(second?.isOwned).toBe(true);
  expect(productsOf(catalogue, 'marketplace')[0]?.priceText).toBe('35.00€');
  expect([inCoins(2.5, 0.5), inCoins(2.5, 0)]).toEqual(['5.0000 Ʋ', '2.5000 Ʋ']);
});

test.each([
  [{ id: 5, type: ' USER ', name: 'x' }, true],
  [{ id: 5, name: 'x' }, true],
  [{ id: 5, type: 'studio', name: 'Sofia' }, false],
  [{ id: 6, type: 'user', name: 'Sofia' }, false],
  [{ id: 0, name: ' sofia ' }, true],
  [{ name: '' }, false],
])('the works of %j include that of Sofia, number 5: %s', (filter, isIncluded) => {
  expect(productsOf(catalogue, 'masks').some((product) => isBy(filter, product))).toBe(isIncluded);
});

test('a seller is found in the marketplace; thirteen products make two pages', () => {
  expect(categoryOf(catalogue, { name: 'Tom' })).toBe('marketplace');
  const masks = Array.from({ length: 13 }, (_, id) => mask(id));
  const pages = pagesOf(productsOf({ ...catalogue, masks }, 'masks'));
  expect(pages.map(({ length }) => length)).toEqual([12, 1]);
});
