import { basename } from 'node:path';
import { endingFor } from '../core/formats.ts';
import type { Services } from '../core/services.ts';
import type { Upload } from '../core/uploads.ts';

const LARGEST = 10 * 1024 * 1024;
const ENDINGS = ['jpg', 'png', 'webp'];

/** Keeps a profile photo and answers its file name; nothing when it isn't a usable picture. */
export async function keepPhoto({ uploads }: Services, upload: Upload) {
  const ending = upload.size <= LARGEST && (await endingFor('image', upload));
  if (!ending || !ENDINGS.includes(ending)) return undefined;
  return basename(await uploads.keep('image', { ...upload, name: `photo.${ending}` }));
}
