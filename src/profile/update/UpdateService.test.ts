import { beforeEach, expect, jest, test } from '@jest/globals';
import { NativeModules } from 'react-native';
import { keyValueStore } from '../../platform/keyValueStore';
import { answerRequests, type Reply } from '../../platform/testing/answerRequests';
import {
  checkForUpdate,
  dismissUpdate,
  downloadAndInstall,
  type UpdateManifest,
} from './UpdateService';

jest.mock('expo-application', () => ({ nativeBuildVersion: '379' }));

/** The file system of the phone: one download that the server answers with `status`. */
const mockFile = { status: 200, hash: 'abc123', removed: 0 };

jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    fs: {
      dirs: { CacheDir: '/cache' },
      hash: async () => mockFile.hash,
      unlink: async () => void mockFile.removed++,
    },
    config: () => ({
      fetch: () => ({
        progress: async (_settings: object, report: (written: string, total: string) => void) => {
          report('5', '10');
          report('5', '-1');
          return { info: () => ({ status: mockFile.status }) };
        },
      }),
    }),
  },
}));

const MANIFEST: UpdateManifest = { latestCode: 380, url: 'https://a/b.apk', sha256: 'ABC123' };

beforeEach(async () => {
  Object.assign(mockFile, { status: 200, hash: 'abc123', removed: 0 });
  await keyValueStore.removeAll();
});

const manifest = (change: object = {}): Reply => ({ body: { ...MANIFEST, ...change } });

test.each<[string, Reply[], object]>([
  ['a newer build', [manifest()], { state: 'available', dismissed: false }],
  ['the same build', [manifest({ latestCode: 379 })], { state: 'none' }],
  [
    'one that is too old',
    [manifest({ latestCode: 1, minSupportedCode: 380 })],
    { state: 'forced' },
  ],
  [
    'a lowest build that is no number',
    [manifest({ latestCode: 1, minSupportedCode: '380' })],
    { state: 'none' },
  ],
  ['a broken first manifest', [manifest({ sha256: 1 }), manifest()], { state: 'available' }],
  ['no manifest there', [{ status: 404 }, manifest()], { state: 'available' }],
  ['no network', ['network', 'timeout'], { state: 'none', isUnknown: true }],
])('the check tells of %s', async (_name, replies, result) => {
  const sent = answerRequests(() => replies[sent.length - 1] ?? 'network');
  expect(await checkForUpdate()).toMatchObject({ currentCode: 379, ...result });
  expect(sent).toHaveLength(replies.length);
});

test('a build that was put off stays so until there is another one', async () => {
  await dismissUpdate(380);
  answerRequests(() => manifest());
  expect(await checkForUpdate()).toMatchObject({ dismissed: true });
  answerRequests(() => manifest({ latestCode: 381 }));
  expect(await checkForUpdate()).toMatchObject({ dismissed: false });
});

test('only a whole package with the right digest reaches the installer, one at a time', async () => {
  const steps: unknown[] = [];
  const installed: string[] = [];
  const run = () =>
    downloadAndInstall(MANIFEST, {
      onStep: (step) => steps.push(step),
      onProgress: (share) => steps.push(share),
    });

  expect(await run()).toMatchObject({ ok: false, reason: 'install' });
  NativeModules.VayUpdateModule = { installApk: async (path: string) => installed.push(path) };
  const first = run();
  expect(await run()).toEqual({ ok: false, reason: 'busy' });
  expect(await first).toEqual({ ok: true });
  expect(steps.slice(-4)).toEqual(['downloading', 0.5, 'verifying', 'installing']);

  mockFile.hash = 'other';
  expect(await run()).toEqual({ ok: false, reason: 'hash', detail: 'other' });
  Object.assign(mockFile, { status: 206, removed: 0 });
  expect(await run()).toEqual({ ok: false, reason: 'download', detail: 'HTTP 206' });
  // The one before it, and the one that came.
  expect(mockFile.removed).toBe(2);
  expect(installed).toEqual(['/cache/vaylo-update-380.apk']);
});
