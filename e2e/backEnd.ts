import { spawn } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

export type Account = { email: string; password: string; pin: string };

/** A development back end with the app, on a free port and with a data folder of its own. */
export async function startBackEnd() {
  const dataDir = await mkdtemp(join(tmpdir(), 'vaylo-'));
  const root = join(import.meta.dirname, '..');
  const child = spawn(join(root, 'node_modules/.bin/node'), ['backend/main.ts'], {
    cwd: root,
    env: { ...process.env, PORT: '0', HOST: '127.0.0.1', DATA_DIR: dataDir },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const closed = new Promise((resolve) => child.on('close', resolve));
  let output = '';
  const url = await new Promise<string>((resolve, reject) => {
    const read = (text: string) => {
      output += text;
      const address = /listening on (\S+)/.exec(output)?.[1];
      if (address) resolve(address);
    };
    child.stdout.setEncoding('utf8').on('data', read);
    child.stderr.setEncoding('utf8').on('data', read);
    child.on('close', () => reject(new Error(`The back end did not start:\n${output}`)));
  });

  async function post<Answer>(path: string, body: object): Promise<Answer> {
    const response = await fetch(`${url}${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    const text = await response.text();
    if (!response.ok) throw new Error(`${path} answered ${response.status}: ${text}`);
    return JSON.parse(text) as Answer;
  }

  return {
    url,
    post,
    /** What the back end has printed: errors of its scripts stand here. */
    output: () => output,
    async signIn({ email, password, pin }: Account) {
      const step = await post<{ temp_token: string; user_id: number }>(
        '/api/auth/ApiAuthLogin.php',
        { email, password },
      );
      return post<{ token: string; user: object }>('/api/auth/ApiAuthVerifyPin.php', {
        temp_token: step.temp_token,
        user_id: step.user_id,
        pin,
      });
    },
    /** The six digits of the latest e-mail to this address. */
    async mailedCode(email: string) {
      const mails = (await (
        await fetch(`${url}/outbox.json?to=${encodeURIComponent(email)}`)
      ).json()) as { subject: string; text: string }[];
      const code = /\b\d{6}\b/.exec(`${mails[0]?.text} ${mails[0]?.subject}`)?.[0];
      if (!code) throw new Error(`No code was sent to ${email}`);
      return code;
    },
    /** Moves the back end's clock, to see locks, codes and messages end. */
    moveClock: (ahead: number) => post('/clock', { ahead }),
    async stop() {
      child.kill();
      await closed;
      await rm(dataDir, { recursive: true, force: true });
    },
  };
}

export type BackEnd = Awaited<ReturnType<typeof startBackEnd>>;
