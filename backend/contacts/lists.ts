import type {
  CircleId,
  ContactRecord,
  ContactRequest,
  FoundUser,
} from '../../src/server/contracts/contacts.ts';
import { unreadFrom } from '../chat/unread.ts';
import type { Services } from '../core/services.ts';
import { isOnline, photoUrl } from '../profile/people.ts';
import { isApartFrom } from './blocks.ts';
import { circleName } from './circles.ts';

type PersonRow = { id: number; pseudo: string; photo: string };
type FiledRow = PersonRow & { circle: CircleId };

const person = (origin: string, { id, pseudo, photo }: PersonRow) => ({
  id_utilisateur: id,
  pseudo_utilisateur: pseudo,
  profilePhoto: photo,
  profile_photo_url: photoUrl(origin, photo),
});

/** Whoever wrote last comes first, then the others by name. People the owner blocked are gone. */
export function contactsOf(
  services: Services,
  origin: string,
  ownerId: number,
  circle?: number,
): ContactRecord[] {
  const rows = services.store.all<FiledRow & { seen_at: number; is_apart: number }>(
    `SELECT users.id, pseudo, photo, seen_at, circle, ${isApartFrom(':ownerId')} AS is_apart
     FROM contacts
     JOIN users ON users.id = contacts.contact_id
     LEFT JOIN chats ON chats.owner_id = contacts.owner_id AND chats.contact_id = users.id
     WHERE contacts.owner_id = :ownerId AND (:circle = 0 OR circle = :circle)
       AND NOT EXISTS (SELECT 1 FROM blocks WHERE owner_id = :ownerId AND blocked_id = users.id)
     ORDER BY (SELECT max(message_id) FROM copies WHERE chat_id = chats.id) DESC NULLS LAST, pseudo`,
    { ownerId, circle: circle ?? 0 },
  );
  const unread = unreadFrom(services, ownerId);
  return rows.map((row) => ({
    ...person(origin, row),
    id_type_cercle: row.circle,
    type_cercle: circleName(row.circle),
    is_online: !row.is_apart && isOnline(row, services.now()),
    is_orvin: false,
    unread_count: unread.get(row.id) ?? 0,
  }));
}

/** Open requests, newest first: those that the person received, or those they sent. */
export function requestsOf(
  { store }: Services,
  origin: string,
  userId: number,
  direction: 'received' | 'sent',
): ContactRequest[] {
  const [mine, theirs] =
    direction === 'received' ? ['receiver_id', 'sender_id'] : ['sender_id', 'receiver_id'];
  return store
    .all<FiledRow>(
      `SELECT users.id, pseudo, photo, circle FROM contact_requests
       JOIN users ON users.id = ${theirs} WHERE ${mine} = :userId ORDER BY sent_at DESC`,
      { userId },
    )
    .map((row) => ({ ...person(origin, row), id_type_cercle: row.circle }));
}

const MOST_FOUND = 30;

/**
 * People whose name holds the text, or whose e-mail address is the text. An address shows only to
 * those who know it already, unless its owner made it public.
 */
export function findPeople(
  { store }: Services,
  origin: string,
  userId: number,
  text: string,
): FoundUser[] {
  return store
    .all<PersonRow & { email: string }>(
      `SELECT id, pseudo, photo,
         iif(email = :text OR profile ->> '$.visibility.email', email, '') AS email
       FROM users
       WHERE confirmed = 1 AND id <> :userId AND (instr(lower(pseudo), lower(:text)) OR email = :text)
         AND NOT ${isApartFrom(':userId')}
       ORDER BY instr(lower(pseudo), lower(:text)), pseudo LIMIT ${MOST_FOUND}`,
      { userId, text },
    )
    .map((row) => ({ ...person(origin, row), email_utilisateur: row.email }));
}
