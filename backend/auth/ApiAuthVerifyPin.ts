import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { matchesSecret } from '../core/secrets.ts';
import { findAccount, pinTries } from './accounts.ts';
import { minutesIn, PIN_TRIES } from './limits.ts';
import { startSession } from './signIn.ts';
import { endStep, findStep } from './stepsInProgress.ts';
import { forgetTries, lockedFor, takeTry } from './tries.ts';

export const ApiAuthVerifyPin: Answers<Auth['/auth/ApiAuthVerifyPin.php']> = {
  POST: {
    guests: true,
    input: { temp_token: z.string(), user_id: id, pin: z.string() },
    run: async (call) => {
      const { input, services } = call;
      const step = findStep(services, input, 'pin');
      const hash = findAccount(services, step.userId)?.pin_hash;
      if (!hash) throw new Refusal({ error: 'session_expired' });

      const tries = pinTries(step.userId);
      const left = takeTry(services, tries, PIN_TRIES);
      if (left !== undefined && (await matchesSecret(input.pin, hash))) {
        forgetTries(services, tries);
        endStep(services, step);
        return startSession(call, step.userId);
      }
      if (left) throw new Refusal({ error: 'invalid_pin', remaining_attempts: left });
      const lockout_minutes = minutesIn(lockedFor(services, tries, PIN_TRIES));
      // The screen keeps showing the tries of the answer before unless this one says 0.
      throw new Refusal({ error: 'pin_locked', remaining_attempts: 0, lockout_minutes });
    },
  },
};
