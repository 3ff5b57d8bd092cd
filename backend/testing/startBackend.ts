import { spawn } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Mail } from '../core/outbox.ts';

export type Backend = {
  /** Where it listens, without a slash at the end. */
  address: string;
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

  return {
    address,
    stop,
    mail: async (to) => {
      const answer = await fetch(`${address}/outbox.json?to=${encodeURIComponent(to)}`);
      return ((await answer.json()) as Mail[])[0];
    },
    moveClock: async (milliseconds) => {
      await fetch(`${address}/clock`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ ahead: milliseconds }),
      });
    },
  };
}
