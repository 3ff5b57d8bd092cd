// The way into every command: `node scripts/run.mjs start`. It runs before anything is installed,
// on whatever Node.js (18 or later) the machine has: plain JavaScript without dependencies. It
// installs the packages when they aren't those of the lock file and hands over to the command's own
// script, which runs on the Node.js that came with the packages.
import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { constants } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));

const env = {
  ...process.env,
  // Expo otherwise asks its servers for newer versions at every start, and waits when there is
  // no network.
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

const [command, ...rest] = process.argv.slice(2);
if (!isInstalled()) {
  console.log('Installing packages (a minute or two the first time) …');
  const code = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], env);
  if (code) {
    console.error('Installing the packages failed. Is there a network?');
    // Whoever reads the result of the tests looks for this line.
    if (command === 'test') console.log('\n0 passed, 1 failed');
    process.exit(code);
  }
}
process.exit(
  await run(
    join(root, 'node_modules', '.bin', 'node'),
    ['--disable-warning=ExperimentalWarning', join(root, 'scripts', `${command}.ts`), ...rest],
    env,
  ),
);

/** Runs a program to its end. Ctrl-C reaches it by itself; it ends first, then this process. */
function run(program, args, programEnv) {
  const child = spawn(program, args, { cwd: root, env: programEnv, stdio: 'inherit' });
  process.on('SIGINT', () => {});
  process.on('SIGTERM', () => child.kill('SIGTERM'));
  return new Promise((resolve) => {
    child.on('error', () => resolve(127));
    child.on('close', (code, signal) => resolve(code ?? 128 + (constants.signals[signal] ?? 0)));
  });
}

/** npm notes what it installed in the form of the lock file; both must name the same versions. */
function isInstalled() {
  const wanted = packagesOf(join(root, 'package-lock.json'));
  const installed = packagesOf(join(root, 'node_modules', '.package-lock.json'));
  return Object.entries(wanted).every(
    ([path, { version, optional }]) =>
      path === '' || (installed[path] ? installed[path].version === version : optional),
  );
}

function packagesOf(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8')).packages;
  } catch {
    return {};
  }
}
