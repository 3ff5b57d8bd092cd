import type { TextKey, Translate } from '../../i18n';
import { type FailureRule, scriptClient } from '../../server/client';

/** The back end has judged the change and said no. */
export class PasswordRefusal extends Error {
  readonly status: number;
  readonly code: string;

  constructor(status: number, code: string) {
    super(code);
    this.status = status;
    this.code = code.trim().toLowerCase() || 'unknown';
  }
}

/** A refusal may come with any HTTP status; it is one whenever the answer says so. */
const needsChange: FailureRule = ({ status, ok, body }) => {
  if (status >= 500) throw new Error(`HTTP ${status}`);
  const isDone = ok || body.status === 200 || body.success === true;
  if (!isDone || body.success === false)
    throw new PasswordRefusal(status, body.error || body.message || 'unknown');
};

const profile = scriptClient('/profile/ApiProfile.php', needsChange);

export const changePassword = (current: string, next: string, confirmation: string) =>
  profile.write('change_password', {
    current_password: current,
    new_password: next,
    confirm_password: confirmation,
  });

const TEXTS: Record<string, TextKey> = {
  unauthorized: 'auth.errors.invalid_session',
  missing_fields: 'auth.errors.missing_credentials',
  invalid_current_password: 'auth.errors.invalid_credentials',
  password_mismatch: 'auth.forgotPassword.errors.password_mismatch',
  invalid_password_format: 'auth.forgotPassword.errors.password_weak',
};

/** What the person reads; status and code are for those who help them. */
export function passwordFailureText(failure: unknown, t: Translate): string {
  if (!(failure instanceof PasswordRefusal)) return t('auth.errors.network_error');
  const { status, code } = failure;
  if (status === 401) return t('auth.errors.invalid_session');
  const text = t(Object.hasOwn(TEXTS, code) && TEXTS[code] ? TEXTS[code] : 'common.errors.unknown');
  return `${text} (HTTP ${status})${code === 'unknown' ? '' : ` (${code})`}`;
}
