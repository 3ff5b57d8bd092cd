import type { Services } from '../core/services.ts';
import type { Limit } from './limits.ts';

type Row = { count: number; ends_at: number };

const find = ({ store, now }: Services, name: string) =>
  store.get<Row>('SELECT count, ends_at FROM tries WHERE name = :name AND ends_at > :now', {
    name,
    now: now(),
  });

/** For how many milliseconds nothing more may be tried; 0 when it is open. */
export function lockedFor(services: Services, name: string, limit: Limit): number {
  const row = find(services, name);
  return row && row.count >= limit.most ? row.ends_at - services.now() : 0;
}

/**
 * Takes one of the tries and answers how many are left, or undefined when there was none. It is
 * taken before the secret is compared: many requests at once would otherwise all get their answer.
 */
export function takeTry(services: Services, name: string, limit: Limit): number | undefined {
  const { store, now } = services;
  const row = find(services, name);
  const count = (row?.count ?? 0) + 1;
  if (count > limit.most) return undefined;
  // The last try starts the lock anew, so that it lasts its full time.
  const ends = row && count < limit.most ? row.ends_at : now() + limit.within;
  store.run('DELETE FROM tries WHERE ends_at <= :now', { now: now() });
  store.run('INSERT OR REPLACE INTO tries (name, count, ends_at) VALUES (:name, :count, :ends)', {
    name,
    count,
    ends,
  });
  return limit.most - count;
}

export function forgetTries({ store }: Services, name: string) {
  store.run('DELETE FROM tries WHERE name = :name', { name });
}
