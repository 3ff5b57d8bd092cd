import { join } from 'node:path';
import type { Mail } from '../core/outbox.ts';
import { ask, askJson } from './ask.ts';
import { runBackend } from './callHost.ts';

export type Answer = {
  /** The HTTP status: the app reads some refusals only from 200, others only from an error. */
  status: number;
  // biome-ignore lint/suspicious/noExplicitAny: tests compare whatever came.
  body: any;
};

export type TestFile = { name: string; type: string; content: string | Uint8Array };

export type Backend = {
  /** Where it listens, without a slash at the end. */
  address: string;
  /** Posts JSON to an endpoint script ("auth/ApiLogin"), signed in when a token is given. */
  post: (script: string, body: object, token?: string) => Promise<Answer>;
  get: (script: string, token?: string) => Promise<Answer>;
  /** Posts one file in a form. */
  upload: (script: string, field: string, file: TestFile, token: string) => Promise<Answer>;
  /** The latest e-mail to this address. */
  mail: (to: string) => Promise<Mail | undefined>;
  /** Lets time pass: locks, codes and cooldowns end. It can't go back. */
  moveClock: (milliseconds: number) => Promise<void>;
  /** Ends it and deletes its data. */
  stop: () => Promise<void>;
};

/** Starts a back end of the test's own, with fresh demo data, on a free port. */
export async function startBackend(): Promise<Backend> {
  const { address, stop } = await runBackend(process.env.APP_DIR ?? join('dist', 'web'));

  const urlOf = (script: string) => {
    const [path, query = ''] = script.split('?');
    return `${address}/api/${path}.php?${query}`;
  };

  return {
    address,
    stop,
    post: (script, body, token) => askJson(urlOf(script), token, body),
    get: (script, token) => askJson(urlOf(script), token),
    upload: async (script, field, { name, type, content }, token) => {
      const head = `--part\r\ncontent-disposition: form-data; name="${field}"; filename="${name}"`;
      const { status, content: answer } = await ask(urlOf(script), {
        method: 'POST',
        headers: {
          'content-type': 'multipart/form-data; boundary=part',
          authorization: `Bearer ${token}`,
        },
        body: Buffer.concat([
          Buffer.from(`${head}\r\ncontent-type: ${type}\r\n\r\n`),
          Buffer.from(content),
          Buffer.from('\r\n--part--\r\n'),
        ]),
      });
      return { status, body: JSON.parse(answer.toString()) };
    },
    mail: async (to) =>
      (await askJson(`${address}/outbox.json?to=${encodeURIComponent(to)}`)).body[0] as Mail,
    moveClock: async (ahead) => {
      await askJson(`${address}/clock`, '', { ahead });
    },
  };
}
