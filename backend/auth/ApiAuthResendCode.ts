import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { findAccount } from './accounts.ts';
import { cooldown, sendCode } from './codes.ts';
import { findStep } from './stepsInProgress.ts';

export const ApiAuthResendCode: Answers<Auth['/auth/ApiAuthResendCode.php']> = {
  POST: {
    guests: true,
    input: { temp_token: z.string(), user_id: id },
    run: async ({ input, services }) => {
      const { userId } = findStep(services, input, 'email_code');
      const account = findAccount(services, userId);
      if (!account) throw new Refusal({ error: 'session_expired' });
      const wait_seconds = cooldown(services, account, 'sign_in');
      const code_expires_in = wait_seconds
        ? undefined
        : await sendCode(services, account, 'sign_in', { again: true });
      // The screen takes the seconds only from a success status; an error status looks like a fault.
      if (code_expires_in === undefined)
        throw new Refusal({ error: 'cooldown_active', wait_seconds });
      return { code_expires_in };
    },
  },
};
