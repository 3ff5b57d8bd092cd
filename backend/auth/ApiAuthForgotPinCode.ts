import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { findAccountByEmail } from './accounts.ts';
import { sendCode } from './codes.ts';
import { email, language } from './rules.ts';

/** The PIN screens read the reason of a refusal only from an HTTP error. */
export const ApiAuthForgotPinCode: Answers<Auth['/auth/ApiAuthForgotPinCode.php']> = {
  POST: {
    guests: true,
    input: { email, preferred_lang: language.optional().catch(undefined) },
    run: async ({ input, services }) => {
      const account = findAccountByEmail(services, input.email);
      if (!account) throw new Refusal({ error: 'email_not_found' }, 404);
      const sent = await sendCode(services, account, 'reset_pin', {
        language: input.preferred_lang,
      });
      if (sent === undefined) throw new Refusal({ error: 'too_many_attempts' }, 429);
    },
  },
};
