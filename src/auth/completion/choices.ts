import { hasText, type Translate } from '../../i18n';

export type Choice = {
  /** What is sent. */
  value: string;
  /** Where the catalogue keeps its name, below `screens.finalizeProfile`. */
  text: string;
};

export const GENDER_OPTIONS = [
  { value: 'male', text: 'screens.privacy.gender.male' },
  { value: 'female', text: 'screens.privacy.gender.female' },
  { value: 'transformer', text: 'screens.privacy.gender.other' },
] as const;

/** The last entry of each list stands for what is typed beside it. */
export const OTHER = {
  typeRue: 'Autre_type_rue',
  pays: 'AutrePays',
  profession: 'AutreProfession',
} as const;

const choices = (group: string, names: [value: string, text: string][]): Choice[] =>
  names.map(([value, text]) => ({ value, text: `${group}.${text}` }));

export const STREET_TYPE_OPTIONS = choices('fields.streetType.options', [
  ['rue', 'street'],
  ['avenue', 'avenue'],
  ['boulevard', 'boulevard'],
  ['chemin', 'path'],
  ['place', 'square'],
  ['impasse', 'deadEnd'],
  ['highway', 'highway'],
  [OTHER.typeRue, 'other'],
]);

const COUNTRIES =
  'Albania, Algeria, Angola, Antigua and Barbuda, Argentina, Armenia, Australia, Austria, ' +
  'Azerbaijan, Bahamas, Bahrain, Bangladesh, Belgium, Benin, Bhutan, Bolivia, ' +
  'Bosnia and Herzegovina, Botswana, Brazil, Brunei, Bulgaria, Cambodia, Canada, Chile, ' +
  'Colombia, Costa Rica, Croatia, Cyprus, Czech Republic, Denmark, Dominican Republic, ' +
  'Ecuador, Egypt, El Salvador, Estonia, Ethiopia, Finland, France, Gabon, Gambia, ' +
  'Germany, Ghana, Greece, Guatemala, Guyana, Hong Kong, Hungary, Iceland, India, ' +
  'Indonesia, Ireland, Israel, Italy, Ivory Coast, Jamaica, Japan, Jordan, Kazakhstan, ' +
  'Kenya, Kuwait, Laos, Latvia, Liechtenstein, Lithuania, Luxembourg, Madagascar, ' +
  'Malaysia, Malta, Mauritius, Mexico, Moldova, Monaco, Mongolia, Morocco, Mozambique, ' +
  'Namibia, Netherlands, New Zealand, Niger, Nigeria, North Macedonia, Norway, Oman, ' +
  'Pakistan, Panama, Paraguay, Peru, Philippines, Poland, Portugal, Qatar, Romania, ' +
  'Rwanda, San Marino, Saudi Arabia, Senegal, Serbia, Singapore, Slovakia, Slovenia, ' +
  'South Africa, South Korea, Spain, Sri Lanka, Sweden, Switzerland, Taiwan, Tanzania, ' +
  'Thailand, Trinidad and Tobago, Tunisia, Turkey, United Arab Emirates, United Kingdom, ' +
  'United States, Uruguay, Uzbekistan, Vietnam';

/** "Bosnia and Herzegovina" is named by the key "bosniaAndHerzegovina". */
const countryKey = (country: string) =>
  country.toLowerCase().replace(/ (\w)/g, (_gap, letter: string) => letter.toUpperCase());

export const COUNTRY_OPTIONS = choices('countries', [
  ...COUNTRIES.split(', ').map((country): [string, string] => [country, countryKey(country)]),
  [OTHER.pays, 'other'],
]);

export const PROFESSION_OPTIONS = choices('fields.profession.options', [
  ['Agriculteur', 'farmer'],
  ['Agent immobilier', 'realEstateAgent'],
  ['Analyste de donnees', 'dataAnalyst'],
  ['Analyste en cybersecurite', 'cybersecurityAnalyst'],
  ['Analyste en intelligence artificielle', 'aiAnalyst'],
  ['Analyste financier', 'financialAnalyst'],
  ['Analyste marketing', 'marketingAnalyst'],
  ['Architecte', 'architect'],
  ['Art therapeute', 'artTherapist'],
  ['Artisan', 'craftsman'],
  ['Artiste', 'artist'],
  ['Assistant administratif', 'administrativeAssistant'],
  ['Assistant social', 'socialWorker'],
  ['Avocat', 'lawyer'],
  ['Cadre superieur', 'executive'],
  ['Chef cuisinier', 'chef'],
  ['Chef de projet', 'projectManager'],
  ['Coach professionnelle', 'professionalCoach'],
  ['Coach de vie', 'lifeCoach'],
  ['Coach sportif', 'sportsCoach'],
  ['Comptable', 'accountant'],
  ['Consultant', 'consultant'],
  ['Developpeur', 'developer'],
  ['Designer interieur', 'interiorDesigner'],
  ['Directrice des ventes', 'salesManager'],
  ['Electricien', 'electrician'],
  ['Ecrivain', 'writer'],
  ['Enseignant', 'teacher'],
  ['Entrepreneur', 'entrepreneur'],
  ['Graphiste', 'graphicDesigner'],
  ['Humanitaire', 'humanitarian'],
  ['Ingenieur', 'engineer'],
  ['Informaticien', 'itSpecialist'],
  ['Infirmier', 'nurse'],
  ['Journaliste', 'journalist'],
  ['Journaliste independant', 'freelanceJournalist'],
  ['Mecanicien', 'mechanic'],
  ['Medecin', 'doctor'],
  ['Militaire', 'military'],
  ['Musicien', 'musician'],
  ['Pharmacien', 'pharmacist'],
  ['Pilote', 'pilot'],
  ['Policier', 'policeOfficer'],
  ['Psychologue', 'psychologist'],
  ['Realisateur', 'director'],
  ['Receptionniste', 'receptionist'],
  ['Reparateur informatique', 'itRepairTechnician'],
  ['Responsable des ressources humaines', 'hrManager'],
  ['Scientifique', 'scientist'],
  ['Secretaire', 'secretary'],
  ['Technicien de laboratoire', 'laboratoryTechnician'],
  ['Technicien de maintenance', 'maintenanceTechnician'],
  ['Traducteur', 'translator'],
  ['Vendeur', 'salesperson'],
  ['Web designer', 'webDesigner'],
  ['Ouvrier', 'worker'],
  [OTHER.profession, 'other'],
]);

export function choiceText(t: Translate, { value, text }: Choice): string {
  const key = `screens.finalizeProfile.${text}`;
  return hasText(key) ? t(key) : value;
}
