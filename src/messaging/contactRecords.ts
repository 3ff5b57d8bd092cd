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
