import { NativeModules } from 'react-native';
import { LANGUAGE_STORAGE_KEY } from '../i18n/languages';
import { API_BASE } from '../platform/config';
import { keyValueStore } from '../platform/keyValueStore';
import { TOKEN_KEY } from '../platform/session';
import { answerRequests, type Reply } from '../platform/testing/answerRequests';

jest.mock('expo-application', () => ({ getAndroidId: () => 'phone-1' }));

/** What the native service was told, in order. */
let told: unknown[][];
const tell =
  (operation: string) =>
  async (...args: unknown[]) =>
    void told.push([operation, ...args]);

NativeModules.VayPushModule = {
  startPushService: tell('start'),
  setCallAuth: tell('auth'),
  stopPushService: tell('stop'),
};
// Read when the module loads, so the native module has to be there before.
const { PushManager } = require('./PushManager') as typeof import('./PushManager');

/** Answers registrations; gives back what the device asked for, in order. */
function backend(register: () => Reply | Promise<Reply>) {
  const sent = answerRequests(({ json }) =>
    (json as { action?: string }).action === 'register' ? register() : {},
  );
  return () =>
    sent.map(({ json }) => {
      const { action, preferred_lang } = json as Record<string, string>;
      return action ?? preferred_lang;
    });
}

const registered = (answer: object = {}): Reply => ({
  body: { success: true, topic: 42, ntfy_url: 'https://relay.example/', ...answer },
});

beforeEach(async () => {
  told = [];
  await keyValueStore.removeAll();
});

const START = ['start', '42', 'wss://relay.example'];
const AUTH = ['auth', API_BASE, 't1'];

test.each<[string, Record<string, string>, Reply, string[], unknown[][]]>([
  ['signed out', {}, registered(), [], [['stop']]],
  ['signed in', { [TOKEN_KEY]: 't1' }, registered(), ['register'], [START, AUTH]],
  [
    'signed in with a language',
    { [TOKEN_KEY]: 't1', [LANGUAGE_STORAGE_KEY]: 'de' },
    registered(),
    ['register', 'de'],
    [START, AUTH],
  ],
  [
    'switched off',
    { [TOKEN_KEY]: 't1', '@vaylo_notif_push': '0' },
    registered(),
    ['unregister'],
    [['stop']],
  ],
  [
    'registered without a topic',
    { [TOKEN_KEY]: 't1', [LANGUAGE_STORAGE_KEY]: 'de' },
    registered({ topic: '' }),
    ['register'],
    [],
  ],
  ['offline', { [TOKEN_KEY]: 't1' }, 'network', ['register'], []],
])('a device that is %s', async (_case, stored, answer, requests, service) => {
  for (const [key, value] of Object.entries(stored)) await keyValueStore.set(key, value);
  const asked = backend(() => answer);
  await PushManager.syncFromAuth();
  expect([asked(), told]).toEqual([requests, service]);
});

test('signing out during registrations leaves the device unregistered and silent', async () => {
  await keyValueStore.set(TOKEN_KEY, 't1');
  const answers: ((reply: Reply) => void)[] = [];
  const asked = backend(() => new Promise((resolve) => answers.push(resolve)));
  // The sync at the start still waits for its answer when the one after the sign-in begins.
  const syncs: Promise<void>[] = [];
  for (const count of [1, 2]) {
    syncs.push(PushManager.syncFromAuth());
    while (answers.length < count) await new Promise(setImmediate);
  }
  await PushManager.stop();
  for (const answer of answers) answer(registered());
  await Promise.all(syncs);
  expect([asked(), told]).toEqual([['register', 'register', 'unregister'], [['stop']]]);
});

test('signing out right after a sync has begun leaves nothing registered', async () => {
  await keyValueStore.set(TOKEN_KEY, 't1');
  const asked = backend(registered);
  const sync = PushManager.syncFromAuth();
  await PushManager.stop();
  await sync;
  expect([asked(), told]).toEqual([['unregister'], [['stop']]]);
});
