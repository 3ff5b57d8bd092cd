import { hasBlocked } from '../contacts/blocks.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';

/** Whoever asks without a session; no account has this number. */
export const NOBODY = 0;

/** In a query: the person in this column and `:reader` are apart, whoever blocked whom. */
export const isApart = (person: string) =>
  `EXISTS (SELECT 1 FROM blocks WHERE (owner_id = :reader AND blocked_id = ${person})
     OR (owner_id = ${person} AND blocked_id = :reader))`;

/**
 * In a query: `:reader` may see the row of `reals`. The one rule of who reads what. Its author always
 * may; others once it is published, if it is for everybody or for the circle in which the author
 * keeps them.
 */
export const MAY_READ = `(reals.author_id = :reader OR (
  reals.is_published = 1
  AND (reals.circle = 0 OR EXISTS (SELECT 1 FROM contacts WHERE owner_id = reals.author_id
    AND contact_id = :reader AND contacts.circle = reals.circle))
  AND NOT ${isApart('reals.author_id')}))`;

const notFound = () => new Refusal({ error: 'not_found' });

/** The post, for somebody who may read it; otherwise it doesn't exist. */
export function findReadable({ store }: Services, id: number, reader: number) {
  const real = store.get<{ id: number; author_id: number; title: string }>(
    `SELECT id, author_id, title FROM reals WHERE id = :id AND ${MAY_READ}`,
    { id, reader },
  );
  if (!real) throw notFound();
  return real;
}

export const mayRead = ({ store }: Services, id: number, reader: number) =>
  !!store.get(`SELECT 1 FROM reals WHERE id = :id AND ${MAY_READ}`, { id, reader });

/**
 * The same for a press on a post. It may have stood on the screen since before its author blocked
 * the reader; the app then says so in the person's language.
 */
export function findForAction(services: Services, id: number, reader: number) {
  const author = services.store.get<{ author_id: number }>(
    'SELECT author_id FROM reals WHERE id = :id AND circle = 0 AND is_published = 1',
    { id },
  );
  if (author) refuseBlocked(services, author.author_id, reader);
  return findReadable(services, id, reader);
}

export function refuseBlocked(services: Services, person: number, reader: number) {
  if (hasBlocked(services, person, reader)) throw new Refusal({ blocked: true });
}
