import { type ChildProcess, spawn } from 'node:child_process';
import { connect } from 'node:net';
import { delimiter, join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { ROOT } from '../make/output.ts';

/** A program that ended badly, with all that it had printed. */
export class Failure extends Error {
  readonly output: string;

  constructor(command: string, output: string) {
    super(`${command} failed`);
    this.output = output;
  }
}

/** The programs of the packages come first, among them the Node.js that they need. */
const PATH = [join(ROOT, 'node_modules', '.bin'), process.env.PATH].join(delimiter);

const running = new Set<ChildProcess>();
process.on('exit', () => {
  // A build is too busy to hear a polite request and would go on for half a minute.
  for (const child of running)
    child.kill(child.spawnargs.includes('export') ? 'SIGKILL' : 'SIGTERM');
});
const stop = () => process.exit(130);

/** Whatever ends this process while a program runs ends the program too. */
function endTogether(child: ChildProcess) {
  if (!running.size) process.on('SIGINT', stop).on('SIGTERM', stop);
  running.add(child);
  child.on('close', () => {
    running.delete(child);
    if (!running.size) process.off('SIGINT', stop).off('SIGTERM', stop);
  });
}

/** Runs a program quietly to its end and answers what it printed. */
export function run(program: string, args: string[], env: Record<string, string> = {}) {
  return new Promise<string>((resolve, reject) => {
    const child = spawn(program, args, {
      cwd: ROOT,
      env: { ...process.env, PATH, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    endTogether(child);
    let output = '';
    for (const stream of [child.stdout, child.stderr])
      stream.setEncoding('utf8').on('data', (text: string) => {
        output += text;
      });
    const command = [program, ...args].join(' ');
    child.on('error', (error) => reject(new Failure(command, error.message)));
    child.on('close', (code) => {
      if (code === 0) resolve(output);
      else reject(new Failure(command, stripVTControlCharacters(output)));
    });
  });
}

/** Runs a program that talks to the person at this terminal. */
export function show(program: string, args: string[], env: Record<string, string> = {}) {
  return new Promise<void>((resolve, reject) => {
    const child = spawn(program, args, {
      cwd: ROOT,
      env: { ...process.env, PATH, ...env },
      stdio: 'inherit',
    });
    endTogether(child);
    child.on('error', reject);
    child.on('close', (code) => {
      if (code) reject(new Error(`${program} ended with code ${code}`));
      else resolve();
    });
  });
}

/** Does a command's work; what went wrong is told in words instead of a stack. */
export async function command(work: () => Promise<void>) {
  try {
    await work();
  } catch (error) {
    console.error(error instanceof Failure ? error.output : (error as Error).message);
    process.exit(1);
  }
}

export function isTaken(port: number): Promise<boolean> {
  return new Promise((resolve) => {
    const socket = connect(port, '127.0.0.1');
    socket.on('connect', () => resolve(true)).on('error', () => resolve(false));
    socket.on('connect', () => socket.destroy());
  });
}
