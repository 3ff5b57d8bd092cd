import type { FastifyInstance } from 'fastify';

/**
 * Lets Android open invitation links in the app instead of the browser: it asks here whether the
 * app that claims them is the right one. `ANDROID_FINGERPRINTS` names the certificates that the app
 * is signed with, by their SHA-256 fingerprints ("AB:CD:…") with commas between them.
 */
export function addRoutes(server: FastifyInstance) {
  server.get('/.well-known/assetlinks.json', () => {
    const sha256_cert_fingerprints = (process.env.ANDROID_FINGERPRINTS ?? '')
      .split(',')
      .map((fingerprint) => fingerprint.trim())
      .filter(Boolean);
    if (sha256_cert_fingerprints.length === 0) return [];
    return [
      {
        relation: ['delegate_permission/common.handle_all_urls'],
        target: {
          namespace: 'android_app',
          package_name: 'app.vaylo',
          sha256_cert_fingerprints,
        },
      },
    ];
  });
}
