import { DEMO_PASSWORD } from '../../../backend/demo/accounts.ts';
import { askJson } from '../../../backend/testing/ask.ts';
import { type Backend, startBackend } from '../../../backend/testing/startBackend.ts';
import type { GoogleSignIn } from '../../platform/facilities';
import { answerRequests, type Reply } from '../../platform/testing/answerRequests';
import { GoogleAuthService } from './googleAuthService';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.stop());

const SETTINGS = { webClientId: 'vaylo', iosClientId: '', scopes: ['email'], offlineAccess: false };

/** A phone whose account picker answers with one Google account, or as told. */
function phone(email: string, changes: Partial<GoogleSignIn> = {}) {
  const google: GoogleSignIn = {
    configure: jest.fn(async () => {}),
    checkPlayServices: async () => {},
    signIn: async () => {
      const account = { email, given_name: 'Zoé', family_name: 'Martin' };
      const { body } = await askJson(`${backend.address}/google/id-token`, '', account);
      return { idToken: body.id_token, email };
    },
    currentUser: async () => null,
    signOut: async () => {},
    revokeAccess: async () => {},
    ...changes,
  };
  return { google, service: new GoogleAuthService(google, SETTINGS) };
}

const answerFromBackend = () =>
  answerRequests(({ path, json }) => backend.post(path.replace(/^\/|\.php$/g, ''), json as object));

test('a Google account signs up, and is recognised the next time', async () => {
  const sent = answerFromBackend();
  const { google, service } = phone('zoe@mail.test');
  expect(await service.signIn('fr')).toMatchObject({
    success: true,
    next_step: 'email_code',
    google_email: 'zoe@mail.test',
    google_profile: { given_name: 'Zoé', family_name: 'Martin' },
  });
  await new Promise((resolve) => setTimeout(resolve, 2));
  await service.signIn();
  const bodies = sent.map(({ json }) => json as Record<string, string>);
  expect(bodies.map(({ preferred_lang }) => preferred_lang)).toEqual(['fr', 'en']);
  expect(bodies[0]?.device_id).not.toBe(bodies[1]?.device_id);
  expect(google.configure).toHaveBeenCalledTimes(1);
});

test('an address with a password of its own is linked by that password', async () => {
  answerFromBackend();
  const { service } = phone('link@vaylo.test');
  const asked = await service.signIn();
  expect(asked).toMatchObject({ error: 'link_required', google_email: 'link@vaylo.test' });
  const link = asked.link_session_token ?? '';
  expect(await service.linkAccount(link, 'wrong')).toMatchObject({ success: false });
  expect(await service.linkAccount(link, DEMO_PASSWORD)).toMatchObject({ next_step: 'pin' });
  expect(await service.signIn()).toMatchObject({ success: true, next_step: 'pin' });
});

const failing = (code?: string | number, message?: string) => ({
  signIn: () => Promise.reject(Object.assign(new Error(message), code !== undefined && { code })),
});

test.each<[string, Partial<GoogleSignIn>, Reply, object]>([
  ['the picker is dismissed', failing('SIGN_IN_CANCELLED'), {}, { error: 'sign_in_cancelled' }],
  ['a picker is open', failing('IN_PROGRESS'), {}, { error: 'sign_in_in_progress' }],
  ['the app isn’t registered', failing(10), {}, { error: 'config_error' }],
  [
    'Google fails',
    failing('7', 'No network'),
    {},
    { error: 'google_sign_in_error', message: 'No network (code: 7)' },
  ],
  [
    'Google gives no token',
    { signIn: async () => ({ idToken: null, email: '' }) },
    {},
    { error: 'unknown_error', message: 'No ID token received from Google' },
  ],
  ['the back end is slow', {}, 'timeout', { error: 'timeout' }],
  ['the back end is away', {}, 'network', { error: 'network_error' }],
  [
    'the back end refuses the token',
    {},
    { status: 401, body: { success: false, error: 'invalid_google_token' } },
    { error: 'invalid_google_token' },
  ],
  ['a gateway answers', {}, { status: 502, body: '<html>' }, { error: 'google_sign_in_error' }],
])('when %s the refusal says so', async (_case, changes, reply, refusal) => {
  answerRequests(() => reply);
  const answer = await phone('zoe@mail.test', changes).service.signIn();
  expect(answer).toMatchObject({ success: false, ...refusal });
  expect(answer).not.toHaveProperty('google_email');
});
