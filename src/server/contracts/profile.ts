import type { LanguageCode } from '../../i18n/languages.ts';
import type { UserSubscription } from '../../platform/userRecord.ts';
import type { Nothing } from '../contract.ts';
import type { SentPersonalData } from './auth.ts';
import type { CoinTransaction } from './coins.ts';
import type { RealRecord } from './reals.ts';

export type PersonalData = {
  nom: string;
  prenom: string;
  /** YYYY-MM-DD */
  date_naissance: string;
  sexe: string;
  nationalite: string;
  telephone: string;
  profession: string;
  num_rue: string;
  /** A street type of the app's list, or what the person typed instead. */
  type_rue: string;
  rue: string;
  cp: string;
  ville: string;
  pays: string;
};

/** What the person may show to others. */
export type VisibleField =
  | 'email'
  | 'nom'
  | 'prenom'
  | 'date_naissance'
  | 'sexe'
  | 'nationalite'
  | 'telephone'
  | 'profession'
  | 'pays'
  | 'address';

/** The signed-in person's own profile. */
export type ProfileRecord = PersonalData & {
  id: number;
  pseudo: string;
  email: string;
  description: string;
  profile_photo_url: string;
  date_inscription: string;
  privacy_visibility: Partial<Record<VisibleField, boolean>>;
  /** The personal data once more; the profile hub shows these first. */
  privacy_data: Omit<PersonalData, 'sexe'>;
  affiliation: { url: string; code: string; qr_code_url?: string };
  subscription?: UserSubscription;
  is_founder?: boolean;
  can_store?: boolean;
  stats: { followers: number; following: number; reals: number };
  preferences?: { color: string }[];
  preference_ring_colors?: string[];
};

/** Which kinds of content somebody wants to see, and how much. */
export type Preference = { id_categorie: number; enabled: 0 | 1; note: number };

/** This script says "done" with a status of 200. */
type Done<Fields extends object = Nothing> = { status: 200 } & Fields;

export type PasswordError =
  | 'missing_fields'
  | 'invalid_current_password'
  | 'password_mismatch'
  | 'invalid_password_format'
  | 'unauthorized';

/** The fields of a profile that others may see, by the names under which they are sent. */
export type SentVisibility = Partial<
  Record<
    | 'email_utilisateur'
    | 'nom_utilisateur'
    | 'prenom_utilisateur'
    | 'date_naissance_utilisateur'
    | 'sexe_utilisateur'
    | 'nationalite_utilisateur'
    | 'telephone_utilisateur'
    | 'profession_utilisateur'
    | 'pays_utilisateur',
    boolean
  >
>;

/** The signed-in person's own profile. */
export type OwnProfile = {
  info: { send: Nothing; reply: Done<{ data: ProfileRecord }> };
  /** Changes what is sent and leaves the rest. */
  update: {
    send: Partial<SentPersonalData> & {
      description_profile?: string;
      visibility?: SentVisibility;
      preferred_lang?: LanguageCode;
    };
    reply: Done;
  };
  /** Refuses with an HTTP error and one of the codes of `PasswordError`. */
  change_password: {
    send: { current_password: string; new_password: string; confirm_password: string };
    reply: Done;
  };
  upload_photo: {
    send: Nothing;
    files: 'profilePhoto';
    reply: Done<{ profile_photo_url: string }>;
  };
  qrcode: { send: Nothing; reply: Done<{ data: { affiliation_url: string } }> };
  /** Takes a PNG as a `data:` address. */
  save_qrcode: { send: { imgData: string }; reply: Done<{ data: { qr_code_url: string } }> };
  wallet: { send: Nothing; reply: Done<{ data: { balance: number } }> };
  transactions: { send: { limit?: number }; reply: Done<{ data: CoinTransaction[] }> };
  'GET preferences': { send: Nothing; reply: Done<{ data: Preference[] }> };
  'POST preferences': {
    send: { id_categorie: number; enabled: 0 | 1; note: string | number };
    reply: Done;
  };
};

type Photo = { profile_photo_url: string; profilePhoto: string };

/** A person as others see them. What they keep to themselves is left out. */
export type UserPublicProfile = Photo & {
  id: number;
  pseudo: string;
  description: string;
  is_founder: boolean;
  is_following: boolean;
  is_contact: boolean;
  /** The circle in which the reader keeps them; empty for strangers. */
  type_cercle: string;
  stats: { followers: number; following: number };
  reals: RealRecord[];
  /** YYYY-MM-DD */
  date_inscription: string;
  preference_ring_colors: string[];
  /** Each with a score out of 10. */
  preferences: { id: number; name: string; target?: string; value: number; color: string }[];
} & Partial<
    Pick<
      PersonalData & { email: string },
      'email' | 'nom' | 'prenom' | 'sexe' | 'nationalite' | 'telephone' | 'pays' | 'profession'
    >
  >;

/** Somebody else's profile; without a session the photo alone. */
export type PublicProfile = {
  GET: {
    send: { user_id: number | string };
    reply: { data: Photo & Partial<UserPublicProfile> };
  };
};

export type Presence = {
  ping: { send: Nothing; reply: Nothing };
  offline: { send: Nothing; reply: Nothing };
};

/** A phone's registration for push messages. */
export type Devices = {
  register: {
    send: { device_id: string; platform: string; app_version: string };
    reply: { topic: string; ntfy_url?: string };
  };
  unregister: { send: { device_id: string }; reply: Nothing };
};
