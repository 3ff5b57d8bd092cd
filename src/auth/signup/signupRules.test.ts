import { type Availability, EMPTY_FORM, type SignupForm, stepError } from './signupRules';

const FREE: Availability = { username: 'available', email: 'idle' };
const FORM: SignupForm = {
  ...EMPTY_FORM,
  pseudo_utilisateur: 'Zo-e@1',
  email_utilisateur: 'zoe@mail.test',
  mdp1: 'Abcdef1!',
  mdp2: 'Abcdef1!',
  cgu: true,
};

test.each([1, 2, 3])('step %i of a good form can be left', (step) => {
  expect(stepError(step, FORM, FREE)).toBeNull();
});

test.each<[number, Partial<SignupForm & Availability>, string]>([
  [1, { pseudo_utilisateur: '   ' }, 'auth.errors.missing_credentials'],
  [1, { pseudo_utilisateur: 'ab' }, 'auth.signup.errors.username_invalid'],
  [1, { pseudo_utilisateur: 'zoe ' }, 'auth.signup.errors.username_invalid'],
  [1, { pseudo_utilisateur: 'zoé' }, 'auth.signup.errors.username_invalid'],
  [1, { pseudo_utilisateur: 'a'.repeat(17) }, 'auth.signup.errors.username_invalid'],
  [1, { username: 'taken' }, 'auth.signup.errors.username_taken'],
  [1, { email_utilisateur: '' }, 'auth.errors.missing_credentials'],
  [1, { email_utilisateur: 'zoe@mail' }, 'auth.signup.errors.email_invalid'],
  [1, { email_utilisateur: ' zoe@mail.test' }, 'auth.signup.errors.email_invalid'],
  [1, { email: 'taken' }, 'auth.signup.errors.email_taken'],
  [2, { mdp1: '' }, 'auth.errors.missing_credentials'],
  [2, { mdp1: 'Abcde1!' }, 'auth.signup.errors.password_weak'],
  [2, { mdp1: 'Abcdef1-' }, 'auth.signup.errors.password_weak'],
  [2, { mdp1: 'Ébcdef1!' }, 'auth.signup.errors.password_weak'],
  [2, { mdp2: '' }, 'auth.signup.errors.password_mismatch'],
  [3, { cgu: false }, 'auth.signup.termsRequired'],
])('step %i with %j says %s', (step, changes, text) => {
  expect(stepError(step, { ...FORM, ...changes }, { ...FREE, ...changes })).toBe(text);
});
