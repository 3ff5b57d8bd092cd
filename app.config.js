/**
 * app.json with what depends on the build's settings: the web page of contact invitations opens the
 * app when it is installed, so Android has to know the site's host.
 */
export default ({ config }) => {
  const site = process.env.EXPO_PUBLIC_VAYLO_SITE_URL || process.env.EXPO_PUBLIC_VAYLO_URL;
  if (!site) return config;
  const { protocol, hostname, port } = new URL(site);
  const page = { scheme: protocol.slice(0, -1), host: hostname, pathPrefix: '/i.php' };
  const intentFilters = [
    {
      action: 'VIEW',
      category: ['DEFAULT', 'BROWSABLE'],
      data: [port ? { ...page, port } : page],
    },
  ];
  return { ...config, android: { ...config.android, intentFilters } };
};
