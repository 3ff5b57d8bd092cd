import type { AuthReply } from '../../src/auth/records.ts';
import { forAnyone, Refusal, type Script } from '../core/script.ts';
import { findAccountByEmail } from './accounts.ts';
import { sendCode } from './codes.ts';
import { email } from './rules.ts';
import { beginStep } from './stepsInProgress.ts';

export const ApiForgotPassword: Script = {
  POST: forAnyone({ email }, async ({ input, services }): Promise<AuthReply> => {
    const account = findAccountByEmail(services, input.email);
    if (!account) throw new Refusal({ error: 'email_not_found' });
    const code_expires_in = await sendCode(services, account, 'reset_password');
    if (code_expires_in === undefined) throw new Refusal({ error: 'too_many_attempts' });
    const temp_token = beginStep(services, account.id, 'reset_password');
    return { success: true, temp_token, user_id: account.id, code_expires_in };
  }),
};
