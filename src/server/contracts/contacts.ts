import type { Nothing } from '../contract.ts';

/** The four circles a contact is filed in: 1 friends, 2 family, 3 work, 4 other. */
export type CircleId = 1 | 2 | 3 | 4;

export type CircleType = { id_type_cercle: CircleId; type_cercle: string };

type PersonRecord = {
  id_utilisateur: number;
  pseudo_utilisateur: string;
  /** A file name under /profilePhoto/. */
  profilePhoto: string;
  profile_photo_url: string;
};

export type ContactRecord = PersonRecord & {
  id_type_cercle: CircleId;
  type_cercle: string;
  is_online: boolean;
  /** The person's own assistant, which stands before the other contacts. */
  is_orvin: boolean;
  /** Messages from this contact that the person has not read. */
  unread_count: number;
};

/** A request, by the other person: who sent it, or who was asked. */
export type ContactRequest = PersonRecord & { id_type_cercle: CircleId };

export type FoundUser = PersonRecord & { email_utilisateur: string };

export type UnreadCounts = { unread_by_contact: Record<string, number>; total_unread: number };

export type InviteInfo = { self: boolean; pseudo: string; photo_url: string };

/** 64 hexadecimal digits that make two people contacts at once, until `expires_at`. */
export type ContactQrToken = { token: string; expires_at: string };

type Wanted = { contact_id: number };

export type Contacts = {
  /** All circles without a type, or with 0. */
  list: { send: { type?: CircleId | 0 }; reply: { contacts: ContactRecord[] } };
  types: { send: Nothing; reply: { types: CircleType[] } };
  /** Requests that wait for the person's answer. */
  pending: { send: Nothing; reply: { pending: ContactRequest[] } };
  /** Requests that wait for somebody else's answer. */
  sent: { send: Nothing; reply: { sent: ContactRequest[] } };
  unread: { send: Nothing; reply: UnreadCounts };
  search: { send: { q: string }; reply: { users: FoundUser[] } };
  add: { send: Wanted & { circle_type: CircleId }; reply: Nothing };
  accept: { send: Wanted; reply: Nothing };
  reject: { send: Wanted; reply: Nothing };
  DELETE: { send: { id: number }; reply: Nothing };
  /** A link that makes whoever opens it a contact. */
  invite_create: { send: Nothing; reply: { data: { url: string } } };
  invite_info: { send: { t: string }; reply: { data: InviteInfo } };
  invite_redeem: {
    send: { token: string; circle_type: CircleId };
    reply: { data: { pseudo: string } };
  };
  qr_create: { send: Nothing; reply: ContactQrToken };
  qr_redeem: {
    send: { token: string; circle_type: CircleId };
    reply: { contact_id: number; already_contact: boolean };
  };
};
