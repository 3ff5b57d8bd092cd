import { chromium } from '@playwright/test';
import { startBackend } from '../backend/testing/startBackend.ts';
import { measureCalls } from './bench/calls.ts';
import { measureConversation } from './bench/conversation.ts';
import { measureFeed } from './bench/feed.ts';
import { measureFirstScreens } from './bench/firstScreens.ts';
import { CHROMIUM_ARGS, needChromium } from './machine/chromium.ts';
import { command } from './machine/processes.ts';
import { makeApp } from './make/app.ts';
import { make } from './make.ts';

const MEASURES = [measureFirstScreens, measureFeed, measureConversation, measureCalls];

await command(async () => {
  await make();
  await makeApp('web');
  const executablePath = await needChromium();
  const browser = await chromium.launch({ executablePath, args: CHROMIUM_ARGS });
  const backend = await startBackend();
  try {
    console.log('A phone-sized window, the processor slowed four times, nothing cached:');
    for (const measure of MEASURES)
      for (const { name, value, unit, target } of await measure(browser, backend)) {
        const figure = `${value.toFixed(value < 10 ? 1 : 0)} ${unit}`.padStart(10);
        const verdict = target && `${value > target ? 'over' : 'within'} ${target} ${unit}`;
        console.log(`  ${name.padEnd(40)}${figure}   ${verdict ?? ''}`);
      }
  } finally {
    await browser.close();
    await backend.stop();
  }
});
