import type { LocalFile } from '../platform/facilities';

/** The last part of an address; a `data:` address is all content. */
const nameIn = (uri: string) =>
  uri.startsWith('data:') ? '' : uri.slice(uri.lastIndexOf('/') + 1);

const typeOf = (name: string, types: Record<string, string>, otherwise: string) =>
  types[name.slice(name.lastIndexOf('.') + 1).toLowerCase()] ?? otherwise;

const IMAGE_TYPES = { png: 'image/png', gif: 'image/gif', webp: 'image/webp' };
const PROFILE_PHOTO_TYPES = { png: 'image/png', webp: 'image/webp' };
const VIDEO_TYPES = { mov: 'video/quicktime', webm: 'video/webm', '3gp': 'video/3gpp' };

/** What is uploaded for the address of a photo, recording, video or file. */
export function imageFile(uri: string): LocalFile {
  const name = nameIn(uri) || 'image.jpg';
  return { uri, name, type: typeOf(name, IMAGE_TYPES, 'image/jpeg') };
}

export function profilePhotoFile(uri: string): LocalFile {
  const name = nameIn(uri) || `profile_${Date.now()}.jpg`;
  return { uri, name, type: typeOf(name, PROFILE_PHOTO_TYPES, 'image/jpeg') };
}

export function audioFile(uri: string): LocalFile {
  const name = nameIn(uri) || 'audio.ogg';
  return { uri, name, type: typeOf(name, { ogg: 'audio/ogg' }, 'audio/m4a') };
}

export function videoFile(uri: string, givenName?: string): LocalFile {
  const name = givenName || nameIn(uri) || 'video.mp4';
  return { uri, name, type: typeOf(name, VIDEO_TYPES, 'video/mp4') };
}

export const documentFile = (uri: string, name?: string, type?: string): LocalFile => ({
  uri,
  name: name || nameIn(uri) || 'document',
  type: type || 'application/octet-stream',
});
