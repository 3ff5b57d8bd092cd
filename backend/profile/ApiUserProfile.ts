import type { PublicProfile } from '../../src/server/contracts/profile.ts';
import { inLanguage } from '../auth/texts.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { findPerson, photoUrl } from './people.ts';
import { publicProfile } from './publicProfile.ts';
import { NOBODY_HERE } from './texts.ts';

export const ApiUserProfile: Answers<PublicProfile> = {
  GET: {
    guests: true,
    input: { user_id: id },
    run: ({ input, caller, origin, services }) => {
      const userId = Number(input.user_id);
      if (caller) {
        const data = publicProfile(services, userId, caller.userId, origin);
        const language = findPerson(services, caller.userId)?.preferred_lang ?? 'en';
        if (!data) throw new Refusal({ error: inLanguage(NOBODY_HERE, language) });
        return { data };
      }
      // Before anybody is signed in the PIN screen shows the photo; it gets nothing else.
      const person = findPerson(services, userId);
      if (!person) throw new Refusal({ error: 'not_found' });
      const { photo } = person;
      return { data: { profile_photo_url: photoUrl(origin, photo), profilePhoto: photo } };
    },
  },
};
