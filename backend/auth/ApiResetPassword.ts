import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { hashSecret } from '../core/secrets.ts';
import { endEverySession, findAccount, passwordTries } from './accounts.ts';
import { codeError } from './codes.ts';
import { isStrongPassword } from './rules.ts';
import { findStep } from './stepsInProgress.ts';
import { forgetTries } from './tries.ts';

export const ApiResetPassword: Answers<Auth['/auth/ApiResetPassword.php']> = {
  POST: {
    guests: true,
    input: {
      temp_token: z.string(),
      user_id: id,
      code: z.string(),
      new_password: z.string(),
      confirm_password: z.string(),
    },
    run: async ({ input, services }) => {
      const { userId } = findStep(services, input, 'reset_password');
      const password = input.new_password;
      if (!isStrongPassword(password)) throw new Refusal({ error: 'password_weak' });
      if (password !== input.confirm_password) throw new Refusal({ error: 'password_mismatch' });
      const account = findAccount(services, userId);
      if (!account) throw new Refusal({ error: 'session_expired' });
      const error = await codeError(services, account, 'reset_password', input.code);
      if (error) throw new Refusal({ error });
      const hash = await hashSecret(password);
      services.store.run('UPDATE users SET password_hash = :hash WHERE id = :userId', {
        userId,
        hash,
      });
      forgetTries(services, passwordTries(account.email));
      endEverySession(services, userId);
    },
  },
};
