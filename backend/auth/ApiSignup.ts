import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { hashSecret } from '../core/secrets.ts';
import { addReferral } from '../money/referralCode.ts';
import { changeProfile } from '../profile/profiles.ts';
import { createAccount, findAccount, isTaken } from './accounts.ts';
import { codesLockedFor } from './codes.ts';
import { isEmail, isStrongPassword, isUsername, language } from './rules.ts';
import { askEmailedCode } from './signIn.ts';

export const ApiSignup: Answers<Auth['/auth/ApiSignup.php']> = {
  POST: {
    guests: true,
    input: {
      pseudo_utilisateur: z.string(),
      email_utilisateur: z.string(),
      mdp1: z.string(),
      mdp2: z.string(),
      cgu: z.literal(true),
      newsletter: z.boolean().default(false),
      preferred_lang: language.catch('en'),
      ref: z.string().max(40).optional(),
    },
    run: async ({ input, services }) => {
      const { pseudo_utilisateur: pseudo, email_utilisateur: email, mdp1, mdp2 } = input;
      const refuseTaken = () => {
        if (isTaken(services, 'pseudo', pseudo)) throw new Refusal({ error: 'username_taken' });
        if (isTaken(services, 'email', email)) throw new Refusal({ error: 'email_taken' });
      };
      if (!isUsername(pseudo)) throw new Refusal({ error: 'username_invalid' });
      if (!isEmail(email)) throw new Refusal({ error: 'email_invalid' });
      if (!isStrongPassword(mdp1)) throw new Refusal({ error: 'password_weak' });
      if (mdp1 !== mdp2) throw new Refusal({ error: 'password_mismatch' });
      refuseTaken();
      // The form has no text for this; without a code it says that the sign-up failed.
      if (codesLockedFor(services, 'sign_in', email))
        throw new Refusal({ message: 'Too many codes were sent to this address' });
      const password_hash = await hashSecret(mdp1);
      // Somebody else may have got the name while the password was hashed.
      refuseTaken();
      const { preferred_lang, newsletter } = input;
      const id = createAccount(services, { pseudo, email, preferred_lang, password_hash });
      changeProfile(services, id, { newsletter });
      if (input.ref) addReferral(services, id, input.ref);
      const account = findAccount(services, id);
      if (!account) throw new Refusal({ error: 'server_error' });
      return askEmailedCode(services, account);
    },
  },
};
