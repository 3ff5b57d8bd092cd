import type { TextKey, Translate } from '../i18n';
import type { AuthAnswer } from './authRequest';

type Texts = {
  codes: Record<string, TextKey>;
  /** For a refusal without a code and, unless `showsCode`, for a code without a text. */
  otherwise: TextKey;
  showsCode?: boolean;
};

const SERVER = {
  server_error: 'auth.errors.server_error',
  network_error: 'auth.errors.network_error',
} as const;

const SESSION = {
  invalid_session: 'auth.errors.invalid_session',
  session_expired: 'auth.errors.session_expired',
} as const;

/** What each step says to the codes that the back end refuses it with. */
export const REFUSALS = {
  signIn: {
    codes: {
      ...SERVER,
      missing_credentials: 'auth.errors.missing_credentials',
      invalid_credentials: 'auth.errors.invalid_credentials',
      account_banned: 'auth.errors.account_banned',
      account_permanently_banned: 'auth.errors.account_permanently_banned',
      too_many_attempts: 'auth.errors.too_many_attempts',
      pin_locked: 'auth.errors.pin_locked',
    },
    otherwise: 'auth.errors.login_failed',
    showsCode: true,
  },
  signUp: {
    codes: {
      ...SERVER,
      username_taken: 'auth.signup.errors.username_taken',
      email_taken: 'auth.signup.errors.email_taken',
      username_invalid: 'auth.signup.errors.username_invalid',
      email_invalid: 'auth.signup.errors.email_invalid',
      password_weak: 'auth.signup.errors.password_weak',
      password_mismatch: 'auth.signup.errors.password_mismatch',
    },
    otherwise: 'auth.signup.errors.signup_failed',
    showsCode: true,
  },
  emailedCode: {
    codes: {
      ...SERVER,
      ...SESSION,
      invalid_code: 'auth.verification.errors.invalid_code',
      code_expired: 'auth.verification.errors.code_expired',
    },
    otherwise: 'auth.errors.unknown',
  },
  pinEntry: {
    codes: {
      ...SERVER,
      ...SESSION,
      invalid_pin: 'auth.pin.errors.invalid_pin',
      pin_locked: 'auth.pin.errors.pin_locked',
    },
    otherwise: 'auth.errors.unknown',
  },
  pinCreation: {
    codes: {
      ...SERVER,
      ...SESSION,
      pin_mismatch: 'auth.pin.errors.pin_mismatch',
      invalid_pin_format: 'auth.pin.errors.invalid_pin_format',
      pin_too_weak: 'auth.pin.errors.pin_too_weak',
    },
    otherwise: 'auth.errors.unknown',
  },
  pinResetCode: { codes: {}, otherwise: 'auth.errors.unknown' },
  pinResetCodeFailure: {
    codes: { email_not_found: 'auth.forgotPassword.errors.email_not_found' },
    otherwise: 'auth.errors.network_error',
  },
  pinReset: {
    codes: { pin_too_weak: 'auth.pin.errors.pin_too_weak' },
    otherwise: 'auth.pin.forgot.errors.reset_failed',
  },
  pinResetFailure: {
    codes: {
      invalid_code: 'auth.pin.forgot.errors.invalid_code',
      code_expired: 'auth.pin.forgot.errors.code_expired',
      invalid_pin_format: 'auth.pin.errors.invalid_pin_format',
    },
    otherwise: 'auth.errors.network_error',
  },
  passwordResetCode: {
    codes: {
      ...SERVER,
      email_not_found: 'auth.forgotPassword.errors.email_not_found',
      too_many_attempts: 'auth.errors.too_many_attempts',
    },
    otherwise: 'auth.errors.unknown',
  },
  passwordReset: {
    codes: {
      ...SERVER,
      invalid_session: 'auth.errors.session_expired',
      session_expired: 'auth.errors.session_expired',
      invalid_code: 'auth.forgotPassword.errors.invalid_code',
      invalid_code_format: 'auth.forgotPassword.errors.invalid_code',
      code_expired: 'auth.forgotPassword.errors.code_expired',
      password_weak: 'auth.forgotPassword.errors.password_weak',
      invalid_password_format: 'auth.forgotPassword.errors.password_weak',
      password_mismatch: 'auth.forgotPassword.errors.password_mismatch',
      missing_params: 'auth.errors.missing_credentials',
    },
    otherwise: 'auth.forgotPassword.errors.reset_failed',
  },
} satisfies Record<string, Texts>;

export type RefusedStep = keyof typeof REFUSALS;

export function refusalText(t: Translate, step: RefusedStep, code: string | undefined): string {
  const { codes, otherwise, showsCode }: Texts = REFUSALS[step];
  if (code && Object.hasOwn(codes, code)) return t(codes[code] as TextKey);
  return (showsCode && code) || t(otherwise);
}

/** The code of a refusal; an HTTP error that names none is as good as no answer. */
export const codeOf = ({ reply, isFailure }: AuthAnswer): string | undefined =>
  reply.error || (isFailure ? 'network_error' : undefined);
