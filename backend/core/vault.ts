import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const IV = 12;
const TAG = 16;

/**
 * Seals what people entrust and read again later, such as their keys of other services. The key is
 * the setting VAYLO_SECRET (64 hexadecimal digits), or one that is made for the data folder and
 * stands beside the records, not in them.
 */
export class Vault {
  readonly #dataDir: string;
  #key?: Buffer;

  constructor(dataDir: string) {
    this.#dataDir = dataDir;
  }

  seal(text: string): string {
    const iv = randomBytes(IV);
    const cipher = createCipheriv('aes-256-gcm', this.#readKey(), iv);
    const sealed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
    return Buffer.concat([iv, cipher.getAuthTag(), sealed]).toString('base64');
  }

  open(sealed: string): string {
    const bytes = Buffer.from(sealed, 'base64');
    const decipher = createDecipheriv('aes-256-gcm', this.#readKey(), bytes.subarray(0, IV));
    decipher.setAuthTag(bytes.subarray(IV, IV + TAG));
    return Buffer.concat([decipher.update(bytes.subarray(IV + TAG)), decipher.final()]).toString();
  }

  #readKey(): Buffer {
    if (this.#key) return this.#key;
    const setting = process.env.VAYLO_SECRET;
    const file = join(this.#dataDir, 'secret.key');
    if (!setting && !existsSync(file)) {
      mkdirSync(this.#dataDir, { recursive: true });
      writeFileSync(file, randomBytes(32).toString('hex'), { mode: 0o600 });
    }
    this.#key = Buffer.from((setting || readFileSync(file, 'utf8')).trim(), 'hex');
    return this.#key;
  }
}
