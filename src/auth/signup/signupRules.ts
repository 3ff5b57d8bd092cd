import type { TextKey } from '../../i18n';
import { isStrongPassword } from '../parts/password';

export const USERNAME_PATTERN = /^[a-zA-Z0-9@-]{3,16}$/;
export const EMAIL_PATTERN = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** Whether a name or an address is still free, as far as the form knows. */
export type UniquenessStatus = 'idle' | 'checking' | 'invalid' | 'taken' | 'available';

export type SignupForm = {
  pseudo_utilisateur: string;
  email_utilisateur: string;
  mdp1: string;
  mdp2: string;
  cgu: boolean;
  newsletter: boolean;
};

export const EMPTY_FORM: SignupForm = {
  pseudo_utilisateur: '',
  email_utilisateur: '',
  mdp1: '',
  mdp2: '',
  cgu: false,
  newsletter: false,
};

export type Availability = Record<'username' | 'email', UniquenessStatus>;

/** The field's own text for a status that stops it. */
export const UNIQUENESS_TEXTS = {
  username: {
    invalid: 'auth.signup.errors.username_invalid',
    taken: 'auth.signup.errors.username_taken',
  },
  email: { invalid: 'auth.signup.errors.email_invalid', taken: 'auth.signup.errors.email_taken' },
} as const;

/** Texts too short to be looked up show nothing yet: the person is still typing. */
export const isWorthChecking = {
  username: (text: string) => text.length >= 3,
  email: (text: string) => text.length >= 5 && text.includes('@'),
};

export const PATTERNS = { username: USERNAME_PATTERN, email: EMAIL_PATTERN };

/** What keeps a step from being left, or nothing. */
export function stepError(
  step: number,
  form: SignupForm,
  availability: Availability,
): TextKey | null {
  const tests: Record<number, [isWrong: boolean, text: TextKey][]> = {
    1: [
      [!form.pseudo_utilisateur.trim(), 'auth.errors.missing_credentials'],
      [!USERNAME_PATTERN.test(form.pseudo_utilisateur), UNIQUENESS_TEXTS.username.invalid],
      [availability.username === 'taken', UNIQUENESS_TEXTS.username.taken],
      [!form.email_utilisateur.trim(), 'auth.errors.missing_credentials'],
      [!EMAIL_PATTERN.test(form.email_utilisateur), UNIQUENESS_TEXTS.email.invalid],
      [availability.email === 'taken', UNIQUENESS_TEXTS.email.taken],
    ],
    2: [
      [!form.mdp1, 'auth.errors.missing_credentials'],
      [!isStrongPassword(form.mdp1), 'auth.signup.errors.password_weak'],
      [form.mdp1 !== form.mdp2, 'auth.signup.errors.password_mismatch'],
    ],
    3: [[!form.cgu, 'auth.signup.termsRequired']],
  };
  return tests[step]?.find(([isWrong]) => isWrong)?.[1] ?? null;
}
