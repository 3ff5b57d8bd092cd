import { spawn } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Mail } from '../core/outbox.ts';
import { ask, askJson } from './ask.ts';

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
  /** Ends the process and deletes its data. */
  stop: () => Promise<void>;
};

/**
 * Starts a back end of its own, with fresh demo data, on a free port. It runs as a process because
 * the test runner's Node.js and its modules aren't those that the back end needs.
 */
export async function startBackend(env: Record<string, string> = {}): Promise<Backend> {
  const dataDir = await mkdtemp(join(tmpdir(), 'vaylo-test-'));
  const child = spawn(join('node_modules', '.bin', 'node'), [join('backend', 'main.ts')], {
    env: { ...process.env, PORT: '0', DATA_DIR: dataDir, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const ended = new Promise<void>((resolve) => child.once('exit', () => resolve()));
  const stop = async () => {
    child.kill();
    await ended;
    await rm(dataDir, { recursive: true, force: true });
  };

  let output = '';
  const address = await new Promise<string | undefined>((resolve) => {
    const read = (text: Buffer) => {
      output += text;
      const found = /^listening on (\S+)/m.exec(output)?.[1];
      if (found) resolve(found);
    };
    child.stdout.on('data', read);
    child.stderr.on('data', read);
    ended.then(() => resolve(undefined));
  });
  if (!address) {
    await stop();
    throw new Error(`The back end did not start:\n${output}`);
  }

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
