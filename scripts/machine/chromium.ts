import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './processes.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

export const CHROMIUM_ARGS = [
  // A camera and a microphone that need no device and no consent.
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  '--autoplay-policy=no-user-gesture-required',
  // Without these Chromium calls its maker's servers, and waits where there is no network.
  '--disable-quic',
  '--no-first-run',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

/** The browser that the tests drive: the setting `CHROMIUM`, or what the machine has. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(delimiter))
    for (const name of NAMES) if (isProgram(join(folder, name))) return join(folder, name);
  return undefined;
}

/** Installs Debian's Chromium where none is found. */
export async function needChromium(): Promise<string> {
  const found = findChromium();
  if (found) return found;
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
  try {
    console.log('Installing Chromium for the browser tests …');
    for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium']]) {
      const [program = '', ...rest] = [...asRoot, 'apt-get', ...args];
      await run(program, rest, { DEBIAN_FRONTEND: 'noninteractive' });
    }
  } catch {
    // Said below, with what to do about it.
  }
  const installed = findChromium();
  if (installed) return installed;
  throw new Error(
    'The browser tests need Chromium. Install it ("apt-get install chromium" on Debian), or set CHROMIUM to the path of a Chromium or Chrome.',
  );
}

function isProgram(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
