import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './processes.ts';

/** Starts in half the time, and has no PDF viewer. */
const SHELL = 'chromium-headless-shell';
const WHOLE = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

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
export const findChromium = () => process.env.CHROMIUM || find([SHELL, ...WHOLE]);

/** The same for tests that need all of it. */
export const findWholeChromium = () =>
  process.env.CHROMIUM?.endsWith(SHELL) ? find(WHOLE) : process.env.CHROMIUM || find(WHOLE);

function find(names: string[]): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram);
}

/** Installs Debian's Chromium where none is found. */
export async function needChromium(): Promise<string> {
  const found = findChromium();
  if (found && findWholeChromium()) return found;
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
  try {
    console.log('Installing Chromium for the browser tests …');
    const install = ['install', '-y', '--no-install-recommends'];
    // Not every system has the last one, and the tests run without it.
    for (const args of [['update'], [...install, 'chromium'], [...install, SHELL]]) {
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
