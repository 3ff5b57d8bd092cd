import { z } from 'zod';
import type { Contacts } from '../../src/server/contracts/contacts.ts';
import { unreadFrom } from '../chat/unread.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { notify } from '../notifications/notify.ts';
import { findPerson, photoUrl } from '../profile/people.ts';
import { areApart } from './blocks.ts';
import { CIRCLES, circle } from './circles.ts';
import { contactsOf, findPeople, requestsOf } from './lists.ts';
import { areContacts, connect, disconnect } from './pairs.ts';
import { endToken, findTokenOwner, issueToken, type TokenKind } from './tokens.ts';

const token = z.string().regex(/^[0-9a-f]{8,64}$/i);

const refused = (message?: string) => new Refusal(message ? { message } : {});

const hasAsked = ({ store }: Services, senderId: number, receiverId: number) =>
  !!store.get(
    'SELECT 1 FROM contact_requests WHERE sender_id = :senderId AND receiver_id = :receiverId',
    { senderId, receiverId },
  );

/** Without a message of ours the app says in the person's language that the code is of no use. */
function ownerOf(services: Services, kind: TokenKind, token: string, userId: number) {
  const owner = findPerson(services, findTokenOwner(services, kind, token) ?? 0);
  if (!owner || areApart(services, owner.id, userId)) throw refused();
  return owner;
}

/** Whose code it is, when somebody else wants to use it. */
function inviterOf(services: Services, kind: TokenKind, token: string, userId: number) {
  const owner = ownerOf(services, kind, token, userId);
  if (owner.id === userId) throw refused();
  return owner;
}

export const ApiContacts: Answers<Contacts> = {
  list: {
    input: {
      type: z.coerce
        .number()
        .pipe(z.literal([0, 1, 2, 3, 4]))
        .optional(),
    },
    run: (call) => ({
      contacts: contactsOf(call.services, call.origin, call.caller.userId, call.input.type),
    }),
  },

  types: { input: {}, run: () => ({ types: [...CIRCLES] }) },

  pending: {
    input: {},
    run: ({ services, origin, caller }) => ({
      pending: requestsOf(services, origin, caller.userId, 'received'),
    }),
  },

  sent: {
    input: {},
    run: ({ services, origin, caller }) => {
      const sent = requestsOf(services, origin, caller.userId, 'sent');
      return { sent };
    },
  },

  unread: {
    input: {},
    run: ({ services, caller }) => {
      const unread = unreadFrom(services, caller.userId);
      return {
        unread_by_contact: Object.fromEntries(unread),
        total_unread: [...unread.values()].reduce((total, count) => total + count, 0),
      };
    },
  },

  search: {
    input: { q: z.string().trim().max(254) },
    run: ({ input, services, origin, caller }) => ({
      users: input.q ? findPeople(services, origin, caller.userId, input.q) : [],
    }),
  },

  // The app tells these refusals apart by the words "already sent", "already received", "already".
  add: {
    input: { contact_id: id, circle_type: circle },
    run: ({ input, caller, services }) => {
      const { userId } = caller;
      const { contact_id, circle_type } = input;
      if (contact_id === userId) throw refused('You cannot add yourself');
      if (!findPerson(services, contact_id) || areApart(services, userId, contact_id))
        throw refused('This person cannot be added');
      if (areContacts(services, userId, contact_id))
        throw refused('This person is already in your contacts');
      if (hasAsked(services, userId, contact_id)) throw refused('Request already sent');
      if (hasAsked(services, contact_id, userId)) throw refused('Request already received');
      services.store.run(
        `INSERT INTO contact_requests (sender_id, receiver_id, circle, sent_at)
       VALUES (:userId, :contact_id, :circle_type, :now)`,
        { userId, contact_id, circle_type, now: services.now() },
      );
    },
  },

  accept: {
    input: { contact_id: id },
    run: ({ input, caller, services }) => {
      const request = services.store.get<{ circle: 1 | 2 | 3 | 4 }>(
        `SELECT circle FROM contact_requests
       WHERE sender_id = :contact_id AND receiver_id = :userId`,
        { contact_id: input.contact_id, userId: caller.userId },
      );
      if (request) {
        connect(services, input.contact_id, caller.userId, request.circle);
        notify(services, input.contact_id, { type: 'contact_accepted', actor: caller.userId });
      }
      // An invitation, or another phone, may have made them contacts since the list was loaded.
      else if (!areContacts(services, caller.userId, input.contact_id)) throw refused();
    },
  },

  reject: {
    input: { contact_id: id },
    run: ({ input, caller, services }) => {
      services.store.run(
        'DELETE FROM contact_requests WHERE sender_id = :contact_id AND receiver_id = :userId',
        { contact_id: input.contact_id, userId: caller.userId },
      );
    },
  },

  DELETE: {
    input: { id },
    run: ({ input, caller, services }) => disconnect(services, caller.userId, input.id),
  },

  invite_create: {
    input: {},
    run: ({ caller, services, origin }) => {
      const { token } = issueToken(services, 'invitation', caller.userId);
      return { data: { url: `${origin}/i.php?t=${token}` } };
    },
  },

  invite_info: {
    input: { t: token },
    run: ({ input, caller, services, origin }) => {
      const { id, pseudo, photo } = ownerOf(services, 'invitation', input.t, caller.userId);
      const photo_url = photoUrl(origin, photo);
      return { data: { self: id === caller.userId, pseudo, photo_url } };
    },
  },

  invite_redeem: {
    input: { token, circle_type: circle },
    run: ({ input, caller, services }) => {
      const { id, pseudo } = inviterOf(services, 'invitation', input.token, caller.userId);
      connect(services, caller.userId, id, input.circle_type);
      notify(services, id, { type: 'contact_accepted', actor: caller.userId });
      return { data: { pseudo } };
    },
  },

  qr_create: {
    input: {},
    run: ({ caller, services }) => {
      const { token, ends_at } = issueToken(services, 'qr', caller.userId);
      return { token, expires_at: new Date(ends_at).toISOString() };
    },
  },

  // The code stands on somebody's screen for all to see: it makes one contact and no more.
  qr_redeem: {
    input: { token, circle_type: circle },
    run: ({ input, caller, services }) => {
      const { id } = inviterOf(services, 'qr', input.token, caller.userId);
      const already_contact = areContacts(services, caller.userId, id);
      connect(services, caller.userId, id, input.circle_type);
      endToken(services, input.token);
      return { contact_id: id, already_contact };
    },
  },
};
