import { z } from 'zod';
import { forAnyone, type Script } from '../core/script.ts';
import { isTaken } from './accounts.ts';

export const ApiCheckUniqueness: Script = {
  POST: forAnyone(
    { pseudo: z.string().optional(), email: z.string().optional() },
    ({ input: { pseudo, email }, services }) => ({
      success: true,
      errors: {
        pseudo_utilisateur: !!pseudo && isTaken(services, 'pseudo', pseudo),
        email_utilisateur: !!email && isTaken(services, 'email', email),
      },
    }),
  ),
};
