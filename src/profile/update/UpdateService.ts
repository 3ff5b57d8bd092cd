import { downloadToCache, hashFile, installedBuild, removeFile } from '../../platform/appPackage';
import {
  UPDATE_FORCE_DEV,
  UPDATE_VERSION_URL,
  UPDATE_VERSION_URL_FALLBACK,
} from '../../platform/config';
import { isAndroid } from '../../platform/device';
import { request } from '../../platform/http';
import { keyValueStore } from '../../platform/keyValueStore';
import { updateModule } from '../../platform/nativeModules';

/** What the download site says of the newest build. */
export type UpdateManifest = {
  /** The number of the newest build, which grows with each. */
  latestCode: number;
  url: string;
  sha256: string;
  /** Older builds than this may no longer run. */
  minSupportedCode?: number;
  /** The version as people read it. */
  latest?: string;
  /** A page that tells what is new. */
  changelog?: string;
};

export type UpdateCheckResult = { currentCode: number } & (
  | {
      state: 'none';
      /** Nobody could say whether there is a newer build. */
      isUnknown?: true;
    }
  | { state: 'available'; manifest: UpdateManifest; dismissed: boolean }
  | { state: 'forced'; manifest: UpdateManifest }
);

export type UpdateStep = 'downloading' | 'verifying' | 'installing';
export type UpdateFailure = 'busy' | 'platform' | 'download' | 'hash' | 'install';
export type UpdateResult = { ok: true } | { ok: false; reason: UpdateFailure; detail?: string };

export const UPDATE_STEP_COUNT = 3;
export const UPDATE_STEP_INDEX: Record<UpdateStep, number> = {
  downloading: 1,
  verifying: 2,
  installing: 3,
};

const DISMISSED_KEY = '@vay_dismissed_update_code';
const PATIENCE_MS = 8000;

const readCode = (text: string | null) => Number.parseInt(text ?? '', 10) || 0;

const isManifest = (body: Partial<UpdateManifest> | null): body is UpdateManifest =>
  typeof body?.latestCode === 'number' &&
  typeof body.url === 'string' &&
  typeof body.sha256 === 'string';

async function fetchManifestFrom(address: string): Promise<UpdateManifest | undefined> {
  try {
    const { ok, body } = await request<Partial<UpdateManifest>>('GET', address, {
      query: { t: Date.now() },
      headers: { 'Cache-Control': 'no-cache' },
      timeoutMs: PATIENCE_MS,
    });
    return ok && isManifest(body) ? body : undefined;
  } catch {
    return undefined;
  }
}

const fetchManifest = async () =>
  (await fetchManifestFrom(UPDATE_VERSION_URL)) ?? fetchManifestFrom(UPDATE_VERSION_URL_FALLBACK);

export async function checkForUpdate(): Promise<UpdateCheckResult> {
  const currentCode = readCode(installedBuild);
  if (!isAndroid) return { state: 'none', currentCode };
  const manifest = await fetchManifest();
  if (!manifest) return { state: 'none', currentCode, isUnknown: true };
  const { latestCode, minSupportedCode } = manifest;
  if (typeof minSupportedCode === 'number' && currentCode < minSupportedCode)
    return { state: 'forced', currentCode, manifest };
  if (latestCode <= currentCode && !UPDATE_FORCE_DEV) return { state: 'none', currentCode };
  const dismissedCode = readCode(await keyValueStore.get(DISMISSED_KEY));
  const dismissed = !UPDATE_FORCE_DEV && dismissedCode === latestCode;
  return { state: 'available', currentCode, manifest, dismissed };
}

/** That build isn't offered again at the start; the next one is. */
export const dismissUpdate = (code: number) =>
  keyValueStore.set(DISMISSED_KEY, String(code)).catch(() => {});

type Listeners = {
  /** From 0 to 1. */
  onProgress?: (share: number) => void;
  onStep?: (step: UpdateStep) => void;
};

const detailOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

const remove = (path: string) => removeFile(path).catch(() => {});

async function runDownloadAndInstall(
  { latestCode, url, sha256 }: UpdateManifest,
  { onProgress, onStep }: Listeners,
): Promise<UpdateResult> {
  if (!isAndroid) return { ok: false, reason: 'platform' };

  onStep?.('downloading');
  let path: string;
  try {
    const file = await downloadToCache(url, `vaylo-update-${latestCode}.apk`, (written, total) => {
      if (total > 0) onProgress?.(Math.min(1, written / total));
    });
    path = file.path;
    if (file.status !== 200) {
      await remove(path);
      return { ok: false, reason: 'download', detail: `HTTP ${file.status}` };
    }
  } catch (error) {
    return { ok: false, reason: 'download', detail: detailOf(error) };
  }

  onStep?.('verifying');
  try {
    const expected = sha256.toLowerCase();
    const found = (await hashFile(path)).toLowerCase();
    if (found !== expected) {
      await remove(path);
      console.warn(`[UpdateService] sha256 mismatch: atteso ${expected}, ottenuto ${found}`);
      return { ok: false, reason: 'hash', detail: found };
    }
  } catch (error) {
    await remove(path);
    return { ok: false, reason: 'hash', detail: detailOf(error) };
  }

  onStep?.('installing');
  const installer = updateModule();
  if (typeof installer?.installApk !== 'function')
    return {
      ok: false,
      reason: 'install',
      detail: 'VayUpdateModule non disponibile (build senza modulo nativo)',
    };
  try {
    await installer.installApk(path);
    return { ok: true };
  } catch (error) {
    return { ok: false, reason: 'install', detail: detailOf(error) };
  }
}

let isRunning = false;

/** Ends with the file in the hands of the system's installer. One at a time for the whole app. */
export async function downloadAndInstall(
  manifest: UpdateManifest,
  listeners: Listeners = {},
): Promise<UpdateResult> {
  if (isRunning) return { ok: false, reason: 'busy' };
  isRunning = true;
  try {
    return await runDownloadAndInstall(manifest, listeners);
  } finally {
    isRunning = false;
  }
}

/** Whether the system lets the app start an installation; true where nobody knows. */
export async function canRequestInstall(): Promise<boolean> {
  try {
    return (await updateModule()?.canRequestPackageInstalls?.()) ?? true;
  } catch {
    return true;
  }
}

export async function openInstallPermissionSettings(): Promise<void> {
  await updateModule()
    ?.openInstallPermissionSettings?.()
    .catch(() => {});
}
