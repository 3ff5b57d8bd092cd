import type { PublicProfile } from '../../src/server/contracts/profile.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { findPerson, photoUrl } from './people.ts';

/** What the PIN screen shows before anybody is signed in: the photo and nothing else. */
export const ApiUserProfile: Answers<PublicProfile> = {
  GET: {
    guests: true,
    input: { user_id: id },
    run: ({ input, origin, services }) => {
      const person = findPerson(services, Number(input.user_id));
      if (!person) throw new Refusal({ error: 'not_found' });
      const { photo } = person;
      const profile_photo_url = photoUrl(origin, photo);
      return { data: { profile_photo_url, profilePhoto: photo } };
    },
  },
};
