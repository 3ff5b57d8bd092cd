import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { onlyFromThisMachine, readSent } from '../core/outboxPage.ts';
import type { Services } from '../core/services.ts';
import { issueIdToken } from './googleTokens.ts';

const googleAccount = z.object({
  email: z.email(),
  given_name: z.string().default(''),
  family_name: z.string().default(''),
});

/** Stands in for Google's account picker: whoever works at this machine may be anybody there. */
export function addRoutes(server: FastifyInstance, services: Services) {
  server.register(async (pages) => {
    pages.addHook('onRequest', onlyFromThisMachine);
    pages.post('/google/id-token', (request) => {
      const account = readSent(googleAccount, request.body);
      const subject = `google ${account.email.toLowerCase()}`;
      return { id_token: issueIdToken({ subject, ...account }, services.now()) };
    });
  });
}
