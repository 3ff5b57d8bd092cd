import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { createServer } from '../server.ts';
import { copyDemoData } from './demoData.ts';

// Runs the back ends of one test process, which is at the other end of the channel: loading the
// modules takes ten times longer than starting a back end once they are there.

export type Order = { id: number } & ({ appDir: string } | { stop: string });
export type Report = { id: number; address?: string; error?: string };

const running = new Map<string, { close: () => Promise<void>; dataDir: string }>();

async function start(appDir: string): Promise<string> {
  const dataDir = mkdtempSync(join(tmpdir(), 'vaylo-test-'));
  await copyDemoData(dataDir);
  const { server } = await createServer({ dataDir, appDir: resolve(appDir) });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  running.set(address, { close: () => server.close(), dataDir });
  return address;
}

async function stop(address: string) {
  const backend = running.get(address);
  if (!backend) return;
  running.delete(address);
  await backend.close();
  rmSync(backend.dataDir, { recursive: true, force: true });
}

process.on('message', async (order: Order) => {
  const report: Report = { id: order.id };
  try {
    if ('stop' in order) await stop(order.stop);
    else report.address = await start(order.appDir);
  } catch (error) {
    report.error = String((error as Error).stack);
  }
  process.send?.(report);
});
process.on('disconnect', () => process.exit());
process.on('exit', () => {
  for (const { dataDir } of running.values()) rmSync(dataDir, { recursive: true, force: true });
});
