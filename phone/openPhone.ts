/**
 * Runs the app's real Android bundle in Node.js against a real back end. Stand-ins play the native
 * side of React Native and Expo; time passes only while a test waits, and up to 50 times faster.
 *
 * What it can't show: whether something is cut off, covered or smooth. Nothing is drawn or measured,
 * and lists believe that every row is 60 points high.
 *
 * A native module without a stand-in answers every call with a promise of nothing, and the test's
 * output names it: "No stand-in for ExpoPrint.printToFileAsync". Write what the feature needs as a
 * file in `native/` and list it in `native/areas.ts`:
 *
 *     export const printing: Area = () => ({
 *       expo: { ExpoPrint: { printToFileAsync: async () => ({ uri: 'file:///print.pdf' }) } },
 *     });
 *
 * Modules of other libraries stand under `modules`, views of Expo's libraries with their props under
 * `views`. Other views need nothing: `phone.report('RNCWebView', 'onMessage', { data: 'paid' })`.
 */

import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { type Account, openSession } from '../backend/testing/signIn.ts';
import { forget, pass } from './engine/clock.ts';
import { createDevice } from './engine/device.ts';
import { installModules } from './engine/modules.ts';
import { createRealm, type Realm } from './engine/runtime.ts';
import { createPerson } from './person.ts';
import { installViews } from './views/views.ts';

export type PhoneOptions = {
  /** The path of the plain bundle. */
  bundle: string;
  backend: { address: string };
  /** Whoever is signed in; nobody when left out. */
  as?: Account;
  /** The link that opens the app. */
  link?: string;
  /** The phone's own language, as "de-CH". */
  language?: string;
  /** What the app has kept since an earlier start. */
  store?: Record<string, string>;
};

export type Phone = Awaited<ReturnType<typeof openPhone>>;

/** Starts the app on a phone of its own and waits for its first screen. */
export async function openPhone(options: PhoneOptions) {
  const { bundle, backend, as, link = null, language = 'en-GB' } = options;
  const store = { ...options.store, ...(as && (await signedIn(backend.address, as))) };

  /** What the app lets the native side call, by name. */
  const app: Record<string, () => Realm> = {};
  const device = createDevice({
    ...{ backend: backend.address, language, link, store },
    emit: (event, value) => app.RCTDeviceEventEmitter?.().emit(event, value),
  });
  const realm = createRealm(device);
  realm.RN$registerCallableModule = (name: string, get: () => Realm) => {
    app[name] = get;
  };
  installModules(realm, device);
  const surface = installViews(realm, device);
  read(bundle).runInContext(realm);
  device.later(() =>
    app.AppRegistry?.().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }),
  );

  const person = createPerson(device, surface);
  await pass(10_000, () => person.controls().length > 0);
  return {
    ...person,
    /** The calls to native modules so far, as "AudioPlayer.play()". */
    calls: (pattern: RegExp) => device.calls.filter((call) => pattern.test(call)),
    /** What the app threw, or wrote to the console as an error. */
    errors: device.errors,
    /** Native parts that the app asked for and that have no stand-in yet. */
    missing: device.missing,
    /** What the app keeps for its next start. */
    store: () => Object.fromEntries(device.store),
    close: () => {
      forget(device);
      for (const end of device.endings) end();
    },
  };
}

/** What the app has stored after this user signed in. */
async function signedIn(address: string, account: Account) {
  const { token, user } = await openSession(address, account);
  return { userToken: token, userData: JSON.stringify(user) };
}

const scripts = new Map<string, Script>();

/** Read once for all phones. */
function read(bundle: string): Script {
  const script =
    scripts.get(bundle) ?? new Script(readFileSync(bundle, 'utf8'), { filename: 'app.js' });
  scripts.set(bundle, script);
  return script;
}
