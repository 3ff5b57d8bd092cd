import type { FxBackground, FxMask, ProductType } from '../../src/server/contracts/store.ts';
import { addPack, ownPacks } from '../chat/ApiEmoji.ts';
import type { Services } from '../core/services.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { BACKGROUNDS, type Item, MASKS } from './catalogue.ts';

type Numbered = Exclude<ProductType, 'emoji_pack'>;

export const ownedItems = ({ store }: Services, userId: number, type: Numbered) =>
  store
    .all<{ item: number }>(
      'SELECT item FROM owned_items WHERE user_id = :userId AND type = :type ORDER BY item',
      { userId, type },
    )
    .map(({ item }) => item);

export const owns = (services: Services, userId: number, type: ProductType, id: number | string) =>
  type === 'emoji_pack'
    ? ownPacks(services, userId).includes(String(id))
    : ownedItems(services, userId, type).includes(Number(id));

export function own(services: Services, userId: number, type: ProductType, id: number | string) {
  if (type === 'emoji_pack') addPack(services, userId, String(id));
  else
    services.store.run(
      'INSERT OR IGNORE INTO owned_items (user_id, type, item) VALUES (:userId, :type, :id)',
      { userId, type, id: Number(id) },
    );
}

export const pictureOf = (origin: string, { file }: Item) => `${origin}/store/${file}.webp`;

export const creatorOf = (services: Services, { creator }: Item) => {
  const person = creator && findPersonByPseudo(services, creator);
  return person
    ? { creator: person.pseudo, creator_id: person.id, creator_type: 'user' }
    : { creator: '', creator_id: 0, creator_type: '' };
};

export const mask = (services: Services, origin: string, item: Item): FxMask => ({
  id_mask: item.id,
  nom_mask: item.name,
  url_mask: pictureOf(origin, item),
  prix_mask: (item.price / 100).toFixed(2),
  ...creatorOf(services, item),
});

export const background = (services: Services, origin: string, item: Item): FxBackground => ({
  id_background: item.id,
  nom_background: item.name,
  url_background: pictureOf(origin, item),
  prix_background: (item.price / 100).toFixed(2),
  ...creatorOf(services, item),
});

/** The masks and backgrounds that somebody may wear in calls and lives. */
export const effectsOf = (services: Services, origin: string, userId: number) => {
  const masks = ownedItems(services, userId, 'mask');
  const backgrounds = ownedItems(services, userId, 'background');
  return {
    masks: MASKS.filter(({ id }) => masks.includes(id)).map((item) => mask(services, origin, item)),
    backgrounds: BACKGROUNDS.filter(({ id }) => backgrounds.includes(id)).map((item) =>
      background(services, origin, item),
    ),
  };
};
