import { withAndroidProject } from './scripts/androidProject.js';

const { EXPO_PUBLIC_VAYLO_URL, EXPO_PUBLIC_VAYLO_SITE_URL, EXPO_PUBLIC_VAYLO_PUSH_URL } =
  process.env;

/**
 * The web page of contact invitations opens the app when it is installed. Android asks the site for
 * `/.well-known/assetlinks.json` first: without its word links stay in the browser.
 */
function invitationPage(site) {
  const { protocol, hostname, port } = new URL(site);
  const page = { scheme: protocol.slice(0, -1), host: hostname, pathPrefix: '/i.php' };
  return {
    action: 'VIEW',
    autoVerify: true,
    category: ['DEFAULT', 'BROWSABLE'],
    data: [port ? { ...page, port } : page],
  };
}

/** app.json with what depends on the build's settings. */
export default ({ config }) => {
  const site = EXPO_PUBLIC_VAYLO_SITE_URL || EXPO_PUBLIC_VAYLO_URL;
  const servers = [
    // As in src/platform/serverAddress.ts.
    EXPO_PUBLIC_VAYLO_URL || 'http://10.0.2.2:4000',
    EXPO_PUBLIC_VAYLO_SITE_URL || '',
    EXPO_PUBLIC_VAYLO_PUSH_URL || '',
  ];
  return {
    ...config,
    android: { ...config.android, ...(site && { intentFilters: [invitationPage(site)] }) },
    plugins: [...config.plugins, [withAndroidProject, { servers }]],
  };
};
