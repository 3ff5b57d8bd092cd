import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import type { Answers } from '../core/script.ts';
import { isTaken } from './accounts.ts';

export const ApiCheckUniqueness: Answers<Auth['/auth/ApiCheckUniqueness.php']> = {
  POST: {
    guests: true,
    input: { pseudo: z.string().optional(), email: z.string().optional() },
    run: ({ input: { pseudo, email }, services }) => ({
      errors: {
        pseudo_utilisateur: !!pseudo && isTaken(services, 'pseudo', pseudo),
        email_utilisateur: !!email && isTaken(services, 'email', email),
      },
    }),
  },
};
