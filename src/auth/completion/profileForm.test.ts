import { catalogues } from '../../built/catalogues/en/rest';
import { hasText } from '../../i18n';
import { TRANSLATIONS } from '../../i18n/translations';
import { COUNTRY_OPTIONS, PROFESSION_OPTIONS, STREET_TYPE_OPTIONS } from './choices';
import {
  isStepFilled,
  type ProfileField,
  type ProfileForm,
  profileRequest,
  startForm,
  updateField,
} from './profileForm';

const fill = (fields: Partial<ProfileForm>, form = startForm()) =>
  Object.entries(fields).reduce(
    (filled, [field, text]) => updateField(filled, field as ProfileField, text),
    form,
  );

test('a birth date takes its shape while it is typed, and is sent as the back end reads it', () => {
  const shown = ['3', '31', '311', '31/12', '31/121', '31/12/1990', '31/12/19907', '3a1', '31/1'];
  const shaped = shown.map((text) => fill({ dateNaissance: text }).dateNaissance);
  expect(shaped).toEqual([
    ...['3', '31', '31/1', '31/12', '31/12/1', '31/12/1990', '31/12/1990', '31', '31/1'],
  ]);
  const sent = (text: string) =>
    profileRequest(fill({ dateNaissance: text })).date_naissance_utilisateur;
  expect([sent('31121990'), sent('3112')]).toEqual(['1990-12-31', '31/12']);
});

test('a phone number loses its letters only', () => {
  expect(fill({ telephone: '+33 (0)6-12x' }).telephone).toBe('+33 (0)6-12');
});

test('a step is filled when every field is, and the text beside "other" too', () => {
  const street = { telephone: '1', numRue: '1', rue: ' ', cp: '1', ville: 'x' };
  expect(isStepFilled(fill(street), 2)).toBe(false);
  expect(isStepFilled(fill({ ...street, typeRue: 'rue' }), 2)).toBe(true);
  const other = fill({ ...street, typeRue: 'Autre_type_rue' });
  expect(isStepFilled(other, 2)).toBe(false);
  expect(isStepFilled(fill({ autreTypeRue: 'Quai' }, other), 2)).toBe(true);
});

test('a country typed before another was chosen is sent along', () => {
  const form = fill({ pays: 'AutrePays', autrePays: 'Atlantis' });
  expect(profileRequest(fill({ pays: 'Spain' }, form))).toMatchObject({
    pays_utilisateur: 'Spain',
    autre_pays: 'Atlantis',
  });
});

test('every choice has a name', () => {
  Object.assign(TRANSLATIONS.en, catalogues);
  const choices = [...STREET_TYPE_OPTIONS, ...COUNTRY_OPTIONS, ...PROFESSION_OPTIONS];
  const nameless = choices.filter(({ text }) => !hasText(`screens.finalizeProfile.${text}`));
  expect([choices.length, nameless]).toEqual([8 + 119 + 57, []]);
});
