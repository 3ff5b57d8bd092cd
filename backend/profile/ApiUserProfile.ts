import { forAnyone, id, Refusal, type Script } from '../core/script.ts';
import { findPerson, photoUrl } from './people.ts';

/** What the PIN screen shows before anybody is signed in: the photo and nothing else. */
export const ApiUserProfile: Script = {
  GET: forAnyone({ user_id: id }, ({ input, origin, services }) => {
    const person = findPerson(services, input.user_id);
    if (!person) throw new Refusal({ error: 'not_found' });
    const { photo } = person;
    const profile_photo_url = photoUrl(origin, photo);
    return { success: true, data: { profile_photo_url, profilePhoto: photo } };
  }),
};
