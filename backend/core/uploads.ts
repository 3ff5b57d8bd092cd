import { randomBytes } from 'node:crypto';
import { createWriteStream, mkdirSync } from 'node:fs';
import { rename, rm, stat } from 'node:fs/promises';
import { extname, join } from 'node:path';
import type { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { copiesOf } from './smallPictures.ts';

/** A file that came with a request; it is deleted after the request unless it was kept. */
export type Upload = { path: string; name: string; size: number };

export type MediaKind = 'image' | 'audio' | 'video' | 'file';

/** Phones write names into a form as they would into an address: "Plan%20d'%C3%A9t%C3%A9.pdf". */
function plainName(name: string) {
  try {
    return decodeURI(name);
  } catch {
    return name;
  }
}

export class Uploads {
  readonly #incoming: string;
  readonly #kept: string;

  constructor(dataDir: string) {
    this.#incoming = join(dataDir, 'incoming');
    this.#kept = join(dataDir, 'media');
    mkdirSync(this.#incoming, { recursive: true });
    mkdirSync(this.#kept, { recursive: true });
  }

  get folder() {
    return this.#kept;
  }

  async receive(name: string, content: Readable): Promise<Upload> {
    const path = join(this.#incoming, randomBytes(16).toString('hex'));
    try {
      await pipeline(content, createWriteStream(path));
      return { path, name: plainName(name), size: (await stat(path)).size };
    } catch (error) {
      await rm(path, { force: true });
      throw error;
    }
  }

  /**
   * Keeps an upload for good and answers its path on this server. The name can't be guessed:
   * pictures and players load it without a header.
   */
  async keep(kind: MediaKind, upload: Upload): Promise<string> {
    const ending = extname(upload.name)
      .toLowerCase()
      .replace(/[^.a-z0-9]/g, '')
      .slice(0, 8);
    const file = `${randomBytes(20).toString('hex')}${ending}`;
    await rename(upload.path, join(this.#kept, file));
    return `/media/serve_${kind}/${file}`;
  }

  async forget(path: string) {
    const file = /^\/media\/serve_[a-z]+\/([0-9a-f]{40}[.a-z0-9]*)$/.exec(path)?.[1];
    if (!file) return;
    for (const name of [file, ...copiesOf(file)]) await rm(join(this.#kept, name), { force: true });
  }

  async discard(uploads: Iterable<Upload | undefined>) {
    for (const upload of uploads) if (upload) await rm(upload.path, { force: true });
  }
}
