import { type HttpAnswer, NoAnswerError } from '../platform/http';
import { ask } from '../server/ask';
import type { SendOf } from '../server/contract.ts';
import type { Auth } from '../server/contracts/auth.ts';
import type { AuthReply } from './records';

type Options = { timeoutMs?: number; token?: string };

/** "ApiAuthLogin" stands for `/auth/ApiAuthLogin.php`. */
type Script = keyof Auth extends `/auth/${infer Name}.php` ? Name : never;

type Sent<Name extends Script> = SendOf<Auth[`/auth/${Name}.php`], 'POST', 'POST'>;

export type AuthAnswer = {
  reply: AuthReply;
  /** No answer came, or one with an HTTP error status: some screens say something else then. */
  isFailure: boolean;
};

/** Posts to a script under `/auth/`; throws `NoAnswerError` when no answer comes. */
export const postAuth = <Name extends Script>(
  script: Name,
  send: Sent<Name>,
  { timeoutMs = 60_000, token }: Options = {},
) =>
  ask('POST', `/auth/${script}.php` as '/auth/ApiAuthLogin.php', 'POST', send as never, {
    token: token ?? null,
    timeoutMs,
  }) as Promise<HttpAnswer<AuthReply>>;

/**
 * Asks a script under `/auth/` and never throws. Without an answer that is one of its replies (no
 * network, a gateway's error page) the reply is a refusal with the code `network_error`.
 */
export async function askAuth<Name extends Script>(
  script: Name,
  send: Sent<Name>,
  options?: Options,
): Promise<AuthAnswer> {
  try {
    const { ok, body } = await postAuth(script, send, options);
    if (body && typeof body === 'object')
      return { reply: { ...body, success: ok && !!body.success }, isFailure: !ok };
  } catch (error) {
    if (!(error instanceof NoAnswerError)) throw error;
  }
  return { reply: { success: false, error: 'network_error' }, isFailure: true };
}
