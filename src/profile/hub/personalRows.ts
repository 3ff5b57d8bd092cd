import type { TextKey } from '../../i18n';
import type { PersonalData, ProfileRecord, VisibleField } from '../../server/contracts/profile';
import { formatDate } from './planTexts';

export type PersonalRow = { key: VisibleField; label: TextKey; value: string; isPublic: boolean };

const LABELS: Partial<Record<VisibleField, TextKey>> = {
  email: 'screens.privacy.fields.email',
  nom: 'screens.profile.personalInfo.name',
  prenom: 'screens.profile.personalInfo.firstName',
  date_naissance: 'screens.profile.personalInfo.birthDate',
  nationalite: 'screens.privacy.fields.nationality',
  telephone: 'screens.privacy.fields.phone',
  profession: 'screens.profile.personalInfo.profession',
  pays: 'screens.privacy.fields.country',
  address: 'screens.privacy.address',
};

const addressOf = ({ num_rue, type_rue, rue, cp, ville }: Partial<PersonalData>) =>
  [num_rue, type_rue, rue, cp, ville].join(' ').replace(/\s+/g, ' ').trim();

/** What the profile holds of a person, and what of it others see. */
export function personalRows(profile: ProfileRecord): PersonalRow[] {
  const chosen: Partial<PersonalData> = profile.privacy_data ?? {};
  const shownValue = (key: VisibleField): string => {
    if (key === 'email') return profile.email;
    if (key === 'address') return addressOf(chosen) || addressOf(profile);
    if (key === 'date_naissance') {
      const date = chosen.date_naissance || profile.date_naissance;
      return date && formatDate(date);
    }
    // An empty text there is what the person chose to show.
    return chosen[key] ?? profile[key];
  };
  return (Object.entries(LABELS) as [VisibleField, TextKey][]).map(([key, label]) => ({
    key,
    label,
    value: shownValue(key) ?? '',
    isPublic: !!profile.privacy_visibility?.[key],
  }));
}
