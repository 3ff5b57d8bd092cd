import { defineConfig } from '@playwright/test';
import { CHROMIUM_ARGS, findChromium } from './scripts/machine/chromium.ts';
import { countBrowsers } from './scripts/machine/freeCores.ts';

// Read by each worker, too; only the first process decides on their number.
const isWorker = process.env.TEST_WORKER_INDEX !== undefined;

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/browser',
  testMatch: '**/*.test.ts',
  globalSetup: './e2e/buildApp.ts',
  fullyParallel: true,
  workers: isWorker ? undefined : countBrowsers(),
  // A wait ends as soon as the screen shows what it should: only a failure takes this long, and a
  // busy machine none of its tests.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    viewport: { width: 412, height: 915 },
    hasTouch: true,
    isMobile: true,
    locale: 'en-GB',
    colorScheme: 'dark',
    actionTimeout: 20_000,
    // Filming every test would take more of the processor than the tests themselves.
    trace: { mode: 'retain-on-failure', screenshots: false },
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: CHROMIUM_ARGS,
    },
  },
});
