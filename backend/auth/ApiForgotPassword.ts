import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { findAccountByEmail } from './accounts.ts';
import { sendCode } from './codes.ts';
import { email } from './rules.ts';
import { beginStep } from './stepsInProgress.ts';

export const ApiForgotPassword: Answers<Auth['/auth/ApiForgotPassword.php']> = {
  POST: {
    guests: true,
    input: { email },
    run: async ({ input, services }) => {
      const account = findAccountByEmail(services, input.email);
      if (!account) throw new Refusal({ error: 'email_not_found' });
      const code_expires_in = await sendCode(services, account, 'reset_password');
      if (code_expires_in === undefined) throw new Refusal({ error: 'too_many_attempts' });
      const temp_token = beginStep(services, account.id, 'reset_password');
      return { temp_token, user_id: account.id, code_expires_in };
    },
  },
};
