import { availableParallelism, cpus, freemem } from 'node:os';

const LOOK_MS = 500;
/** A browser with its pages, its back end and the test that drives it. */
const CORES_EACH = 1.5;
const MEMORY_EACH = 1024 ** 3;

/** How many browsers this machine serves beside what else it does at the moment. */
export function countBrowsers(): number {
  const before = readTimes();
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, LOOK_MS);
  const after = readTimes();
  const idle = (after.idle - before.idle) / (after.all - before.all || 1);
  const cores = Math.min(idle * cpus().length, availableParallelism());
  return Math.max(1, Math.round(Math.min(cores / CORES_EACH, freemem() / MEMORY_EACH)));
}

function readTimes() {
  const times = cpus().map((cpu) => cpu.times);
  const idle = times.reduce((sum, time) => sum + time.idle, 0);
  const all = times.reduce(
    (sum, { user, nice, sys, idle, irq }) => sum + user + nice + sys + idle + irq,
    0,
  );
  return { idle, all };
}
