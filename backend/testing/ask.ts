import { request } from 'node:http';

export type Asked = {
  method?: string;
  headers?: Record<string, string>;
  body?: string | Uint8Array;
};

/**
 * One plain request. The app's test set-up replaces `fetch` by the phone's, which has no network
 * here, so tests ask with Node.js's own client.
 */
export const ask = (url: string, { body, ...options }: Asked = {}) =>
  new Promise<{ status: number; type: string; saveAs: string; kept: string; content: Buffer }>(
    (resolve, reject) => {
      const sent = request(url, options, (answer) => {
        const parts: Buffer[] = [];
        answer.on('data', (part: Buffer) => parts.push(part));
        answer.on('error', reject);
        answer.on('end', () =>
          resolve({
            status: answer.statusCode ?? 0,
            type: answer.headers['content-type'] ?? '',
            saveAs: answer.headers['content-disposition'] ?? '',
            kept: answer.headers['cache-control'] ?? '',
            content: Buffer.concat(parts),
          }),
        );
      });
      sent.on('error', reject);
      sent.end(body);
    },
  );

export const askJson = async (url: string, token = '', body?: object) => {
  const { status, content } = await ask(url, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${token}` },
    body: body && JSON.stringify(body),
  });
  return { status, body: JSON.parse(content.toString()) };
};
