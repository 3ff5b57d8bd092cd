import type { LocalFile } from './facilities';

/** Others may move (GIF, WebP) or have no size (SVG). */
const STILL = /^image\/(jpeg|jpg|png|heic|heif)$/;
/** Smaller files gain nothing worth the wait. */
const SMALL_ENOUGH = 400_000;

/**
 * The same picture with sides of at most `longest`, upright, for sending: a phone's photo shrinks to
 * a tenth. A picture that can't be read goes out as it is.
 */
export async function makeSmaller(file: LocalFile, longest = 1920): Promise<LocalFile> {
  const isHeic = /hei[cf]$/.test(file.type);
  if (!STILL.test(file.type)) return file;
  if (!isHeic && file.size !== undefined && file.size < SMALL_ENOUGH) return file;
  try {
    const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
    const loading = ImageManipulator.manipulate(file.uri, {
      maxWidth: longest,
      maxHeight: longest,
    });
    const picture = await loading.renderAsync();
    const isPng = file.type === 'image/png';
    const { uri } = await picture.saveAsync({
      format: isPng ? SaveFormat.PNG : SaveFormat.JPEG,
      compress: 0.82,
    });
    // Both hold the whole picture in memory until then.
    picture.release();
    loading.release();
    const [type, ending] = isPng ? ['image/png', 'png'] : ['image/jpeg', 'jpg'];
    return { uri, type, name: `${file.name.replace(/\.\w+$/, '')}.${ending}` };
  } catch (error) {
    console.warn('Failed to make a picture smaller:', error);
    return file;
  }
}
