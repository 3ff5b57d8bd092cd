import { existsSync } from 'node:fs';
import { join } from 'node:path';
import multipart from '@fastify/multipart';
import serveFiles from '@fastify/static';
import websocket from '@fastify/websocket';
import { fastify } from 'fastify';
import { AREAS, SCRIPTS } from './areas.ts';
import { addMedia } from './core/media.ts';
import { addDeveloperPages } from './core/outboxPage.ts';
import { answer } from './core/requests.ts';
import { makeReady } from './core/script.ts';
import { createServices } from './core/services.ts';

const MEGABYTE = 1024 * 1024;

export type ServerOptions = {
  /** Where records and uploaded media are kept. */
  dataDir: string;
  /** The built browser app; without it only the interface is served. */
  appDir?: string;
};

export async function createServer({ dataDir, appDir }: ServerOptions) {
  const services = createServices(dataDir, () => server.listeningOrigin);
  const server = fastify({ bodyLimit: MEGABYTE, forceCloseConnections: true });
  server.addHook('onClose', () => services.store.close());

  // Phones and the development build of the app call from other origins. Requests carry their
  // token in a header and never a cookie, so any origin may ask.
  server.addHook('onRequest', async (request, reply) => {
    reply.header('access-control-allow-origin', '*');
    reply.header('x-content-type-options', 'nosniff');
    if (request.method !== 'OPTIONS') return;
    reply.header('access-control-allow-headers', 'authorization, content-type, idempotency-key');
    reply.header('access-control-allow-methods', 'GET, POST, DELETE');
    reply.header('access-control-max-age', '86400');
    return reply.code(204).send();
  });
  server.setErrorHandler((error: Error & { statusCode?: number }, request, reply) => {
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(`${request.method} ${request.routeOptions.url}`, error);
    const known = status === 413 ? 'too_large' : status >= 500 ? 'server_error' : undefined;
    // The app has words of its own, in the person's language, for what people can run into.
    const refusal = known ? { error: known } : { error: 'invalid_request', message: error.message };
    return reply.code(status).send({ success: false, ...refusal });
  });

  await server.register(multipart, { limits: { fileSize: 200 * MEGABYTE, files: 9, fields: 60 } });
  await server.register(websocket, { options: { maxPayload: MEGABYTE / 4 } });
  server.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, body, done) => done(null, Object.fromEntries(new URLSearchParams(String(body)))),
  );

  for (const { tables } of AREAS) if (tables) services.store.prepareTables(tables);
  for (const [address, operations] of Object.entries(SCRIPTS)) {
    const script = makeReady(operations);
    server.route({
      method: ['GET', 'POST', 'DELETE'],
      url: address.startsWith('/script_php/') ? address : `/api${address}`,
      handler: (request, reply) => answer(script, services, request, reply),
    });
  }
  for (const { addRoutes } of AREAS) await addRoutes?.(server, services);
  // All of it or nothing: whoever stops the first start halfway gets their demo accounts next time.
  if (!services.store.get('SELECT 1 FROM users'))
    await services.store.fill(async () => {
      for (const { addDemo } of AREAS) await addDemo?.(services);
    });

  await addMedia(server, services);
  await server.register(serveFiles, {
    root: join(import.meta.dirname, 'media'),
    prefix: '/',
    wildcard: false,
    decorateReply: false,
    maxAge: '1h',
  });
  addDeveloperPages(server, services);
  if (appDir && existsSync(join(appDir, 'index.html'))) {
    await server.register(async (app) => {
      await app.register(serveFiles, {
        root: appDir,
        prefix: '/',
        wildcard: false,
        preCompressed: true,
        decorateReply: false,
        setHeaders: (reply, path) => {
          // Every file but the page itself carries its content's hash in its name.
          if (!path.includes('index.html'))
            reply.header('cache-control', 'public, max-age=31536000, immutable');
        },
      });
      app.get('/i.php', (_request, reply) => reply.sendFile('index.html', appDir));
    });
  }
  server.setNotFoundHandler((_request, reply) =>
    reply.code(404).send({ success: false, error: 'not_found', message: 'Not found' }),
  );
  return { server, services };
}
