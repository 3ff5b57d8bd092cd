import { getDocumentAsync } from 'expo-document-picker';
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import type { LocalFile } from './facilities';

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

/** The pickers answer nothing when the person turned back, and throw when the device fails. */
export const takePhoto = async () => picked(await launchCameraAsync(PHOTO));
export const choosePhoto = async () => picked(await launchImageLibraryAsync(PHOTO));

export const recordVideo = async (maxSeconds: number) =>
  picked(await launchCameraAsync({ ...VIDEO, videoMaxDuration: maxSeconds }));
export const chooseVideo = async () => picked(await launchImageLibraryAsync(VIDEO));

/** One file, of any type unless told ("application/pdf"), copied to where the app may read it. */
export async function chooseDocument(type = '*/*'): Promise<LocalFile | undefined> {
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: true });
  const [asset] = assets ?? [];
  if (!asset) return undefined;
  const { uri, name, mimeType, size } = asset;
  return { uri, name: name || 'document', type: mimeType ?? 'application/octet-stream', size };
}
