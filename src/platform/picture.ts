import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { LocalFile } from './facilities';
import { isSentAsPng, isWorthShrinking, QUALITY, sentPicture } from './sentPicture';

/**
 * The same picture with sides of at most `longest`, upright, for sending: a phone's photo shrinks to
 * a tenth. A picture that can't be read goes out as it is.
 */
export async function makeSmaller(file: LocalFile, longest = 1920): Promise<LocalFile> {
  if (!isWorthShrinking(file)) return file;
  try {
    const loading = ImageManipulator.manipulate(file.uri, {
      maxWidth: longest,
      maxHeight: longest,
    });
    const picture = await loading.renderAsync();
    const { uri } = await picture.saveAsync({
      format: isSentAsPng(file) ? SaveFormat.PNG : SaveFormat.JPEG,
      compress: QUALITY,
    });
    // Both hold the whole picture in memory until then.
    picture.release();
    loading.release();
    return sentPicture(file, uri);
  } catch (error) {
    console.warn('Failed to make a picture smaller:', error);
    return file;
  }
}
