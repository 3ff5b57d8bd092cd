import { API_BASE } from '../config';

export type SentRequest = {
  method: string;
  /** Behind the API's base, with the query: `/auth/ApiLogin.php`. */
  path: string;
  headers: Record<string, string>;
  /** The parsed body of a JSON request. */
  json?: unknown;
};

/** An answer, or why none came. */
export type Reply = { status?: number; body?: unknown } | 'network' | 'timeout';

/**
 * Answers every request that the app sends from now on. Gives back the list of them, which grows in
 * the order in which they leave.
 */
export function answerRequests(answer: (request: SentRequest) => Reply | Promise<Reply>) {
  const sent: SentRequest[] = [];

  class FakeRequest {
    status = 0;
    responseText = '';
    timeout = 0;
    upload = {};
    onload = () => {};
    onerror = () => {};
    ontimeout = () => {};
    onabort = () => {};
    private isOver = false;
    private request: SentRequest = { method: '', path: '', headers: {} };

    open(method: string, url: string) {
      this.request = { method, path: url.replace(API_BASE, ''), headers: {} };
    }

    setRequestHeader(name: string, value: string) {
      this.request.headers[name] = value;
    }

    async send(body: unknown) {
      if (typeof body === 'string') this.request.json = JSON.parse(body);
      sent.push(this.request);
      const reply = await answer(this.request);
      if (this.isOver) return;
      this.isOver = true;
      if (reply === 'network') return this.onerror();
      if (reply === 'timeout') return this.ontimeout();
      this.status = reply.status ?? 200;
      this.responseText =
        typeof reply.body === 'string' ? reply.body : JSON.stringify(reply.body ?? {});
      this.onload();
    }

    abort() {
      if (this.isOver) return;
      this.isOver = true;
      this.onabort();
    }
  }

  Object.assign(globalThis, { XMLHttpRequest: FakeRequest });
  return sent;
}
