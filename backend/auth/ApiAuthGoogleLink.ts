import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { findAccount, matchesPassword, passwordTries } from './accounts.ts';
import type { GoogleIdentity } from './googleTokens.ts';
import { PASSWORD_TRIES } from './limits.ts';
import { language } from './rules.ts';
import { askSecondStep, tooManyAttempts } from './signIn.ts';
import { endStep, lookUpStep } from './stepsInProgress.ts';
import { refusalText } from './texts.ts';
import { forgetTries, lockedFor, takeTry } from './tries.ts';

/** Links a Google account to the account here that has the same address, proven by its password. */
export const ApiAuthGoogleLink: Answers<Auth['/auth/ApiAuthGoogleLink.php']> = {
  POST: {
    guests: true,
    input: {
      link_session_token: z.string(),
      password: z.string(),
      device_id: z.string().optional(),
      preferred_lang: language.optional().catch(undefined),
    },
    run: async (call) => {
      const { input, services } = call;
      const step = lookUpStep(services, { temp_token: input.link_session_token }, 'link_google');
      const account = step && findAccount(services, step.userId);
      if (!account || !step.google) {
        // Without a message the dialog would blame the password.
        const message = refusalText('session_expired', input.preferred_lang ?? 'en');
        throw new Refusal({ error: 'session_expired', message });
      }

      const tries = passwordTries(account.email);
      const left = takeTry(services, tries, PASSWORD_TRIES);
      if (left === undefined || !(await matchesPassword(account, input.password))) {
        if (left) throw new Refusal({ error: 'invalid_credentials', remaining_attempts: left });
        throw tooManyAttempts(account, lockedFor(services, tries, PASSWORD_TRIES));
      }
      forgetTries(services, tries);
      endStep(services, step);
      const { subject, given_name, family_name } = JSON.parse(step.google) as GoogleIdentity;
      services.store.run(
        'INSERT OR REPLACE INTO google_identities (subject, user_id) VALUES (:subject, :id)',
        { subject, id: account.id },
      );
      return askSecondStep(call, account, { given_name, family_name });
    },
  },
};
