import type { LocalFile } from './facilities';
import { isWorthShrinking, QUALITY, sentPicture } from './sentPicture';

/**
 * The browser does it by itself. The phone's library would put 10 kB of its base into the script
 * before the sign-in form, wherever it is used.
 */
export async function makeSmaller(file: LocalFile, longest = 1920): Promise<LocalFile> {
  if (!isWorthShrinking(file)) return file;
  try {
    const picture = await createImageBitmap(await (await fetch(file.uri)).blob());
    const scale = Math.min(1, longest / Math.max(picture.width, picture.height));
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(picture.width * scale);
    canvas.height = Math.round(picture.height * scale);
    canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
    picture.close();
    const { type } = sentPicture(file, file.uri);
    const smaller = await new Promise<Blob | null>((resolve) =>
      canvas.toBlob(resolve, type, QUALITY),
    );
    return smaller ? sentPicture(file, URL.createObjectURL(smaller), smaller.size) : file;
  } catch (error) {
    console.warn('Failed to make a picture smaller:', error);
    return file;
  }
}
