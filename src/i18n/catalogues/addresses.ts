/**
 * The addresses that some texts name. They are settings of the build, like the bases of
 * `platform/config.ts`, so that a text never names another site than its button opens.
 */
export const supportAddress =
  process.env.EXPO_PUBLIC_VAYLO_SUPPORT_EMAIL || 'support@vaylo.example';

export const downloadSite = hostOf(
  process.env.EXPO_PUBLIC_VAYLO_SITE_URL ||
    process.env.EXPO_PUBLIC_VAYLO_URL ||
    'https://vaylo.example',
);

function hostOf(address: string) {
  return address.replace(/^\w+:\/\//, '').replace(/\/.*$/, '');
}
