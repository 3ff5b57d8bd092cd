import { isAndroid } from '../platform/device';
import { type VideoFxModule, videoFxModule } from '../platform/nativeModules';

const TAG = '[VideoFX]';

/** The module's operation, where the phone has it. */
function find<Name extends keyof VideoFxModule>(name: Name): VideoFxModule[Name] | undefined {
  if (!isAndroid) return undefined;
  const operation = videoFxModule()?.[name];
  if (!operation) console.warn(`${TAG} ${name} skipped: native method unavailable`);
  return operation;
}

/**
 * Masks and backgrounds, drawn into the own camera's picture by a module of the Android app. Without
 * it a call goes on as it is.
 */
export const VideoFxNativeService = {
  /** Complete addresses; null leaves that one out. */
  setFxAssets: (background: string | null, mask: string | null) =>
    void find('setFxAssets')?.(background, mask),

  clearFxAssets: () => void find('clearFxAssets')?.(),

  /** Where a mask sits on the face, and how large. */
  setMaskCalib: (
    scale: number,
    offsetX: number,
    offsetY: number,
    widthScale: number,
    heightScale: number,
  ) => void find('setMaskCalib')?.(scale, offsetX, offsetY, widthScale, heightScale),

  /** False when nothing can be drawn on this phone. */
  async ensureProcessorRegistered(): Promise<boolean> {
    if (!isAndroid) return true;
    const register = find('ensureProcessorRegistered');
    if (!register) return false;
    try {
      return (await register()) !== false;
    } catch (error) {
      const reason = error instanceof Error ? error.message : String(error);
      console.warn(`${TAG} ensureProcessorRegistered failed:`, reason);
      return false;
    }
  },
};
