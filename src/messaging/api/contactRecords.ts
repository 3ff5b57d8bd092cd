/** One of the person's contacts. */
export type ContactRecord = {
  id_utilisateur: number;
  pseudo_utilisateur: string;
  /** A file name under `/profilePhoto/`. */
  profilePhoto?: string | null;
  /** The photo's address, complete or on the media server. */
  profile_photo_url?: string | null;
  /** The circle that the contact is filed in; see `CircleType`. */
  id_type_cercle?: number | null;
  type_cercle?: string | null;
  is_online: boolean;
  /** Whether this is the person's own Orvin assistant; they come first in every list. */
  is_orvin: boolean;
  /** Messages of this contact that the person has not read. */
  unread_count: number;
};

/** Somebody found by name. */
export type FoundUser = Pick<
  ContactRecord,
  'id_utilisateur' | 'pseudo_utilisateur' | 'profilePhoto' | 'profile_photo_url'
> & { email_utilisateur?: string };

/** A contact request, received or sent; the fields describe the other one. */
export type ContactRequest = Pick<
  ContactRecord,
  'id_utilisateur' | 'pseudo_utilisateur' | 'profilePhoto' | 'profile_photo_url' | 'id_type_cercle'
>;

/** 1 friends ("ami"), 2 family ("famille"), 3 work ("travail"), 4 other ("autre"). */
export type CircleType = { id_type_cercle: number; type_cercle: string };

export type UnreadCounts = {
  /** By the contact's id. */
  unread_by_contact: Record<string, number>;
  total_unread: number;
};

/** The person behind an invitation link. */
export type Invitation = {
  /** The link is the person's own. */
  self?: boolean;
  pseudo?: string;
  photo_url?: string | null;
};

/** A short-lived token that makes two people contacts at once; it is shown as a QR code. */
export type ContactQr = {
  /** 64 hexadecimal digits. */
  token: string;
  expires_at: string;
};
