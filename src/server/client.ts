import { textNow } from '../i18n/translations';
import type { LocalFile } from '../platform/facilities';
import { type HttpAnswer, NoAnswerError } from '../platform/http';
import { authHeaders, readToken } from '../platform/session';
import { type AskOptions, ask } from './ask';
import type {
  ActionOf,
  Answered,
  FilesOf,
  Method,
  Nothing,
  Refusal,
  ReplyOf,
  SendOf,
} from './contract.ts';
import type { Scripts } from './scripts.ts';

export type { OnProgress } from './ask';

/** Uploads have no limit: how long they take depends on the file. */
const PATIENCE_MS = 60_000;

/** What an operation rejects with. */
export class ApiError extends Error {
  /** The other person has blocked the one who asks. */
  readonly blocked?: true;
  /** The refusal's code, for those who have texts for it. */
  readonly code?: string;
  /** All that the refusal said. */
  readonly refusal?: Refusal;

  /** `message` is the server's own text; screens show one of theirs where it is empty. */
  constructor(
    message: string,
    { blocked, code, refusal }: { blocked?: boolean; code?: string; refusal?: Refusal } = {},
  ) {
    super(message);
    this.name = 'ApiError';
    if (blocked) this.blocked = true;
    if (code) this.code = code;
    if (refusal) this.refusal = refusal;
  }
}

export const getAuthHeaders = authHeaders;

/** Turns whatever stopped an operation into what its caller can show. `cause` tells a lost network. */
export function handleApiError(error: unknown): never {
  if (error instanceof NoAnswerError) {
    const failure = new ApiError(textNow('common.errors.noConnection'));
    failure.cause = error;
    throw failure;
  }
  throw error;
}

/** Throws where an answer is a refusal. Each script has its own way of saying so. */
export type FailureRule = (answer: HttpAnswer<Refusal>) => void;

/** An HTTP error is a failure everywhere; something on the way may have answered with a page. */
function refuseHttpError({ ok, status, body }: HttpAnswer<Refusal>) {
  if (ok) return;
  const ownText = textNow(status === 413 ? 'common.errors.tooLarge' : 'common.errors.server');
  throw new ApiError(body.message || ownText, { blocked: body.blocked, code: body.error });
}

/** The usual rule: the answer says `success`, or why not in `message`. */
export const needsSuccess: FailureRule = (answer) => {
  refuseHttpError(answer);
  const { success, message, error, blocked } = answer.body;
  if (!success) throw new ApiError(message ?? '', { blocked, code: error });
};

/** The profile's scripts say "done" with a status of 200, and why not in `error`. */
export const needsStatus200 =
  (failure: string): FailureRule =>
  (answer) => {
    refuseHttpError(answer);
    const { status, error } = answer.body;
    if (status !== 200) throw new ApiError(error || failure);
  };

export type CallOptions = Partial<
  Pick<AskOptions, 'timeoutMs' | 'signal' | 'onProgress' | 'fields' | 'key' | 'order'>
>;

/** What is sent, which may be left out where nothing has to be. */
type Sent<Send, Options> = Nothing extends Send
  ? [send?: Send, options?: Options]
  : [send: Send, options?: Options];

/**
 * The requests to one endpoint script, held to its contract; each answers the script's reply, or
 * rejects by the script's rule.
 */
export function scriptClient<Script extends keyof Scripts>(
  script: Script,
  rule: FailureRule = needsSuccess,
  habits: Pick<AskOptions, 'action'> = {},
) {
  type C = Scripts[Script];

  const call =
    <M extends Method>(method: M, files?: AskOptions['files']) =>
    async <Action extends ActionOf<C, M>>(
      action: Action,
      ...[send, options]: Sent<SendOf<C, M, Action>, CallOptions>
    ): Promise<Answered<ReplyOf<C, M, Action>>> => {
      try {
        const answer = await ask(method, script, action as never, (send ?? {}) as never, {
          timeoutMs: files ? 0 : PATIENCE_MS,
          ...habits,
          ...options,
          files,
          token: (await readToken()) ?? '',
        });
        const body: Refusal = typeof answer.body === 'object' && answer.body ? answer.body : {};
        rule({ ...answer, body });
        return body as Answered<ReplyOf<C, M, Action>>;
      } catch (error) {
        return handleApiError(error);
      }
    };

  return {
    /** GET, its fields in the address. */
    read: call('GET'),
    /** POST, its fields as JSON unless the options say otherwise. */
    write: call('POST'),
    /** DELETE, its fields in the address. */
    remove: call('DELETE'),
    /** POST with files. */
    upload: <Action extends ActionOf<C, 'POST'>>(
      action: Action,
      send: SendOf<C, 'POST', Action>,
      files: Partial<Record<FilesOf<C, 'POST', Action>, LocalFile>>,
      options?: CallOptions,
    ) => call('POST', files as AskOptions['files'])(action, ...([send, options] as never)),
  };
}
