import { APP_VERSION } from './config';
import type { DownloadedFile } from './facilities';

export const installedVersion = APP_VERSION;
export const installedBuild = '';

/** The browser loads the newest app by itself. */
const nothingToInstall = async (): Promise<never> => {
  throw new Error('The browser installs no packages');
};

export const downloadToCache: (
  address: string,
  name: string,
  onProgress: (written: number, total: number) => void,
) => Promise<DownloadedFile> = nothingToInstall;
export const hashFile: (path: string) => Promise<string> = nothingToInstall;
export const removeFile: (path: string) => Promise<void> = nothingToInstall;
