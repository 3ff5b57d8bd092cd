/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { HOUR } from '../core/time.ts';
import { codeSentTo, wrong } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend?.stop());

const nina = {
  pseudo_utilisateur: 'nina',
  email_utilisateur: 'nina@mail.test',
  mdp1: 'Quiet-Tiger7!',
  mdp2: 'Quiet-Tiger7!',
  cgu: true,
  newsletter: false,
  preferred_lang: 'en',
};

const identity = {
  nom_utilisateur: 'Berg',
  prenom_utilisateur: 'Nina',
  telephone_utilisateur: '+49 151 1',
  num_rue_utilisateur: '1',
  type_rue: 'Autre_type_rue',
  rue_utilisateur: 'Hafen',
  CP_utilisateur: '20457',
  ville_utilisateur: 'Hamburg',
  pays_utilisateur: 'Germany',
  profession_utilisateur: 'Pilote',
  date_naissance_utilisateur: '1990-12-31',
  nationalite_utilisateur: 'German',
  sexe_utilisateur: 'transformer',
  autre_pays: 'typed, then dropped',
  autre_profession: '',
  autre_type_rue: 'Kai',
};

test('a new person gets from the sign-up form into the app, and back in later', async () => {
  const { post, get } = backend;
  // A typing error in the address must leave the name free for the next attempt.
  const mistyped = await post('auth/ApiSignup', { ...nina, email_utilisateur: 'nima@mail.test' });
  const free = await post('auth/ApiCheckUniqueness', { pseudo: 'nina' });
  expect(free.body.errors.pseudo_utilisateur).toBe(false);

  const signedUp = await post('auth/ApiSignup', nina);
  expect(signedUp.body).toMatchObject({
    success: true,
    username: 'nina',
    email_masked: 'n•••a@mail.test',
    code_expires_in: 300,
  });
  const { temp_token, user_id } = signedUp.body;
  // A code on its way to the other address must not fit this account.
  expect(user_id).not.toBe(mistyped.body.user_id);
  const code = await codeSentTo(backend, nina.email_utilisateur);
  const refused = await post('auth/ApiAuthVerifyCode', { temp_token, user_id, code: wrong(code) });
  expect(refused.body).toEqual({ success: false, error: 'invalid_code' });
  const verified = await post('auth/ApiAuthVerifyCode', { temp_token, user_id, code });
  expect(verified.body).toMatchObject({ success: true, next_step: 'create_pin', username: 'nina' });

  const choose = (pin: string, confirm_pin = pin) =>
    post('auth/ApiAuthCreatePin', {
      temp_token: verified.body.temp_token,
      user_id,
      pin,
      confirm_pin,
    });
  expect((await choose('121212')).body.error).toBe('pin_too_weak');
  expect((await choose('12345')).body.error).toBe('invalid_pin_format');
  expect((await choose('739154', '739155')).body.error).toBe('pin_mismatch');
  const { token, user } = (await choose('739154')).body;
  expect(user).toMatchObject({ pseudo: 'nina', finalise_profile: 0 });

  for (const [date_naissance_utilisateur, error] of [
    ['31/12', 'invalid_birthdate'],
    ['1990-02-30', 'invalid_birthdate'],
    ['2999-01-01', 'birthdate_future'],
    [`${new Date().getFullYear() - 17}-01-01`, 'underage'],
  ]) {
    const body = { ...identity, date_naissance_utilisateur };
    // With HTTP 200 the screen would not name the date as the reason.
    expect(await post('auth/ApiFinalizeProfile', body, token)).toMatchObject({
      status: 400,
      body: { error },
    });
  }
  // Until then nobody knows whether Nina is of age.
  const letter = { receiver_id: 1, message: 'Hello' };
  expect((await post('chat/ApiChat?action=send', letter, token)).status).toBe(401);
  expect((await get('chat/ApiWebSocketToken', token)).status).toBe(401);
  expect((await post('auth/ApiFinalizeProfile', identity, token)).body).toEqual({ success: true });
  expect((await post('chat/ApiChat?action=send', letter, token)).body.success).toBe(true);
  expect((await get('profile/ApiProfile?action=info', token)).body).toMatchObject({
    status: 200,
    data: { prenom: 'Nina', type_rue: 'Kai', pays: 'Germany', email: nina.email_utilisateur },
  });

  await post('auth/ApiLogin', {}, token);
  expect((await get('profile/ApiProfile?action=info', token)).status).toBe(401);
  const again = await post('auth/ApiAuthLogin', { email: 'Nina@mail.test', password: nina.mdp1 });
  expect(again.body.next_step).toBe('pin');
});

test.each([
  ['username_invalid', { pseudo_utilisateur: 'no_underscore' }],
  ['username_taken', { pseudo_utilisateur: 'LEA' }],
  ['email_invalid', { email_utilisateur: 'new@mail' }],
  ['email_taken', { email_utilisateur: 'Lea@vaylo.test' }],
  ['password_weak', { mdp1: 'Quiet-Tiger7', mdp2: 'Quiet-Tiger7' }],
  ['password_mismatch', { mdp2: 'Quiet-Tiger7?' }],
])('a sign-up is refused with %s', async (error, change) => {
  const newcomer = { ...nina, pseudo_utilisateur: 'newcomer', email_utilisateur: 'new@mail.test' };
  const { body } = await backend.post('auth/ApiSignup', { ...newcomer, ...change });
  expect(body).toEqual({ success: false, error });
});

test('of several sign-ups with one name at the same moment one goes on', async () => {
  const answers = await Promise.all(
    [1, 2, 3].map((number) =>
      backend.post('auth/ApiSignup', {
        ...nina,
        pseudo_utilisateur: 'triplet',
        email_utilisateur: `triplet${number}@mail.test`,
      }),
    ),
  );
  expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
  // Each takes the place of an unconfirmed one before it; the codes of those open nothing.
  let opened = 0;
  for (const [index, { body }] of answers.entries()) {
    if (!body.success) continue;
    const code = await codeSentTo(backend, `triplet${index + 1}@mail.test`);
    const { temp_token, user_id } = body;
    const { body: entry } = await backend.post('auth/ApiAuthVerifyCode', {
      temp_token,
      user_id,
      code,
    });
    if (entry.success) opened++;
  }
  expect(opened).toBe(1);
});

test('signing up again and again neither floods an address with codes nor helps to guess one', async () => {
  const signUp = async (email_utilisateur: string) =>
    (
      await backend.post('auth/ApiSignup', {
        ...nina,
        pseudo_utilisateur: 'again',
        email_utilisateur,
      })
    ).body;
  for (let time = 1; time <= 10; time++)
    expect((await signUp('victim@mail.test')).success).toBe(true);
  const last = await backend.mail('victim@mail.test');
  expect(await signUp('Victim@mail.test')).not.toHaveProperty('temp_token');
  expect((await backend.mail('victim@mail.test'))?.id).toBe(last?.id);
  expect((await signUp('other@mail.test')).success).toBe(true);
  await backend.moveClock(HOUR);
  expect((await signUp('victim@mail.test')).success).toBe(true);
});
