/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { HOUR } from '../core/time.ts';
import { DEMO_PASSWORD } from '../demo/accounts.ts';
import { askJson } from '../testing/ask.ts';
import { codeSentTo } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend?.stop());

async function idToken(email: string) {
  const account = { email, given_name: 'Zoé', family_name: 'Martin' };
  const { body } = await askJson(`${backend.address}/google/id-token`, '', account);
  return body.id_token as string;
}

const google = (id_token: string) =>
  backend.post('auth/ApiAuthGoogle', { id_token, device_id: 'web-1', preferred_lang: 'fr' });

test('a Google account opens an account of its own, and the same one the next time', async () => {
  const first = await google(await idToken('zoe@mail.test'));
  expect(first.body).toMatchObject({
    next_step: 'email_code',
    username: 'Zoe',
    google_profile: { given_name: 'Zoé', family_name: 'Martin' },
  });
  const { temp_token, user_id } = first.body;
  const code = await codeSentTo(backend, 'zoe@mail.test');
  await backend.post('auth/ApiAuthVerifyCode', { temp_token, user_id, code });
  expect((await google(await idToken('zoe@mail.test'))).body.user_id).toBe(user_id);
  // Another Zoé gets a free name.
  expect((await google(await idToken('z@mail.test'))).body.username).toBe('Zoe2');
});

test('an account with the same address is linked only with its password', async () => {
  const asked = await google(await idToken('link@vaylo.test'));
  // The app opens the link dialog only from a success status.
  expect(asked).toMatchObject({
    status: 200,
    body: { success: false, error: 'link_required', email_masked: 'l•••k@vaylo.test' },
  });
  const link = async (password: string) => {
    const { link_session_token } = asked.body;
    const body = { link_session_token, password, device_id: 'web-1', preferred_lang: 'fr' };
    return (await backend.post('auth/ApiAuthGoogleLink', body)).body;
  };
  expect(await link('Wrong-2027')).toMatchObject({ error: 'invalid_credentials' });
  expect(await link(DEMO_PASSWORD)).toMatchObject({ next_step: 'pin', username: 'link' });
  expect(await link(DEMO_PASSWORD)).toMatchObject({
    error: 'session_expired',
    message: 'Session expirée. Réessaie.',
  });
  expect((await google(await idToken('link@vaylo.test'))).body.next_step).toBe('pin');
});

test('a changed, foreign or old token opens nothing', async () => {
  const token = await idToken('lea@vaylo.test');
  const [header, , signature] = token.split('.');
  const payload = (await idToken('marco@vaylo.test')).split('.')[1];
  const refused = { status: 401, body: { success: false, error: 'invalid_google_token' } };
  expect(await google(`${header}.${payload}.${signature}`)).toEqual(refused);
  expect(await google('nonsense')).toEqual(refused);
  await backend.moveClock(HOUR);
  expect(await google(token)).toEqual(refused);
});
