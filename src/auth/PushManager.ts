import { isLanguage, LANGUAGE_STORAGE_KEY } from '../i18n/languages';
import { API_BASE, APP_VERSION, PUSH_RELAY_BASE } from '../platform/config';
import { deviceId, isAndroid } from '../platform/device';
import { keyValueStore } from '../platform/keyValueStore';
import { pushModule } from '../platform/nativeModules';
import { readToken } from '../platform/session';
import { ask } from '../server/ask';

const PUSH_SWITCH_KEY = '@vaylo_notif_push';

/** How long a sign-out waits for a registration or its withdrawal, so that it works offline too. */
const PATIENCE_MS = 2500;

/** The relay's address for the native service, which speaks to it through a socket. */
export const relaySocketBase = (address: string) =>
  address
    .replace(/^https:/i, 'wss:')
    .replace(/^http:/i, 'ws:')
    .replace(/\/+$/, '');

const SCRIPT = '/profile/ApiDeviceToken.php';

/** The registration under way; signing out must not leave it to finish behind its back. */
let running: { controller: AbortController; done: Promise<void> } | undefined;

async function register(token: string, signal: AbortSignal) {
  const device_id = await deviceId();
  const device = { device_id, platform: 'android', app_version: APP_VERSION };
  const options = { token, signal, action: 'json' } as const;
  const { body } = await ask('POST', SCRIPT, 'register', device, options);
  if (body.success !== true || !body.topic || signal.aborted) return;
  await pushModule?.startPushService?.(
    String(body.topic),
    relaySocketBase(body.ntfy_url || PUSH_RELAY_BASE),
  );
  if (signal.aborted) return;
  await pushModule?.setCallAuth?.(API_BASE, token);

  const language = await keyValueStore.get(LANGUAGE_STORAGE_KEY);
  if (!isLanguage(language) || signal.aborted) return;
  const change = { preferred_lang: language };
  ask('POST', '/profile/ApiProfile.php', 'update', change, { token }).catch(() => {});
}

/** Counts the stops: a synchronisation that one of them has overtaken registers nobody. */
let stops = 0;

/**
 * Keeps the device's push registration in line with the session. Nothing here ever fails towards
 * the caller: the next start, sign-in or return to the app tries again.
 */
export const PushManager = {
  async syncFromAuth() {
    if (!isAndroid) return;
    const before = stops;
    const token = await readToken().catch(() => null);
    const isOff = (await keyValueStore.get(PUSH_SWITCH_KEY).catch(() => null)) === '0';
    if (stops !== before) return;
    await (token && !isOff ? PushManager.registerAndStart(token) : PushManager.stop());
  },

  async registerAndStart(token: string) {
    // The app's start and a sign-in may both ask; `stop` has to end either.
    const overtaken = running;
    overtaken?.controller.abort();
    const controller = new AbortController();
    const registration = register(token, controller.signal).catch(() => {});
    const done = Promise.all([overtaken?.done, registration]).then(() => {});
    running = { controller, done };
    await done;
  },

  /** Afterwards the device is unregistered and the native service silent, whatever was under way. */
  async stop() {
    stops++;
    if (running) {
      running.controller.abort();
      await running.done;
      running = undefined;
    }
    const token = await readToken().catch(() => null);
    // The sign-out that follows ends the token, so the request has to arrive before it.
    const options = { token, timeoutMs: PATIENCE_MS, action: 'json' } as const;
    if (token)
      await deviceId()
        .then((device_id) => ask('POST', SCRIPT, 'unregister', { device_id }, options))
        .catch(() => {});
    await pushModule?.stopPushService?.().catch(() => {});
  },
};
