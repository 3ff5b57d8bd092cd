import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { findAccountByEmail, matchesPassword, passwordTries } from './accounts.ts';
import { hoursIn, PASSWORD_TRIES } from './limits.ts';
import { email } from './rules.ts';
import { askSecondStep } from './signIn.ts';
import { forgetTries, lockedFor, takeTry } from './tries.ts';

export const ApiAuthLogin: Answers<Auth['/auth/ApiAuthLogin.php']> = {
  POST: {
    guests: true,
    input: { email, password: z.string() },
    run: async (call) => {
      const { input, services } = call;
      if (!input.email || !input.password) throw new Refusal({ error: 'missing_credentials' });
      // Counted by address, known or not: the answers don't tell which addresses have an account.
      const tries = passwordTries(input.email);
      const left = takeTry(services, tries, PASSWORD_TRIES);
      const account = findAccountByEmail(services, input.email);
      const matches = left !== undefined && (await matchesPassword(account, input.password));
      if (account && matches) {
        forgetTries(services, tries);
        return askSecondStep(call, account);
      }
      if (left) throw new Refusal({ error: 'invalid_credentials', remaining_attempts: left });
      const locked = lockedFor(services, tries, PASSWORD_TRIES);
      throw new Refusal({ error: 'too_many_attempts', lockout_hours: hoursIn(locked) });
    },
  },
};
