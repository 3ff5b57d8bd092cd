import { takeLaunchLink } from './launchAddress';

export const launchLink = async (): Promise<string | null> => takeLaunchLink();

/** A page gets no links while it runs. */
export const onLink = (_callback: (link: string) => void) => () => {};

export async function openAddress(address: string): Promise<boolean> {
  if (!/^(https?:\/\/|mailto:)/i.test(address)) return false;
  window.open(address, '_blank', 'noopener,noreferrer');
  return true;
}

/** Site settings can't be opened by a page. */
export const openAppSettings = async () => {};
