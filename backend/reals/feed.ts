import type { RealRecord, RealsOrder } from '../../src/server/contracts/reals.ts';
import type { Services } from '../core/services.ts';
import { MAY_READ, NOBODY } from './access.ts';
import { IN_COLLECTION, placeInCollection } from './categories.ts';
import { readReals } from './records.ts';

const ORDERS: Record<RealsOrder, string> = {
  date_desc: 'reals.created_at DESC, reals.id DESC',
  date_asc: 'reals.created_at, reals.id',
  popular: 'reals.likes DESC, reals.created_at DESC',
};

const NOT_HIDDEN = `NOT EXISTS
  (SELECT 1 FROM hidden_reals WHERE user_id = :reader AND real_id = reals.id)`;

type Choice = { sort: RealsOrder; limit: number };

/** What the reader may see of everybody. With a circle, of the people whom they keep in it. */
export const feedFor = (
  services: Services,
  reader: number,
  { sort, limit, circle, category }: Choice & { circle: number; category: string },
) =>
  seen(
    services,
    reader,
    readReals(
      services,
      reader,
      `WHERE ${MAY_READ} AND reals.is_published = 1 AND ${NOT_HIDDEN}
         AND (:circle = 0 OR filed.circle = :circle)
         AND (:category = '' OR reals.category = :category)
       ORDER BY ${ORDERS[sort]} LIMIT :limit`,
      { limit, circle, category },
    ),
  );

export const ownReals = (
  services: Services,
  author: number,
  { sort, limit, isPublished }: Choice & { isPublished: boolean },
) =>
  readReals(
    services,
    author,
    `WHERE reals.author_id = :reader AND reals.is_published = :isPublished
     ORDER BY ${ORDERS[sort]} LIMIT :limit`,
    { limit, isPublished: Number(isPublished) },
  );

export const collectionFor = (
  services: Services,
  reader: number,
  { sort, limit, collection, partner }: Choice & { collection: string; partner: number },
) =>
  seen(
    services,
    reader,
    readReals(
      services,
      reader,
      `WHERE ${MAY_READ} AND reals.is_published = 1 AND reals.circle = 0 AND ${NOT_HIDDEN}
         AND ${IN_COLLECTION} AND (:partner = 0 OR reals.partner_id = :partner)
       ORDER BY ${ORDERS[sort]} LIMIT :limit`,
      { limit, partner, ...placeInCollection(collection) },
    ),
  );

/** One person's posts on their page, as the reader may see them. */
export const realsOf = (services: Services, author: number, reader: number) =>
  readReals(
    services,
    reader,
    `WHERE reals.author_id = :author AND ${MAY_READ} AND reals.is_published = 1 AND ${NOT_HIDDEN}
     ORDER BY ${ORDERS.date_desc}`,
    { author },
  );

/** Counts each reader once, and nobody for their own post. */
function seen({ store }: Services, reader: number, reals: RealRecord[]) {
  if (reader !== NOBODY)
    store.transaction(() => {
      for (const { id_real, author_id } of reals) {
        if (author_id === reader) continue;
        const { changes } = store.run(
          'INSERT OR IGNORE INTO real_views (real_id, user_id) VALUES (:id_real, :reader)',
          { id_real, reader },
        );
        if (changes)
          store.run('UPDATE reals SET views = views + 1 WHERE id = :id_real', { id_real });
      }
    });
  return reals;
}
