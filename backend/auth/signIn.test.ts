/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { HOUR, MINUTE, SECOND } from '../core/time.ts';
import { ACCOUNTS, DEMO_PASSWORD, DEMO_PIN } from '../demo/accounts.ts';
import { codeSentTo, signIn, wrong } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend?.stop());

const login = async (name: string, password = DEMO_PASSWORD) =>
  (await backend.post('auth/ApiAuthLogin', { email: `${name}@vaylo.test`, password })).body;

test.each([
  ['lea', { next_step: 'pin', username: 'lea', profilePhoto: 'lea.webp' }],
  ['code', { next_step: 'email_code', email_masked: 'c•••e@vaylo.test', code_expires_in: 300 }],
  ['newpin', { next_step: 'email_code' }],
  ['locked', { error: 'too_many_attempts', lockout_hours: 72 }],
  ['pinlocked', { error: 'pin_locked', lockout_minutes: 72 * 60 }],
  ['suspended', { error: 'account_banned', remaining_days: 30 }],
  ['banned', { error: 'account_permanently_banned' }],
])('after the password %s goes on as its demo account should', async (name, expected) => {
  expect(await login(name)).toMatchObject({ success: 'next_step' in expected, ...expected });
});

test('wrong passwords lock an address for an hour, whether it has an account or not', async () => {
  const refused = { success: false, error: 'invalid_credentials' };
  for (const name of ['tom', 'nobody']) {
    for (const remaining_attempts of [4, 3, 2, 1])
      expect(await login(name, 'Wrong-2027')).toEqual({ ...refused, remaining_attempts });
    const locked = { success: false, error: 'too_many_attempts', lockout_hours: 1 };
    expect(await login(name, 'Wrong-2027')).toEqual(locked);
    expect(await login(name)).toEqual(locked);
  }
  await backend.moveClock(HOUR);
  expect((await login('tom')).success).toBe(true);
});

test('guesses sent all at once get no more tries than one after the other', async () => {
  const { temp_token, user_id } = await login('diego');
  const guesses = ['111111', '222222', '333333', '444444', '555555', '666666', DEMO_PIN];
  const answers = await Promise.all(
    guesses.map((pin) => backend.post('auth/ApiAuthVerifyPin', { temp_token, user_id, pin })),
  );
  expect(answers.map(({ body }) => body.error).sort()).toEqual([
    ...Array(4).fill('invalid_pin'),
    ...Array(3).fill('pin_locked'),
  ]);
  expect(await login('diego')).toMatchObject({ error: 'pin_locked', lockout_minutes: 15 });
  await backend.moveClock(15 * MINUTE);
  expect(await signIn(backend, { ...ACCOUNTS.lea, email: 'diego@vaylo.test' })).toMatch(/^\w{64}$/);
});

test('a sign-in in progress is good for its own step, once, and not for ever', async () => {
  const { temp_token, user_id } = await login('marco');
  const verify = async (change = {}) => {
    const body = { temp_token, user_id, pin: DEMO_PIN, ...change };
    return (await backend.post('auth/ApiAuthVerifyPin', body)).body;
  };
  const expired = { success: false, error: 'session_expired' };
  const create = { temp_token, user_id, pin: '739154', confirm_pin: '739154' };
  expect((await backend.post('auth/ApiAuthCreatePin', create)).body).toEqual(expired);
  expect(await verify({ user_id: 1 })).toEqual(expired);
  expect(await verify()).toMatchObject({ success: true, user: { pseudo: 'marco' } });
  expect(await verify()).toEqual(expired);

  const late = await login('marco');
  await backend.moveClock(HOUR);
  expect(await verify({ temp_token: late.temp_token })).toEqual(expired);
});

test('an e-mailed code runs out, and another one comes after a cooldown', async () => {
  const email = 'code@vaylo.test';
  const { temp_token, user_id } = await login('code');
  const resend = () => backend.post('auth/ApiAuthResendCode', { temp_token, user_id });
  const verify = async (code: string) =>
    (await backend.post('auth/ApiAuthVerifyCode', { temp_token, user_id, code })).body;

  const first = await codeSentTo(backend, email);
  await backend.moveClock(5 * MINUTE);
  expect((await verify(first)).error).toBe('code_expired');

  expect((await resend()).body).toEqual({ success: true, code_expires_in: 300 });
  await backend.moveClock(20 * SECOND);
  const tooSoon = await resend();
  // With an HTTP error the screen would say that the code can't be sent.
  expect(tooSoon).toMatchObject({ status: 200, body: { error: 'cooldown_active' } });
  expect(tooSoon.body.wait_seconds).toBeGreaterThan(35);
  expect(tooSoon.body.wait_seconds).toBeLessThanOrEqual(40);

  const second = await codeSentTo(backend, email);
  for (let guess = 1; guess < 5; guess++)
    expect((await verify(wrong(second))).error).toBe('invalid_code');
  expect((await verify(wrong(second))).error).toBe('code_expired');
  expect((await verify(second)).error).toBe('code_expired');

  await backend.moveClock(MINUTE);
  await resend();
  const signedIn = await verify(await codeSentTo(backend, email));
  expect(signedIn).toMatchObject({ success: true, user: { pseudo: 'code', finalise_profile: 1 } });
});
