import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import type { FastifyInstance } from 'fastify';

const MEGABYTE = 1024 * 1024;
const PACKAGE = '/download/app_android/vaylo.apk';

const { expo } = JSON.parse(readFileSync(join(import.meta.dirname, '../../app.json'), 'utf8'));

/**
 * Stands in for the download site: a manifest, and a package that is no real app but can be
 * downloaded and checked. Settings: VAYLO_LATEST_CODE offers a newer build, VAYLO_MINIMUM_CODE
 * forces it on older ones.
 */
export function addUpdate(server: FastifyInstance) {
  const latestCode = Number(process.env.VAYLO_LATEST_CODE) || expo.android.versionCode;
  const minSupportedCode = Number(process.env.VAYLO_MINIMUM_CODE) || undefined;
  const parts = Array.from({ length: 12 }, (_, part) => Buffer.alloc(MEGABYTE, part + 1));
  const hash = createHash('sha256');
  for (const part of parts) hash.update(part);
  const sha256 = hash.digest('hex');

  for (const address of ['/download/app_android/version.json', '/version.json'])
    server.get(address, ({ protocol, host }, reply) => {
      reply.header('cache-control', 'no-store');
      return {
        latestCode,
        minSupportedCode,
        latest: latestCode === expo.android.versionCode ? expo.version : `0.0.${latestCode}`,
        url: `${protocol}://${host}${PACKAGE}`,
        sha256,
        changelog: `${protocol}://${host}/download/`,
      };
    });
  server.get(PACKAGE, (_request, reply) =>
    reply
      .type('application/vnd.android.package-archive')
      .header('content-length', parts.length * MEGABYTE)
      .send(Readable.from(parts)),
  );
}
