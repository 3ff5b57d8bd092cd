import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { createAccount, findAccount, findAccountByEmail, isTaken, maskEmail } from './accounts.ts';
import { type GoogleIdentity, readIdToken } from './googleTokens.ts';
import { language } from './rules.ts';
import { askSecondStep } from './signIn.ts';
import { beginStep } from './stepsInProgress.ts';

export const ApiAuthGoogle: Answers<Auth['/auth/ApiAuthGoogle.php']> = {
  POST: {
    guests: true,
    input: {
      id_token: z.string(),
      device_id: z.string().optional(),
      preferred_lang: language.optional().catch(undefined),
    },
    run: async (call) => {
      const { input, services } = call;
      const google = readIdToken(input.id_token, services.now());
      if (!google) throw new Refusal({ error: 'invalid_google_token' }, 401);
      const { given_name, family_name } = google;

      const known = services.store.get<{ user_id: number }>(
        'SELECT user_id FROM google_identities WHERE subject = :subject',
        { subject: google.subject },
      );
      const holder = findAccountByEmail(services, google.email);
      // The same address proves nothing about who made the account here: its password does.
      if (!known && holder?.confirmed)
        throw new Refusal({
          error: 'link_required',
          email_masked: maskEmail(holder.email),
          link_session_token: beginStep(services, holder.id, 'link_google', JSON.stringify(google)),
        });

      const id = known?.user_id ?? createFor(services, google, input.preferred_lang ?? 'en');
      const account = findAccount(services, id);
      if (!account) throw new Refusal({ error: 'invalid_google_token' }, 401);
      return askSecondStep(call, account, { given_name, family_name });
    },
  },
};

function createFor(
  services: Services,
  google: GoogleIdentity,
  preferred_lang: z.output<typeof language>,
) {
  return services.store.transaction(() => {
    const pseudo = freeName(services, google.given_name);
    const account = { pseudo, email: google.email, preferred_lang, password_hash: null };
    const userId = createAccount(services, account);
    services.store.run(
      'INSERT INTO google_identities (subject, user_id) VALUES (:subject, :userId)',
      { subject: google.subject, userId },
    );
    return userId;
  });
}

/** A user name made of the first name, with a number when somebody has it already. */
function freeName(services: Services, firstName: string) {
  const plain = firstName.normalize('NFD').replace(/[^a-zA-Z0-9-]/g, '');
  const base = plain.length < 3 ? 'vaylo' : plain.slice(0, 10);
  let name = base;
  for (let number = 2; isTaken(services, 'pseudo', name); number++) name = `${base}${number}`;
  return name;
}
