import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { makeBundle } from '../phone/bundle.ts';
import { needChromium } from './machine/chromium.ts';
import { Failure, run } from './machine/processes.ts';
import { findTests } from './machine/testFiles.ts';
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
  return { passed: stats.expected, failed: stats.unexpected };
}

function countPhoneTests(): Count {
  const report = readFileSync(join(reports, 'phone.tap'), 'utf8');
  const read = (what: string) =>
    Number(new RegExp(`^# ${what} (\\d+)`, 'm').exec(report)?.[1] ?? 0);
  return { passed: read('pass'), failed: read('fail') + read('cancelled') };
}

/** `npm test -- talk wallet` runs what has one of these words in its path or name. */
const words = process.argv.slice(2);
const tests = {
  unit: findTests('unit', words),
  phone: findTests('phone', words),
  browser: findTests('browser', words),
};
if (words.length) {
  process.env.QUICK_BUILD ??= '1';
  if (!Object.values(tests).flat().length) console.log(`No test is about ${words.join(' or ')}.`);
}

const start = performance.now();
await check('text catalogues and icons', make);

const quickChecks = [
  check('format and lint', () =>
    run('biome', ['check', '--reporter=concise', '--max-diagnostics=50']),
  ),
  check('types, phone', () => run('tsc', ['--noEmit', '-p', 'tsconfig.json'])),
  check('types, browser', () => run('tsc', ['--noEmit', '-p', 'tsconfig.web.json'])),
  check('types, back end and scripts', () => run('tsc', ['--noEmit', '-p', 'backend'])),
  check('types, phone tests', () => run('tsc', ['--noEmit', '-p', 'phone'])),
];

const unitTests =
  tests.unit.length > 0 &&
  check(
    'unit tests',
    () =>
      run('jest', [
        '--json',
        `--outputFile=${join(reports, 'unit.json')}`,
        ...(words.length ? ['--runTestsByPath', ...tests.unit] : []),
      ]),
    countUnitTests,
  );

const browserIsReady =
  tests.browser.length > 0 &&
  Promise.all([check('browser build', () => makeApp('web')), check('Chromium', needChromium)]);

/** One after the other: each takes more than a gigabyte. */
async function makeAndroid() {
  if (!words.length) await check('Android bundle', () => makeApp('android'));
  return tests.phone.length > 0 && check('bundle for phone tests', makeBundle);
}

const [phoneIsReady, browserParts] = await Promise.all([
  makeAndroid(),
  browserIsReady,
  unitTests,
  ...quickChecks,
]);

// Both wait for what a person would see, and start when the machine is theirs.
if (phoneIsReady)
  await check(
    'phone tests',
    () =>
      run('node', [
        '--test',
        '--test-reporter=spec',
        '--test-reporter-destination=stdout',
        '--test-reporter=tap',
        `--test-reporter-destination=${join(reports, 'phone.tap')}`,
        ...tests.phone,
      ]),
    countPhoneTests,
  );
if (browserParts && !browserParts.includes(false))
  await check(
    'browser tests',
    () =>
      run('playwright', ['test', '--reporter=dot,json', ...tests.browser], {
        PLAYWRIGHT_JSON_OUTPUT_FILE: join(reports, 'browser.json'),
      }),
    countBrowserTests,
  );
rmSync(reports, { recursive: true, force: true });

const minutes = ((performance.now() - start) / 60_000).toFixed(1);
console.log(
  failures.length ? `\nFailed: ${failures.join(', ')}.` : `\nAll is well (${minutes} minutes).`,
);
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
