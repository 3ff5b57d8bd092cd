import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { pageLanguage } from '../auth/pageLanguage.ts';
import type { Services } from '../core/services.ts';
import { linkPage } from './linkPage.ts';
import { linkRequests } from './linkRequests.ts';

/** The waiting device's side: a page that shows a code and is signed in once the phone says yes. */
export function addRoutes(server: FastifyInstance, services: Services) {
  const requests = linkRequests(services);

  server.get<{ Querystring: { platform?: unknown } }>('/link-device', async (request, reply) => {
    const platform = request.query.platform === 'orvin' ? 'orvin' : 'desktop';
    const browser = /(Firefox|Edg|Chrome|Safari)/.exec(request.headers['user-agent'] ?? '')?.[0];
    const name = platform === 'orvin' ? 'Orvin' : (browser?.replace('Edg', 'Edge') ?? 'Desktop');
    reply.type('text/html').header('cache-control', 'no-store');
    return linkPage(requests.begin(name, platform), pageLanguage(request));
  });

  server.post('/link-device/status', (request, reply) => {
    reply.header('cache-control', 'no-store');
    const { secret = '' } = z.object({ secret: z.string() }).safeParse(request.body).data ?? {};
    const found = requests.collect(secret);
    if (!found) return { state: 'gone' };
    return found.session ? { state: 'linked', ...found.session } : { state: 'waiting' };
  });
}
