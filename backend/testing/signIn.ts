import type { Backend } from './startBackend.ts';

/** The code in the latest e-mail to this address. */
export async function codeSentTo(backend: Backend, email: string) {
  const mail = await backend.mail(email);
  return /^\d{6}$/m.exec(mail?.text ?? '')?.[0] ?? '';
}

/** A code that is certainly not this one. */
export const wrong = (code: string) =>
  code.replace(/./g, (digit) => String((Number(digit) + 1) % 10));

/** Signs in with password and PIN; answers the session's token. */
export async function signIn(
  backend: Backend,
  { email, password, pin }: { email: string; password: string; pin: string },
): Promise<string> {
  const first = await backend.post('auth/ApiAuthLogin', { email, password });
  const { temp_token, user_id } = first.body;
  const second = await backend.post('auth/ApiAuthVerifyPin', { temp_token, user_id, pin });
  return second.body.token;
}
