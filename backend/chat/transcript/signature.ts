import { createHash, createHmac, randomBytes } from 'node:crypto';
import type { Services } from '../../core/services.ts';

/** Every data folder has a key of its own; without it nobody can sign an altered conversation. */
function signingKey({ store }: Services): string {
  const row = store.get<{ key: string }>('SELECT key FROM export_key');
  if (row) return row.key;
  const key = randomBytes(32).toString('hex');
  store.run('INSERT INTO export_key (key) VALUES (:key)', { key });
  return key;
}

/** Signs what a document says so far: who wrote what, and when. */
export function startSignature(services: Services) {
  const key = signingKey(services);
  const said = createHash('sha256');
  return {
    add: (...parts: string[]) => void said.update(`${JSON.stringify(parts)}\n`),
    soFar: () => createHmac('sha256', key).update(said.copy().digest()).digest('hex'),
  };
}
