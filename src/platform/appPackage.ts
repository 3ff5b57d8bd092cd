import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import blobUtil from 'react-native-blob-util';
import type { DownloadedFile } from './facilities';

/** The installed app: its version as people read it, and the number that grows with every build. */
export const installedVersion = nativeApplicationVersion ?? '';
export const installedBuild = nativeBuildVersion ?? '';

const PROGRESS_EVERY_MS = 250;

/** Downloads into the app's cache; an older file of that name goes first. */
export async function downloadToCache(
  address: string,
  name: string,
  onProgress: (written: number, total: number) => void,
): Promise<DownloadedFile> {
  const { config, fs } = blobUtil;
  const path = `${fs.dirs.CacheDir}/${name}`;
  await fs.unlink(path).catch(() => {});
  const answer = await config({ path, overwrite: true })
    .fetch('GET', address)
    .progress({ interval: PROGRESS_EVERY_MS }, (written, total) =>
      onProgress(Number(written), Number(total)),
    );
  return { path, status: answer.info().status };
}

/** Reads the file in pieces: a package is larger than the memory that an app gets. */
export const hashFile = (path: string) => blobUtil.fs.hash(path, 'sha256');

export const removeFile = (path: string) => blobUtil.fs.unlink(path);
