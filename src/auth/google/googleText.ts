import { hasText, type TextKey, type Translate } from '../../i18n';
import type { GoogleReply } from './googleAuthService';

/** The app's own text for a refusal, else the one that came with it, else a general one. */
export function googleText(t: Translate, { error, message }: GoogleReply, otherwise: TextKey) {
  const key = `auth.google.errors.${error}`;
  return hasText(key) ? t(key) : message || t(otherwise);
}
