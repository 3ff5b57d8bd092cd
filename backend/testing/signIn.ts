import { askJson } from './ask.ts';
import type { Backend } from './startBackend.ts';

/** The code in the latest e-mail to this address. */
export async function codeSentTo(backend: Backend, email: string) {
  const mail = await backend.mail(email);
  return /^\d{6}$/m.exec(mail?.text ?? '')?.[0] ?? '';
}

/** A code that is certainly not this one. */
export const wrong = (code: string) =>
  code.replace(/./g, (digit) => String((Number(digit) + 1) % 10));

export type Account = { email: string; password: string; pin: string };

/** Signs in with password and PIN; answers the session's token and the app's record of its user. */
export async function openSession(
  address: string,
  { email, password, pin }: Account,
): Promise<{ token: string; user: object }> {
  const post = async (script: string, sent: object) => {
    const { body } = await askJson(`${address}/api/auth/${script}.php`, '', sent);
    if (!body.success) throw new Error(`${script} refused ${email}: ${JSON.stringify(body)}`);
    return body;
  };
  const { temp_token, user_id } = await post('ApiAuthLogin', { email, password });
  return post('ApiAuthVerifyPin', { temp_token, user_id, pin });
}

export const signIn = async ({ address }: Backend, account: Account) =>
  (await openSession(address, account)).token;
