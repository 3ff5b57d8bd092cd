import type { LocalFile, LostPick } from './facilities';

/** Opens the browser's own picker. `capture` starts the camera on a phone; others offer files. */
const pick = (accept: string, capture = false): Promise<LocalFile | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    if (capture) input.setAttribute('capture', 'environment');
    input.oncancel = () => resolve(undefined);
    input.onchange = () => {
      const file = input.files?.[0];
      if (!file) return resolve(undefined);
      const { name, type, size } = file;
      resolve({ uri: URL.createObjectURL(file), name, type, size });
    };
    input.click();
  });

/** A page stays open behind the browser's picker. */
export const pickFor = (_name: string) => () => {};
export const lostPick = async (): Promise<LostPick | undefined> => undefined;

export const takePhoto = () => pick('image/*', true);
export const choosePhoto = () => pick('image/*');

/** The browser's camera knows no longest time. */
export const recordVideo = (_maxSeconds: number) => pick('video/*', true);
export const chooseVideo = () => pick('video/*');

export const takeMedia = () => pick('image/*,video/*', true);

/** Browsers ask for no permission, and cut nothing. */
export const chooseStoryPhoto = (): Promise<LocalFile | 'refused' | undefined> => choosePhoto();

export async function chooseDocument(type = ''): Promise<LocalFile | undefined> {
  const file = await pick(type);
  return file && { ...file, type: file.type || 'application/octet-stream' };
}
