import type { LocalFile } from './facilities';

/** Others may move (GIF, WebP) or have no size (SVG). */
const STILL = /^image\/(jpeg|jpg|png|heic|heif)$/;
/** Smaller files gain nothing worth the wait. */
const SMALL_ENOUGH = 400_000;

/** Whether a picture is worth being made smaller before it is sent. */
export const isWorthShrinking = ({ type, size = Number.POSITIVE_INFINITY }: LocalFile): boolean =>
  STILL.test(type) && (size >= SMALL_ENOUGH || /hei[cf]$/.test(type));

export const QUALITY = 0.82;

/** What a picture is sent as: PNG may be see-through, everything else becomes JPEG. */
export const isSentAsPng = ({ type }: LocalFile): boolean => type === 'image/png';

/** The picture as it goes out, from its new address. */
export function sentPicture(file: LocalFile, uri: string, size?: number): LocalFile {
  const [type, ending] = isSentAsPng(file) ? ['image/png', 'png'] : ['image/jpeg', 'jpg'];
  return { uri, type, name: `${file.name.replace(/\.\w+$/, '')}.${ending}`, size };
}
