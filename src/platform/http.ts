export type HttpMethod = 'GET' | 'POST' | 'DELETE';

type Values = Record<string, string | number | boolean | undefined>;

export type HttpOptions = {
  /** Fields for the address; undefined ones are left out. */
  query?: Values;
  headers?: Record<string, string>;
  /** At most one of the three bodies. */
  json?: unknown;
  form?: Values;
  multipart?: FormData;
  timeoutMs?: number;
  signal?: AbortSignal;
  /** How much of the body has left, from 0 to 1. */
  onProgress?: (share: number) => void;
};

export type HttpAnswer<Body = unknown> = {
  /** The HTTP status; refusals come as answers too. */
  status: number;
  ok: boolean;
  /** The parsed JSON, or the text of an answer that isn't JSON. */
  body: Body;
};

/** No answer came: no network, the time ran out, or the caller gave up. */
export class NoAnswerError extends Error {
  readonly reason: 'network' | 'timeout' | 'aborted';

  constructor(reason: NoAnswerError['reason']) {
    super(`No answer (${reason})`);
    this.name = 'NoAnswerError';
    this.reason = reason;
  }
}

const encode = (values: Values) => {
  const pairs = new URLSearchParams();
  for (const [name, value] of Object.entries(values))
    if (value !== undefined) pairs.append(name, String(value));
  return pairs.toString();
};

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * One request. It answers every HTTP status and throws `NoAnswerError` alone. XMLHttpRequest
 * serves it on both platforms: it is the one that reports how far an upload is.
 */
export function request<Body = unknown>(
  method: HttpMethod,
  url: string,
  options: HttpOptions = {},
): Promise<HttpAnswer<Body>> {
  const { query, headers = {}, json, form, multipart, timeoutMs = 0, signal, onProgress } = options;
  const search = query ? encode(query) : '';
  const address = search ? `${url}${url.includes('?') ? '&' : '?'}${search}` : url;

  return new Promise((resolve, reject) => {
    if (signal?.aborted) return reject(new NoAnswerError('aborted'));
    const xhr = new XMLHttpRequest();
    const abort = () => xhr.abort();
    const fail = (reason: NoAnswerError['reason']) => () => {
      signal?.removeEventListener('abort', abort);
      reject(new NoAnswerError(reason));
    };
    xhr.open(method, address);
    xhr.timeout = timeoutMs;
    xhr.onerror = fail('network');
    xhr.ontimeout = fail('timeout');
    xhr.onabort = fail('aborted');
    xhr.onload = () => {
      signal?.removeEventListener('abort', abort);
      const { status, responseText } = xhr;
      resolve({ status, ok: status >= 200 && status < 300, body: parse(responseText) as Body });
    };
    if (onProgress)
      xhr.upload.onprogress = ({ loaded, total }) => total && onProgress(loaded / total);
    signal?.addEventListener('abort', abort);

    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    // A multipart body brings its own type, with the boundary in it.
    if (json !== undefined) xhr.setRequestHeader('Content-Type', 'application/json');
    if (form) xhr.setRequestHeader('Content-Type', 'application/x-www-form-urlencoded');
    xhr.send(json !== undefined ? JSON.stringify(json) : form ? encode(form) : (multipart ?? null));
  });
}
