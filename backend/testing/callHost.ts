import { type ChildProcess, fork } from 'node:child_process';
import { join } from 'node:path';
// The test runner may have stopped its own.
import { clearTimeout, setTimeout } from 'node:timers';
import type { Order, Report } from './host.ts';

/** How long the process waits for the next test's back end. */
const IDLE_MS = 3000;

type Host = { child: ChildProcess; waiting: Map<number, (report: Report) => void> };

let host: Host | undefined;
let running = 0;
let count = 0;
let idle: NodeJS.Timeout | undefined;

/**
 * Back ends run in a process of their own, because the test runner's Node.js and its modules aren't
 * those that they need.
 */
function openHost(): Host {
  const child = fork(join('backend', 'testing', 'host.ts'), {
    execPath: join('node_modules', '.bin', 'node'),
    execArgv: ['--disable-warning=ExperimentalWarning'],
  });
  const waiting: Host['waiting'] = new Map();
  child.on('message', (report: Report) => waiting.get(report.id)?.(report));
  child.on('exit', (code, signal) => {
    if (host?.child === child) host = undefined;
    for (const [id, hear] of waiting) hear({ id, error: `The back end ended: ${code ?? signal}` });
  });
  return { child, waiting };
}

async function tell(order: { appDir: string } | { stop: string }) {
  host ??= openHost();
  const { child, waiting } = host;
  child.ref();
  child.channel?.ref();
  const id = ++count;
  const { address = '', error } = await new Promise<Report>((resolve) => {
    waiting.set(id, resolve);
    child.send({ id, ...order } satisfies Order);
  });
  waiting.delete(id);
  if (error) throw new Error(error);
  return address;
}

/** Starts a back end on its own copy of the demo data; answers its address and how to end it. */
export async function runBackend(appDir: string) {
  enter();
  try {
    const address = await tell({ appDir });
    return {
      address,
      stop: async () => {
        // A host that has ended by itself took its back ends with it.
        if (host) await tell({ stop: address });
        leave();
      },
    };
  } catch (error) {
    leave();
    throw error;
  }
}

function enter() {
  clearTimeout(idle);
  running++;
}

function leave() {
  running--;
  if (running || !host) return;
  const { child } = host;
  // Nobody's end waits for an idle host.
  child.unref();
  child.channel?.unref();
  idle = setTimeout(() => {
    child.disconnect();
    host = undefined;
  }, IDLE_MS).unref();
}
