import { getDocumentAsync } from 'expo-document-picker';
import {
  getPendingResultAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import type { LocalFile, LostPick } from './facilities';
import { keyValueStore } from './keyValueStore';

const PHOTO: ImagePickerOptions = { mediaTypes: ['images'], quality: 0.8 };
const VIDEO: ImagePickerOptions = { mediaTypes: ['videos'] };

const picked = ({ assets }: ImagePickerResult): LocalFile | undefined => {
  const [asset] = assets ?? [];
  if (!asset?.uri) return undefined;
  const { uri, fileName, mimeType, type, fileSize } = asset;
  return {
    uri,
    name: fileName || uri.slice(uri.lastIndexOf('/') + 1),
    type: mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg'),
    size: fileSize,
  };
};

const PLACE_KEY = 'vaylo_picking_for';
let place = '';

/**
 * Says where pictures are picked for from now on; answers how to stop. Android may end the app while
 * the camera is in front of it: at the next start `lostPick` has the picture and this place.
 */
export function pickFor(name: string): () => void {
  place = name;
  return () => {
    if (place === name) place = '';
  };
}

async function pick(open: typeof launchCameraAsync, options: ImagePickerOptions) {
  if (!place) return picked(await open(options));
  await keyValueStore.set(PLACE_KEY, place).catch(() => {});
  try {
    return picked(await open(options));
  } finally {
    await keyValueStore.remove(PLACE_KEY).catch(() => {});
  }
}

export async function lostPick(): Promise<LostPick | undefined> {
  const name = await keyValueStore.get(PLACE_KEY);
  if (!name) return undefined;
  await keyValueStore.remove(PLACE_KEY);
  const result = await getPendingResultAsync();
  const file = result && 'assets' in result ? picked(result) : undefined;
  return file && { place: name, file };
}

/** The pickers answer nothing when the person turned back, and throw when the device fails. */
export const takePhoto = () => pick(launchCameraAsync, PHOTO);
export const choosePhoto = () => pick(launchImageLibraryAsync, PHOTO);

export const recordVideo = (maxSeconds: number) =>
  pick(launchCameraAsync, { ...VIDEO, videoMaxDuration: maxSeconds });
export const chooseVideo = () => pick(launchImageLibraryAsync, VIDEO);

/** A photo or a video from the camera, which also goes into the phone's own collection. */
export async function takeMedia(): Promise<LocalFile | undefined> {
  const file = picked(
    await launchCameraAsync({ mediaTypes: ['images', 'videos'], quality: PHOTO.quality }),
  );
  if (file) void keep(file.uri);
  return file;
}

/** Without the permission, or without room, the picture is still good for where it was taken for. */
async function keep(uri: string) {
  try {
    const { Asset, requestPermissionsAsync } = await import('expo-media-library');
    if ((await requestPermissionsAsync(true)).granted) await Asset.create(uri);
  } catch (error) {
    console.warn('Failed to keep a picture in the photo library:', error);
  }
}

/** A photo that can be cut to a story's shape; "refused" where the app may not see any photos. */
export async function chooseStoryPhoto(): Promise<LocalFile | 'refused' | undefined> {
  if (!(await requestMediaLibraryPermissionsAsync()).granted) return 'refused';
  return picked(await launchImageLibraryAsync({ ...PHOTO, allowsEditing: true, aspect: [9, 16] }));
}

/** One file, of any type unless told ("application/pdf"), copied to where the app may read it. */
export async function chooseDocument(type = '*/*'): Promise<LocalFile | undefined> {
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: true });
  const [asset] = assets ?? [];
  if (!asset) return undefined;
  const { uri, name, mimeType, size } = asset;
  return { uri, name: name || 'document', type: mimeType ?? 'application/octet-stream', size };
}
