import { expect, test } from '@jest/globals';
import type { Translate } from '../../i18n';
import { answerRequests, type Reply } from '../../platform/testing/answerRequests';
import { changePassword, passwordFailureText } from './changePassword';

const t = ((key: string) => key) as Translate;

test.each<[Reply, string | null]>([
  [{ body: { status: 200 } }, null],
  [
    { body: { success: false, error: 'password_mismatch' } },
    'auth.forgotPassword.errors.password_mismatch (HTTP 200) (password_mismatch)',
  ],
  [
    { status: 400, body: { status: 400, error: ' Invalid_Current_Password ' } },
    'auth.errors.invalid_credentials (HTTP 400) (invalid_current_password)',
  ],
  [{ status: 403, body: {} }, 'common.errors.unknown (HTTP 403)'],
  [{ status: 401, body: { error: 'unauthorized' } }, 'auth.errors.invalid_session'],
  [{ status: 503, body: {} }, 'auth.errors.network_error'],
  ['network', 'auth.errors.network_error'],
])('the answer %j to a new password means: %s', async (reply, text) => {
  answerRequests(() => reply);
  const failure = await changePassword('old', 'new', 'new').then(
    () => null,
    (reason: unknown) => passwordFailureText(reason, t),
  );
  expect(failure).toBe(text);
});
