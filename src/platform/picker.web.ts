import type { LocalFile } from './facilities';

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
      resolve(file && { uri: URL.createObjectURL(file), name: file.name, type: file.type });
    };
    input.click();
  });

export const takePhoto = () => pick('image/*', true);
export const choosePhoto = () => pick('image/*');

/** The browser's camera knows no longest time. */
export const recordVideo = (_maxSeconds: number) => pick('video/*', true);
export const chooseVideo = () => pick('video/*');

export async function chooseDocument(): Promise<LocalFile | undefined> {
  const file = await pick('');
  return file && { ...file, type: file.type || 'application/octet-stream' };
}
