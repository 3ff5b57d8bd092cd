import { catalogues as de } from '../built/catalogues/de/start';
import { catalogues as es } from '../built/catalogues/es/start';
import { catalogues as fr } from '../built/catalogues/fr/start';
import { catalogues as it } from '../built/catalogues/it/start';
import type { LanguageCode, Translate } from '../i18n';
import { translate } from '../i18n/translate';
import { TRANSLATIONS } from '../i18n/translations';
import { codeOf, REFUSALS, type RefusedStep, refusalText } from './refusalText';

const english: Translate = (key) => translate('en', key);

test.each<[RefusedStep, Record<string, string>]>([
  [
    'signIn',
    {
      missing_credentials: 'Please fill in all fields',
      invalid_credentials: 'Invalid email or password',
      account_banned: 'Account suspended',
      account_permanently_banned: 'Account permanently banned',
      too_many_attempts: 'Too many login attempts',
      pin_locked: 'PIN locked temporarily',
      server_error: 'Server error. Please try again.',
      network_error: 'Network error. Please check your connection.',
      maintenance_mode: 'maintenance_mode',
      '': 'Login failed',
    },
  ],
  [
    'signUp',
    {
      username_taken: 'This username is already taken',
      email_taken: 'This email is already registered',
      username_invalid: 'Username: 3-16 chars, letters, numbers, @, -',
      email_invalid: 'Please enter a valid email',
      password_weak: 'Password does not meet requirements',
      password_mismatch: 'Passwords do not match',
      server_error: 'Server error. Please try again.',
      constructor: 'constructor',
      '': 'Registration failed. Please try again.',
    },
  ],
  [
    'emailedCode',
    {
      invalid_code: 'Incorrect code. Please try again.',
      code_expired: 'Code expired. Request a new code.',
      invalid_session: 'Session expired',
      session_expired: 'Session expired',
      network_error: 'Network error. Please check your connection.',
      anything: 'Unknown error',
    },
  ],
  [
    'pinEntry',
    {
      invalid_pin: 'Incorrect PIN code',
      pin_locked: 'Too many attempts',
      session_expired: 'Session expired',
      anything: 'Unknown error',
    },
  ],
  [
    'pinCreation',
    {
      pin_mismatch: 'PIN codes do not match',
      invalid_pin_format: 'Invalid PIN format (6 digits)',
      pin_too_weak: 'PIN too weak. Avoid simple sequences.',
      invalid_session: 'Session expired',
    },
  ],
  ['pinResetCode', { email_not_found: 'Unknown error' }],
  [
    'pinResetCodeFailure',
    {
      email_not_found: 'No account found with this email',
      server_error: 'Network error. Please check your connection.',
    },
  ],
  [
    'pinReset',
    {
      pin_too_weak: 'PIN too weak. Avoid simple sequences.',
      invalid_code: 'PIN reset failed. Please try again.',
    },
  ],
  [
    'pinResetFailure',
    {
      invalid_code: 'Invalid code',
      code_expired: 'Code expired. Request a new one',
      invalid_pin_format: 'Invalid PIN format (6 digits)',
      server_error: 'Network error. Please check your connection.',
    },
  ],
  [
    'passwordResetCode',
    {
      email_not_found: 'No account found with this email',
      too_many_attempts: 'Too many login attempts',
      server_error: 'Server error. Please try again.',
      anything: 'Unknown error',
    },
  ],
  [
    'passwordReset',
    {
      invalid_code: 'Invalid verification code',
      invalid_code_format: 'Invalid verification code',
      code_expired: 'Code expired. Please request a new one',
      password_weak: 'Password does not meet requirements',
      invalid_password_format: 'Password does not meet requirements',
      password_mismatch: 'Passwords do not match',
      invalid_session: 'Session expired',
      missing_params: 'Please fill in all fields',
      anything: 'Password reset failed. Please try again.',
    },
  ],
])('a refused %s says why', (step, texts) => {
  const said = Object.keys(texts).map((code) => [code, refusalText(english, step, code)]);
  expect(Object.fromEntries(said)).toEqual(texts);
});

test('every refusal has a text of its own in every language', () => {
  const others = { de, es, fr, it };
  Object.assign(TRANSLATIONS, others);
  for (const language of Object.keys(others) as LanguageCode[])
    for (const { codes, otherwise } of Object.values(REFUSALS))
      for (const key of [...Object.values(codes), otherwise])
        expect([key, translate(language, key)]).not.toEqual([key, english(key)]);
});

test('an HTTP error without a code counts as no answer, a plain refusal without one does not', () => {
  const reply = { success: false };
  expect(codeOf({ reply, isFailure: true })).toBe('network_error');
  expect(codeOf({ reply, isFailure: false })).toBeUndefined();
});
