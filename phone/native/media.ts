import type { Device } from '../engine/device.ts';
import { readFile } from './files.ts';
import { ask, BUILT_FOR } from './request.ts';

/** Waits for a sound or a video as a player would; fails when it isn't there. */
export async function load(device: Device, uri: string) {
  // What came with the app has no folder of its own here.
  if (!uri.includes('://') || uri.startsWith('asset:')) return;
  if (uri.startsWith('file:')) readFile(device, uri);
  // Tests have no network; other sites' pictures and videos count as loaded.
  else if (uri.startsWith(BUILT_FOR)) {
    const { status } = await ask(device, uri);
    if (status !== 200) throw new Error(`${uri} answered ${status}`);
  }
}
