import type { UserSubscription } from '../platform/userRecord.ts';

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
