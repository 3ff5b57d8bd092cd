import type { GoogleProfile } from '../../platform/userRecord';
import { formatBirthDate, toDbDate } from '../../ui/format/birthDate';
import { OTHER } from './choices';

const EMPTY = {
  nom: '',
  prenom: '',
  dateNaissance: '',
  nationalite: '',
  sexe: '',
  telephone: '',
  numRue: '',
  typeRue: '',
  autreTypeRue: '',
  rue: '',
  cp: '',
  ville: '',
  pays: '',
  autrePays: '',
  profession: '',
  autreProfession: '',
};

export type ProfileForm = typeof EMPTY;
export type ProfileField = keyof ProfileForm;

export const startForm = (google: GoogleProfile = {}): ProfileForm => ({
  ...EMPTY,
  nom: google.family_name ?? '',
  prenom: google.given_name ?? '',
});

export const formatPhone = (text: string) => text.replace(/[^\d+\s\-()]/g, '');

const SHAPES: Partial<Record<ProfileField, (text: string) => string>> = {
  dateNaissance: formatBirthDate,
  telephone: formatPhone,
};

export const updateField = (form: ProfileForm, field: ProfileField, text: string): ProfileForm => ({
  ...form,
  [field]: SHAPES[field]?.(text) ?? text,
});

const REQUIRED: Record<number, ProfileField[]> = {
  1: ['nom', 'prenom', 'dateNaissance', 'nationalite', 'sexe'],
  2: ['telephone', 'numRue', 'typeRue', 'rue', 'cp', 'ville'],
  3: ['pays', 'profession'],
};

/** The text field that belongs to a list, while the list's last entry is chosen. */
export const OTHER_FIELDS = {
  typeRue: 'autreTypeRue',
  pays: 'autrePays',
  profession: 'autreProfession',
} as const;

export type ChoiceField = keyof typeof OTHER_FIELDS;

export const asksForOther = (form: ProfileForm, field: ChoiceField) => form[field] === OTHER[field];

export const isChoiceMissing = (form: ProfileForm, field: ChoiceField) =>
  !form[field] || (asksForOther(form, field) && !form[OTHER_FIELDS[field]]);

export const isStepFilled = (form: ProfileForm, step: number) =>
  (REQUIRED[step] ?? []).every((field) =>
    field in OTHER_FIELDS ? !isChoiceMissing(form, field as ChoiceField) : form[field],
  );

/** What is sent, whatever was chosen: a text typed beside an earlier choice goes along. */
export const profileRequest = (form: ProfileForm) => ({
  nom_utilisateur: form.nom,
  prenom_utilisateur: form.prenom,
  telephone_utilisateur: form.telephone,
  num_rue_utilisateur: form.numRue,
  type_rue: form.typeRue,
  rue_utilisateur: form.rue,
  CP_utilisateur: form.cp,
  ville_utilisateur: form.ville,
  pays_utilisateur: form.pays,
  profession_utilisateur: form.profession,
  date_naissance_utilisateur: toDbDate(form.dateNaissance),
  nationalite_utilisateur: form.nationalite,
  sexe_utilisateur: form.sexe,
  autre_pays: form.autrePays,
  autre_profession: form.autreProfession,
  autre_type_rue: form.autreTypeRue,
});
