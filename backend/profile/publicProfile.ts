import type { UserPublicProfile } from '../../src/server/contracts/profile.ts';
import { findAccount } from '../auth/accounts.ts';
import { areApart } from '../contacts/blocks.ts';
import { circleName } from '../contacts/circles.ts';
import type { Services } from '../core/services.ts';
import { realsOf } from '../reals/feed.ts';
import { audienceOf, isFollowing } from '../reals/follows.ts';
import { findPerson, photoUrl } from './people.ts';
import type { Profile } from './profiles.ts';
import { tastesOf } from './tastes.ts';

/** Somebody's page as the reader may see it; nothing when the two are apart. */
export function publicProfile(
  services: Services,
  userId: number,
  reader: number,
  origin: string,
): UserPublicProfile | undefined {
  const account = findAccount(services, userId);
  if (!account || areApart(services, userId, reader)) return undefined;
  const profile = JSON.parse(account.profile) as Profile;
  const filed = services.store.get<{ circle: number }>(
    'SELECT circle FROM contacts WHERE owner_id = :reader AND contact_id = :userId',
    { reader, userId },
  );
  const { visibility = {} } = profile;
  const personal = { ...profile, email: account.email };
  const shown = Object.fromEntries(
    (
      ['email', 'nom', 'prenom', 'sexe', 'nationalite', 'telephone', 'pays', 'profession'] as const
    ).flatMap((field) => (visibility[field] && personal[field] ? [[field, personal[field]]] : [])),
  );
  return {
    id: userId,
    pseudo: account.pseudo,
    description: profile.description ?? '',
    profile_photo_url: photoUrl(origin, account.photo),
    profilePhoto: account.photo,
    is_founder: !!profile.is_founder,
    is_following: isFollowing(services, reader, userId),
    is_contact: !!filed,
    type_cercle: filed ? circleName(filed.circle) : '',
    stats: audienceOf(services, userId),
    reals: realsOf(services, userId, reader),
    ...shown,
    date_inscription: new Date(account.created_at).toISOString().slice(0, 10),
    preference_ring_colors: profile.preference_ring_colors ?? [],
    preferences: tastesOf(profile, findPerson(services, reader)?.preferred_lang ?? 'en'),
  };
}
