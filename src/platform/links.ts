import { Linking } from 'react-native';

/** The link that opened the app, if one did. */
export const launchLink = async (): Promise<string | null> =>
  (await Linking.getInitialURL()) ?? null;

/** Calls back for every link that arrives while the app runs; answers how to stop. */
export function onLink(callback: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => callback(url));
  return () => subscription.remove();
}

/**
 * Opens an address outside the app. Addresses come from other people's messages too, so only web
 * pages and mail get through; answers whether it was opened.
 */
export async function openAddress(address: string): Promise<boolean> {
  if (!/^(https?:\/\/|mailto:)/i.test(address)) return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
}

export const openAppSettings = (): Promise<void> => Linking.openSettings();
