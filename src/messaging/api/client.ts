import { textNow } from '../../i18n/translations';
import { API_BASE } from '../../platform/config';
import type { LocalFile } from '../../platform/facilities';
import { addFile } from '../../platform/filePart';
import { type HttpMethod, type HttpOptions, NoAnswerError, request } from '../../platform/http';
import { authHeaders } from '../../platform/session';

/** Uploads have no limit: how long they take depends on the file. */
const PATIENCE_MS = 60_000;

/** What every operation of the four clients rejects with. */
export class ApiError extends Error {
  /** The other person has blocked the one who asks. */
  readonly blocked?: true;

  /** `message` is the server's own text; screens show one of theirs where it is empty. */
  constructor(message: string, isBlocked = false) {
    super(message);
    this.name = 'ApiError';
    if (isBlocked) this.blocked = true;
  }
}

/** What a script answers beside the fields of an operation. */
export type ApiReply = {
  success?: boolean;
  message?: string;
  blocked?: boolean;
  status?: unknown;
  error?: string;
};

/** Throws at a refusal. */
type Check = (reply: ApiReply) => void;

/** Hears how much of a file has left, from 0 to 1. */
export type OnProgress = (share: number) => void;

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

const checkSuccess: Check = ({ success, message }) => {
  if (!success) throw new ApiError(message ?? '');
};

async function call<Reply>(
  method: HttpMethod,
  script: string,
  check: Check,
  options: HttpOptions,
): Promise<Reply> {
  try {
    const { ok, status, body } = await request(method, `${API_BASE}${script}`, {
      timeoutMs: PATIENCE_MS,
      ...options,
      headers: await getAuthHeaders(),
    });
    // Something between the app and the server may answer with a page of its own.
    const reply: ApiReply = typeof body === 'object' && body ? body : {};
    if (!ok) {
      const ownText = textNow(status === 413 ? 'common.errors.tooLarge' : 'common.errors.server');
      throw new ApiError(reply.message || ownText, !!reply.blocked);
    }
    check(reply);
    return reply as Reply;
  } catch (error) {
    return handleApiError(error);
  }
}

/** The requests to one endpoint script; each answers the script's reply, or rejects. */
export const scriptClient = (script: string, check: Check = checkSuccess) => ({
  read: <Reply>(action: string, query: HttpOptions['query'] = {}) =>
    call<Reply>('GET', script, check, { query: { action, ...query } }),

  write: <Reply>(action: string, json: object = {}, query: HttpOptions['query'] = {}) =>
    call<Reply>('POST', script, check, { query: { action, ...query }, json }),

  writeForm: <Reply>(action: string, form: HttpOptions['form']) =>
    call<Reply>('POST', script, check, { query: { action }, form }),

  remove: <Reply>(query: HttpOptions['query']) => call<Reply>('DELETE', script, check, { query }),

  upload: async <Reply>(
    action: string,
    fields: Record<string, string | number>,
    files: Record<string, LocalFile | undefined>,
    onProgress?: OnProgress,
  ) => {
    const multipart = new FormData();
    for (const [name, value] of Object.entries(fields)) multipart.append(name, String(value));
    for (const [name, file] of Object.entries(files))
      if (file) await addFile(multipart, name, file);
    const query = { action };
    return call<Reply>('POST', script, check, { query, multipart, onProgress, timeoutMs: 0 });
  },
});
