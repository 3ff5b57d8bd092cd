import type { PersonalData } from '../../src/server/contracts/profile.ts';
import type { Language } from '../auth/rules.ts';

/** Every demo account has these, unless it shows that one is missing. */
export const DEMO_PASSWORD = 'Vaylo-2027';
export const DEMO_PIN = '274916';

export type DemoPerson = {
  pseudo: string;
  email: string;
  language: Language;
  description: string;
  ring: string[];
} & PersonalData;

const person = (
  pseudo: string,
  language: Language,
  description: string,
  ring: string[],
  identity: [nom: string, prenom: string, born: string, sexe: string, nationalite: string],
  work: [profession: string, telephone: string],
  address: [
    num_rue: string,
    type_rue: string,
    rue: string,
    cp: string,
    ville: string,
    pays: string,
  ],
): DemoPerson => {
  const [nom, prenom, date_naissance, sexe, nationalite] = identity;
  const [profession, telephone] = work;
  const [num_rue, type_rue, rue, cp, ville, pays] = address;
  return {
    ...{ pseudo, email: `${pseudo}@vaylo.test`, language, description, ring },
    ...{ nom, prenom, date_naissance, sexe, nationalite, profession, telephone },
    ...{ num_rue, type_rue, rue, cp, ville, pays },
  };
};

/** The two accounts to work with; their contacts, chats and notices are the richest. */
export const MAIN_ACCOUNTS = [
  person(
    'lea',
    'en',
    'Designs living rooms by day, bakes sourdough by night.',
    ['#f97316', '#ec4899', '#8b5cf6'],
    ['Moreau', 'Léa', '1994-05-12', 'female', 'French'],
    ['Designer interieur', '+33 6 12 34 56 78'],
    ['14', 'rue', 'des Tanneurs', '69005', 'Lyon', 'France'],
  ),
  person(
    'marco',
    'en',
    'Cyclist, cook, collector of old radios.',
    ['#22c55e', '#06b6d4'],
    ['Bianchi', 'Marco', '1989-11-03', 'male', 'Italian'],
    ['Chef cuisinier', '+39 333 1234567'],
    ['8', 'avenue', 'Garibaldi', '40121', 'Bologna', 'Italy'],
  ),
] as const;

/** The people around them. */
export const OTHER_PEOPLE = [
  person(
    'anna',
    'de',
    'Teaches physics and plays the cello.',
    ['#3b82f6', '#a855f7'],
    ['Keller', 'Anna', '1991-02-20', 'female', 'German'],
    ['Enseignant', '+49 151 23456789'],
    ['27', 'rue', 'Lindenweg', '50667', 'Köln', 'Germany'],
  ),
  person(
    'tom',
    'en',
    'Builds apps, breaks personal records.',
    ['#ef4444', '#f59e0b'],
    ['Harris', 'Tom', '1996-08-09', 'male', 'British'],
    ['Developpeur', '+44 7700 900123'],
    ['3', 'place', 'Albert', 'BS1 4RW', 'Bristol', 'United Kingdom'],
  ),
  person(
    'sofia',
    'es',
    'Photographer of quiet streets.',
    ['#14b8a6', '#eab308'],
    ['Romero', 'Sofía', '1993-12-01', 'female', 'Spanish'],
    ['Artiste', '+34 612 345 678'],
    ['51', 'rue', 'Mayor', '41004', 'Sevilla', 'Spain'],
  ),
  person(
    'jonas',
    'de',
    'Mountain guide. Offline more often than not.',
    ['#64748b', '#0ea5e9'],
    ['Huber', 'Jonas', '1987-06-17', 'male', 'Austrian'],
    ['Coach sportif', '+43 660 1234567'],
    ['5', 'chemin', 'Am Inn', '6020', 'Innsbruck', 'Austria'],
  ),
  person(
    'camille',
    'fr',
    'Nurse on nights, gardener on Sundays.',
    ['#84cc16', '#f43f5e'],
    ['Dubois', 'Camille', '1990-03-28', 'female', 'Belgian'],
    ['Infirmier', '+32 470 12 34 56'],
    ['62', 'boulevard', 'Anspach', '1000', 'Bruxelles', 'Belgium'],
  ),
  person(
    'diego',
    'es',
    'Guitars, tango, terrible puns.',
    ['#d946ef', '#f97316'],
    ['Fernández', 'Diego', '1985-09-14', 'male', 'Argentinian'],
    ['Musicien', '+34 698 765 432'],
    ['9', 'avenue', 'del Puerto', '46021', 'Valencia', 'Spain'],
  ),
] as const;

const signIn = ({ pseudo, email }: DemoPerson) => ({
  pseudo,
  email,
  password: DEMO_PASSWORD,
  pin: DEMO_PIN,
});

/** How to sign in as the two, for the start script and for tests. */
export const ACCOUNTS = { lea: signIn(MAIN_ACCOUNTS[0]), marco: signIn(MAIN_ACCOUNTS[1]) };

/** One account for each way in which a sign-in can go on, named after it. */
export const SIGN_IN_CASES = [
  { pseudo: 'code', shows: 'a code by e-mail in place of the PIN' },
  { pseudo: 'newpin', shows: 'a code by e-mail, then choosing a PIN' },
  { pseudo: 'incomplete', shows: 'completing the profile after the PIN' },
  { pseudo: 'locked', shows: 'too many wrong passwords' },
  { pseudo: 'pinlocked', shows: 'too many wrong PINs' },
  { pseudo: 'suspended', shows: 'a suspension that ends in 30 days' },
  { pseudo: 'banned', shows: 'a suspension for good' },
  { pseudo: 'link', shows: 'linking a Google account that has the same address' },
].map((account) => ({ ...account, email: `${account.pseudo}@vaylo.test` }));
