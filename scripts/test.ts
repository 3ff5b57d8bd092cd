import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { needChromium } from './machine/chromium.ts';
import { Failure, run } from './machine/processes.ts';
import { makeApp } from './make/app.ts';
import { make } from './make.ts';

type Count = { passed: number; failed: number };

const reports = mkdtempSync(join(tmpdir(), 'vaylo-tests-'));
const total: Count = { passed: 0, failed: 0 };
const failures: string[] = [];

/**
 * Runs one check and prints its name, its time and, if it failed, what it said. `count` reads how
 * many tests it held; any other check counts as one.
 */
async function check(name: string, work: () => Promise<unknown>, count?: () => Count) {
  const start = performance.now();
  const failure = await work().then(
    () => undefined,
    (error: unknown) => error ?? new Error('failed'),
  );
  const time = `${((performance.now() - start) / 1000).toFixed(1)} s`;
  const result = readCount(count) ?? { passed: failure ? 0 : 1, failed: 0 };
  // A program can fail without a failed test: it crashed, or a file couldn't be read.
  if (failure && !result.failed) result.failed = 1;
  total.passed += result.passed;
  total.failed += result.failed;
  const tests = count ? `, ${result.passed} passed, ${result.failed} failed` : '';
  console.log(`${failure ? '✗' : '✓'} ${name} (${time}${tests})`);
  if (!failure) return true;
  failures.push(name);
  const said = failure instanceof Failure ? failure.output : String((failure as Error).stack);
  console.log(`${said.trim().replace(/^/gm, '    ')}\n`);
  return false;
}

function readCount(count?: () => Count) {
  try {
    return count?.();
  } catch {
    return undefined;
  }
}

const readReport = (file: string) => JSON.parse(readFileSync(join(reports, file), 'utf8'));

function countUnitTests(): Count {
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = readReport('unit.json');
  return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
}

function countBrowserTests(): Count {
  const { stats } = readReport('browser.json');
  if (stats.flaky) console.log(`  ${stats.flaky} browser tests passed only at the second try`);
  return { passed: stats.expected + stats.flaky, failed: stats.unexpected };
}

const start = performance.now();
await check('text catalogues and icons', make);
await Promise.all([
  check('format and lint', () =>
    run('biome', ['check', '--reporter=concise', '--max-diagnostics=50']),
  ),
  check('types, phone', () => run('tsc', ['--noEmit', '-p', 'tsconfig.json'])),
  check('types, browser', () => run('tsc', ['--noEmit', '-p', 'tsconfig.web.json'])),
  check('types, back end and scripts', () => run('tsc', ['--noEmit', '-p', 'backend'])),
  check(
    'unit tests',
    () => run('jest', ['--json', `--outputFile=${join(reports, 'unit.json')}`]),
    countUnitTests,
  ),
  check('Android bundle', () => makeApp('android')),
  (async () => {
    const ready = await Promise.all([
      check('browser build', () => makeApp('web')),
      check('Chromium', needChromium),
    ]);
    if (ready.includes(false)) return;
    await check(
      'browser tests',
      () =>
        run('playwright', ['test', '--reporter=dot,json'], {
          PLAYWRIGHT_JSON_OUTPUT_FILE: join(reports, 'browser.json'),
        }),
      countBrowserTests,
    );
  })(),
]);
rmSync(reports, { recursive: true, force: true });

const minutes = ((performance.now() - start) / 60_000).toFixed(1);
console.log(
  failures.length ? `\nFailed: ${failures.join(', ')}.` : `\nAll is well (${minutes} minutes).`,
);
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
