import { open } from 'node:fs/promises';
import { basename } from 'node:path';
import type { Services } from '../core/services.ts';
import type { Upload } from '../core/uploads.ts';

const LARGEST = 10 * 1024 * 1024;

const startsWith = (bytes: Buffer, text: string, at = 0) =>
  bytes.toString('latin1', at, at + text.length) === text;

/** The ending that fits the file's content. Phones send pictures under names and types at random. */
async function pictureEnding(path: string) {
  const file = await open(path);
  try {
    const { buffer } = await file.read(Buffer.alloc(12), 0, 12, 0);
    if (startsWith(buffer, '\xff\xd8\xff')) return 'jpg';
    if (startsWith(buffer, '\x89PNG')) return 'png';
    return startsWith(buffer, 'RIFF') && startsWith(buffer, 'WEBP', 8) ? 'webp' : undefined;
  } finally {
    await file.close();
  }
}

/** Keeps a profile photo and answers its file name; nothing when it isn't a usable picture. */
export async function keepPhoto({ uploads }: Services, upload: Upload) {
  const ending = upload.size <= LARGEST && (await pictureEnding(upload.path));
  if (!ending) return undefined;
  return basename(await uploads.keep('image', { ...upload, name: `photo.${ending}` }));
}
