import type { ExpoConfig } from 'expo/config';
import { serverAddress } from './src/platform/serverAddress.ts';

/** `app.json`, and the web page of contact invitations: on a phone it opens in the app. */
export default function appConfig({ config }: { config: ExpoConfig }): ExpoConfig {
  const site = process.env.EXPO_PUBLIC_VAYLO_SITE_URL || serverAddress;
  const { protocol, hostname, port, pathname } = new URL(`${site.replace(/\/+$/, '')}/i.php`);
  const page = {
    scheme: protocol.slice(0, -1),
    host: hostname,
    path: pathname,
    ...(port && { port }),
  };
  const category = ['BROWSABLE', 'DEFAULT'];
  const intentFilters = [{ action: 'VIEW', category, data: [page] }];
  return { ...config, android: { ...config.android, intentFilters } };
}
