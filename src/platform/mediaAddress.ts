import { PixelRatio } from 'react-native';
import { MEDIA_BASE } from './config';

const YOUTUBE = 'youtube.com';
const YOUTUBE_SHORT = 'youtu.be';
const REFERENCE = 'youtube:';

type Reference = string | null | undefined;

const referencedId = (reference: string) =>
  reference.slice(REFERENCE.length).split(':', 1)[0] ?? '';

/** The complete address of a photo, video or file as the back end names it. */
export function getAbsoluteMediaUrl(reference: Reference): string | null {
  if (!reference) return null;
  if (/^https?:\/\//.test(reference)) return reference;
  if (reference.startsWith(REFERENCE))
    return `https://www.${YOUTUBE}/embed/${referencedId(reference)}`;
  return `${MEDIA_BASE}${reference.startsWith('/') ? '' : '/'}${reference}`;
}

/**
 * The complete address of something another person sent, if it lies on the service's own host.
 * Loading any other one would tell a stranger's server who reads the message, and when.
 */
export function getOwnMediaUrl(reference: Reference): string | null {
  const address = getAbsoluteMediaUrl(reference);
  return address?.startsWith(`${MEDIA_BASE}/`) ? address : null;
}

const WIDTH_STEP = 160;

/**
 * Where a photo comes in a copy that is about as wide as it shows: a phone's own photos fill 48 MB
 * each once they are read. Steps keep one copy for places of nearly the same size.
 */
export function photoOfWidth(address: string, width: number): string {
  if (!address.startsWith(`${MEDIA_BASE}/`)) return address;
  const steps = Math.ceil(PixelRatio.getPixelSizeForLayoutSize(width) / WIDTH_STEP);
  return `${address}${address.includes('?') ? '&' : '?'}w=${steps * WIDTH_STEP}`;
}

export const isYouTubeUrl = (text: Reference): boolean =>
  !!text && (text.startsWith(REFERENCE) || text.includes(YOUTUBE) || text.includes(YOUTUBE_SHORT));

export function getYouTubeVideoId(text: Reference): string | null {
  if (!text) return null;
  if (text.startsWith(REFERENCE)) return referencedId(text);
  const found =
    /[?&]v=([^&]+)/.exec(text) ?? /youtu\.be\/([^?&]+)/.exec(text) ?? /embed\/([^?&]+)/.exec(text);
  return found?.[1] ?? null;
}

const DEFAULT_PHOTO = /^default\.webp$/i;

function photoAddress(reference: Reference): string | null {
  const trimmed = reference?.trim();
  if (!trimmed || DEFAULT_PHOTO.test(trimmed)) return null;
  return getAbsoluteMediaUrl(trimmed.includes('/') ? trimmed : `/profilePhoto/${trimmed}`);
}

/** A person's photo. Either reference may be complete, a path, or a file name of the photo folder. */
export const getPhotoUrl = (url: Reference, fileName?: Reference): string | null =>
  photoAddress(url) ?? photoAddress(fileName);
