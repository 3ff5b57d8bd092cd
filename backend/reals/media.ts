import sharp from 'sharp';
import { endingFor } from '../core/formats.ts';
import type { Services } from '../core/services.ts';
import type { Upload } from '../core/uploads.ts';

/** In pixels. Phones take photos of ten times this size, with the place where they were taken. */
const LARGEST = { width: 1440, height: 1920 };

export type KeptPicture = { image: string; image_ratio: number };

/**
 * Keeps a picture upright, in a size that a feed can carry and without what the camera wrote into
 * it. Nothing when it isn't a picture.
 */
export async function keepPicture(
  { uploads }: Services,
  upload: Upload,
): Promise<KeptPicture | undefined> {
  if (!(await endingFor('image', upload))) return undefined;
  const path = `${upload.path}.webp`;
  try {
    const { width, height, size } = await sharp(upload.path)
      .autoOrient()
      .resize({ ...LARGEST, fit: 'inside', withoutEnlargement: true })
      .webp({ quality: 82 })
      .toFile(path);
    const image = await uploads.keep('image', { path, name: 'real.webp', size });
    return { image, image_ratio: width / height };
  } catch {
    await uploads.discard([{ ...upload, path }]);
    return undefined;
  }
}

export async function keepVideo({ uploads }: Services, upload: Upload) {
  const ending = await endingFor('video', upload);
  return ending && uploads.keep('video', { ...upload, name: `real.${ending}` });
}
