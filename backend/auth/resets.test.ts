/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { codeSentTo, signIn, wrong } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend?.stop());

const isSignedIn = async (token: string) =>
  (await backend.get('profile/ApiProfile?action=info', token)).status === 200;

test('a forgotten password is replaced by an e-mailed code, and old sessions end', async () => {
  const { post } = backend;
  const { lea } = ACCOUNTS;
  const old = await signIn(backend, lea);
  const unknown = await post('auth/ApiForgotPassword', { email: 'nobody@mail.test' });
  expect(unknown.body.error).toBe('email_not_found');

  const { temp_token, user_id } = (await post('auth/ApiForgotPassword', { email: lea.email })).body;
  const code = await codeSentTo(backend, lea.email);
  const reset = async (change = {}) => {
    const password = 'Brand-New-1!';
    const typed = { code, new_password: password, confirm_password: password, ...change };
    return (await post('auth/ApiResetPassword', { temp_token, user_id, ...typed })).body;
  };
  expect((await reset({ new_password: 'weak' })).error).toBe('password_weak');
  expect((await reset({ confirm_password: 'Other-New-1!' })).error).toBe('password_mismatch');
  expect((await reset({ code: wrong(code) })).error).toBe('invalid_code');
  expect(await isSignedIn(old)).toBe(true);
  expect(await reset()).toEqual({ success: true });

  expect(await isSignedIn(old)).toBe(false);
  expect((await post('auth/ApiAuthLogin', lea)).body.error).toBe('invalid_credentials');
  expect(await signIn(backend, { ...lea, password: 'Brand-New-1!' })).toBeTruthy();
});

test('a forgotten PIN is replaced, and its screen reads refusals from HTTP errors', async () => {
  const { post } = backend;
  const { marco } = ACCOUNTS;
  const old = await signIn(backend, marco);
  const ask = (email: string) => post('auth/ApiAuthForgotPinCode', { email, preferred_lang: 'de' });
  expect(await ask('nobody@mail.test')).toMatchObject({
    status: 404,
    body: { error: 'email_not_found' },
  });
  expect((await ask(marco.email)).body).toEqual({ success: true });
  expect((await backend.mail(marco.email))?.subject).toBe('Wähle eine neue Vaylo-PIN');

  const code = await codeSentTo(backend, marco.email);
  const reset = (change = {}) =>
    post('auth/ApiAuthResetPin', { email: marco.email, code, new_pin: '806135', ...change });
  expect(await reset({ code: wrong(code) })).toMatchObject({
    status: 400,
    body: { error: 'invalid_code' },
  });
  expect(await reset({ new_pin: '12345' })).toMatchObject({
    status: 400,
    body: { error: 'invalid_pin_format' },
  });
  expect((await reset({ new_pin: '123456' })).body).toMatchObject({ error: 'pin_too_weak' });
  expect((await reset()).body).toEqual({ success: true });
  expect(await reset()).toMatchObject({ status: 400, body: { error: 'code_expired' } });

  expect(await isSignedIn(old)).toBe(false);
  expect(await signIn(backend, { ...marco, pin: '806135' })).toBeTruthy();
});
