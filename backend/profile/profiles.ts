import { z } from 'zod';
import type {
  PersonalData,
  Preference,
  ProfileRecord,
  VisibleField,
} from '../../src/server/contracts/profile.ts';
import type { Services } from '../core/services.ts';
import { referralCode } from '../money/referralCode.ts';

/** What a user's row keeps as JSON. */
export type Profile = Partial<PersonalData> & {
  description?: string;
  visibility?: Partial<Record<VisibleField, boolean>>;
  newsletter?: boolean;
  preference_ring_colors?: string[];
  /** Was here before the rest. */
  is_founder?: boolean;
  /** By the category's id. */
  preferences?: Record<string, Preference>;
  /** The path of the affiliation QR image. */
  qr_code?: string;
};

const text = z.string().max(200);

/** The personal data as profile completion and the personal-data screen send it. */
export const personalFields = {
  nom_utilisateur: text,
  prenom_utilisateur: text,
  date_naissance_utilisateur: text,
  sexe_utilisateur: z.enum(['male', 'female', 'transformer', '']),
  nationalite_utilisateur: text,
  telephone_utilisateur: text,
  profession_utilisateur: text,
  num_rue_utilisateur: text,
  type_rue: text,
  rue_utilisateur: text,
  CP_utilisateur: text,
  ville_utilisateur: text,
  pays_utilisateur: text,
};

type PersonalFields = Partial<Record<keyof typeof personalFields, string>>;

/** Only what was sent; the rest must stay as it is. */
export function personalData(sent: PersonalFields): Partial<PersonalData> {
  const data: Partial<PersonalData> = {
    nom: sent.nom_utilisateur,
    prenom: sent.prenom_utilisateur,
    date_naissance: sent.date_naissance_utilisateur,
    sexe: sent.sexe_utilisateur,
    nationalite: sent.nationalite_utilisateur,
    telephone: sent.telephone_utilisateur,
    profession: sent.profession_utilisateur,
    num_rue: sent.num_rue_utilisateur,
    type_rue: sent.type_rue,
    rue: sent.rue_utilisateur,
    cp: sent.CP_utilisateur,
    ville: sent.ville_utilisateur,
    pays: sent.pays_utilisateur,
  };
  return Object.fromEntries(Object.entries(data).filter(([, value]) => value !== undefined));
}

export function readProfile({ store }: Services, id: number): Profile {
  const row = store.get<{ profile: string }>('SELECT profile FROM users WHERE id = :id', { id });
  return JSON.parse(row?.profile ?? '{}') as Profile;
}

export function changeProfile(services: Services, id: number, change: Profile) {
  const profile = JSON.stringify({ ...readProfile(services, id), ...change });
  services.store.run('UPDATE users SET profile = :profile WHERE id = :id', { id, profile });
}

export const affiliation = (origin: string, id: number, { qr_code }: Profile) => {
  const code = referralCode(id);
  return {
    code,
    url: `${origin}/?ref=${code}`,
    ...(qr_code && { qr_code_url: `${origin}${qr_code}` }),
  } satisfies ProfileRecord['affiliation'];
};
