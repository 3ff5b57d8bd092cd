import { API_BASE } from '../platform/config';
import { type HttpAnswer, NoAnswerError, request } from '../platform/http';
import { bearer } from '../platform/session';
import type { AuthReply } from './records';

type Options = { timeoutMs?: number; token?: string };

export type AuthAnswer = {
  reply: AuthReply;
  /** No answer came, or one with an HTTP error status: some screens say something else then. */
  isFailure: boolean;
};

/** Posts to a script under `/auth/`; throws `NoAnswerError` when no answer comes. */
export const postAuth = (
  script: string,
  json: object,
  { timeoutMs = 60_000, token }: Options = {},
): Promise<HttpAnswer<AuthReply>> =>
  request<AuthReply>('POST', `${API_BASE}/auth/${script}.php`, {
    headers: { Accept: 'application/json', ...(token && bearer(token)) },
    json,
    timeoutMs,
  });

/**
 * Asks a script under `/auth/` and never throws. Without an answer that is one of its replies (no
 * network, a gateway's error page) the reply is a refusal with the code `network_error`.
 */
export async function askAuth(
  script: string,
  json: object,
  options?: Options,
): Promise<AuthAnswer> {
  try {
    const { ok, body } = await postAuth(script, json, options);
    if (body && typeof body === 'object')
      return { reply: { ...body, success: ok && !!body.success }, isFailure: !ok };
  } catch (error) {
    if (!(error instanceof NoAnswerError)) throw error;
  }
  return { reply: { success: false, error: 'network_error' }, isFailure: true };
}
