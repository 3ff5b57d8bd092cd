import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from '@playwright/test';

/** A figure with the most that it should be. */
export type Figure = { name: string; value: number; unit: string; target?: number };

type StorageState = Awaited<ReturnType<typeof import('../../e2e/signInState.ts').signInState>>;

/** A window of a phone's size, with nothing cached and the processor slowed four times. */
export async function openPhone(browser: Browser, address: string, storageState?: StorageState) {
  const context = await browser.newContext({
    baseURL: address,
    viewport: { width: 412, height: 915 },
    hasTouch: true,
    isMobile: true,
    storageState,
  });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  const slowDown = (rate: number) => devTools.send('Emulation.setCPUThrottlingRate', { rate });
  await slowDown(4);
  await devTools.send('Network.enable');
  await devTools.send('Performance.enable');

  const scripts = new Set<string>();
  const bytes = { script: 0, all: 0 };
  devTools.on('Network.responseReceived', ({ requestId, type }) => {
    if (type === 'Script') scripts.add(requestId);
  });
  devTools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    bytes.all += encodedDataLength;
    if (scripts.has(requestId)) bytes.script += encodedDataLength;
  });

  return {
    page,
    devTools,
    /** Kilobytes as they came over the network. */
    transferred: () => ({ script: bytes.script / 1000, all: bytes.all / 1000 }),
    slowDown,
    /** Flicks from one height to another with a finger. */
    async swipe(from: number, to: number) {
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
        devTools.send('Input.dispatchTouchEvent', {
          type,
          touchPoints: y === undefined ? [] : [{ x: 200, y }],
        });
      await touch('touchStart', from);
      for (let step = 1; step <= 8; step++) {
        await touch('touchMove', from + ((to - from) * step) / 8);
        await wait(12);
      }
      await touch('touchEnd');
      await wait(150);
    },
    /** Notes from now on how long each frame takes. */
    watchFrames: () =>
      page.evaluate(`{
        globalThis.frames = [];
        let last = performance.now();
        const note = (now) => {
          frames.push(now - last);
          last = now;
          requestAnimationFrame(note);
        };
        requestAnimationFrame(note);
      }`),
    async framesSoFar() {
      const frames = await page.evaluate<number[]>('frames');
      return {
        longest: Math.max(...frames),
        /** Those that took more than two refreshes of the screen. */
        slow: frames.filter((time) => time > 34).length,
        all: frames.length,
      };
    },
    async heapInMegabytes() {
      await devTools.send('HeapProfiler.collectGarbage');
      const { metrics } = await devTools.send('Performance.getMetrics');
      return (metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? 0) / 1e6;
    },
    close: () => context.close(),
  };
}

export type Phone = Awaited<ReturnType<typeof openPhone>>;

/** Opens the app and answers after how many milliseconds something that matches was drawn. */
export async function timeUntil({ page, devTools }: Phone, selector: string): Promise<number> {
  await page.addInitScript(`globalThis.drawn = new Promise((resolve) => {
    const look = () => requestAnimationFrame(
      document.querySelector(${JSON.stringify(selector)}) ? () => resolve(performance.now()) : look,
    );
    look();
  })`);
  await page.goto('/', { waitUntil: 'commit' });
  // Playwright's own ways to wait leave a megabyte of its script in the page's memory.
  const { result } = await devTools.send('Runtime.evaluate', {
    expression: 'drawn',
    awaitPromise: true,
  });
  return result.value;
}

/** When something else than the background's colour was first drawn, in milliseconds. */
export async function firstPaint({ devTools }: Phone): Promise<number> {
  const expression = `performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0`;
  return (await devTools.send('Runtime.evaluate', { expression })).result.value;
}

/** The middle one of several tries; the machine's speed drifts. */
export async function median(tries: number, measure: () => Promise<Figure[]>): Promise<Figure[]> {
  const runs: Figure[][] = [];
  for (let index = 0; index < tries; index++) runs.push(await measure());
  return (runs[0] ?? []).map((figure, column) => {
    const values = runs.map((run) => run[column]?.value ?? 0).sort((a, b) => a - b);
    return { ...figure, value: values[Math.floor(tries / 2)] ?? 0 };
  });
}
