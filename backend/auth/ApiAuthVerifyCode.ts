import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { findAccount } from './accounts.ts';
import { codeError } from './codes.ts';
import { startSession } from './signIn.ts';
import { beginStep, endStep, findStep } from './stepsInProgress.ts';

export const ApiAuthVerifyCode: Answers<Auth['/auth/ApiAuthVerifyCode.php']> = {
  POST: {
    guests: true,
    input: { temp_token: z.string(), user_id: id, code: z.string() },
    run: async (call) => {
      const { input, services } = call;
      const step = findStep(services, input, 'email_code');
      const account = findAccount(services, step.userId);
      if (!account) throw new Refusal({ error: 'session_expired' });
      const error = await codeError(services, account, 'sign_in', input.code);
      if (error) throw new Refusal({ error });
      endStep(services, step);
      services.store.run('UPDATE users SET confirmed = 1 WHERE id = :id', { id: step.userId });
      if (account.pin_hash || account.second_step === 'email_code')
        return startSession(call, step.userId);
      return {
        next_step: 'create_pin',
        temp_token: beginStep(services, account.id, 'create_pin'),
        user_id: account.id,
        username: account.pseudo,
      };
    },
  },
};
