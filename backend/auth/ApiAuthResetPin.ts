import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { hashSecret } from '../core/secrets.ts';
import { endEverySession, findAccountByEmail, pinTries } from './accounts.ts';
import { codeError } from './codes.ts';
import { email, isPin, isWeakPin } from './rules.ts';
import { forgetTries } from './tries.ts';

/** The screen reads the reason of a refusal only from an HTTP error. */
export const ApiAuthResetPin: Answers<Auth['/auth/ApiAuthResetPin.php']> = {
  POST: {
    guests: true,
    input: { email, code: z.string(), new_pin: z.string() },
    run: async ({ input, services }) => {
      if (!isPin(input.new_pin)) throw new Refusal({ error: 'invalid_pin_format' }, 400);
      // With an error status the screen would blame the network for a code that it doesn't know.
      if (isWeakPin(input.new_pin)) throw new Refusal({ error: 'pin_too_weak' });
      const account = findAccountByEmail(services, input.email);
      const error = account
        ? await codeError(services, account, 'reset_pin', input.code)
        : 'invalid_code';
      if (!account || error) throw new Refusal({ error }, 400);
      const hash = await hashSecret(input.new_pin);
      services.store.run('UPDATE users SET pin_hash = :hash WHERE id = :id', {
        id: account.id,
        hash,
      });
      forgetTries(services, pinTries(account.id));
      endEverySession(services, account.id);
    },
  },
};
