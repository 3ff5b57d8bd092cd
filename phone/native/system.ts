import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../../scripts/make/output.ts';
import type { Area } from '../engine/standIns.ts';

const { expo } = JSON.parse(readFileSync(join(ROOT, 'app.json'), 'utf8'));

const SCREEN = { width: 1080, height: 2400, scale: 2.625, fontScale: 1, densityDpi: 420 };

/** What the app asks about the phone itself, and what the engine brings along. */
export const system: Area = ({ language, later, cancel, now, fail, wait }) => {
  const start = now();
  return {
    modules: {
      PlatformConstants: {
        getConstants: () => ({
          Version: 34,
          Release: '14',
          Model: 'Phone',
          uiMode: 'normal',
          isTesting: false,
          reactNativeVersion: { major: 0, minor: 88, patch: 0, prerelease: null },
        }),
      },
      DeviceInfo: {
        getConstants: () => ({
          Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
          isEdgeToEdge: true,
        }),
      },
      SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) },
      I18nManager: {
        getConstants: () => ({ isRTL: false, localeIdentifier: language.replace('-', '_') }),
      },
      Appearance: { getColorScheme: () => 'dark', setColorScheme: () => {} },
      AccessibilityInfo: {
        isReduceMotionEnabled: (answer: (isEnabled: boolean) => void) => later(() => answer(false)),
      },
      StatusBarManager: {
        getConstants: () => ({ HEIGHT: 24 }),
        setStyle: () => {},
        setHidden: () => {},
      },
      RNCSafeAreaContext: { getConstants: () => ({}) },
      Vibration: { vibrate: () => {}, vibrateByPattern: () => {}, cancel: () => {} },
      ImageLoader: {
        getSize: async () => ({ width: 1200, height: 900 }),
        prefetchImage: async () => true,
      },
      ExceptionsManager: {
        reportException: (told: { message: string; stack: { methodName: string }[] }) =>
          fail([told.message, ...told.stack.slice(0, 8).map((at) => at.methodName)].join('\n  ')),
      },
      NativeReactNativeFeatureFlagsCxx: {},
      RNSModule: {},
      NativeMicrotasksCxx: {
        queueMicrotask: (work: () => void) => void Promise.resolve().then(work).catch(fail),
      },
      NativeIdleCallbacksCxx: {
        requestIdleCallback: (work: (deadline: object) => void) =>
          later(() => work({ didTimeout: false, timeRemaining: () => 50 }), 1),
        cancelIdleCallback: cancel,
      },
      NativePerformanceCxx: {
        now: () => now() - start,
        timeOrigin: start,
        getSupportedPerformanceEntryTypes: () => [],
      },
    },
    expo: {
      ExpoLocalization: {
        getLocales: () => [{ languageTag: language, languageCode: language.split('-')[0] }],
        getCalendars: () => [{ timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone }],
      },
      ExpoApplication: {
        androidId: crypto.randomUUID(),
        applicationId: 'app.vaylo',
        applicationName: 'Vaylo',
        nativeApplicationVersion: expo.version,
        // An older one would be offered the update at each start.
        nativeBuildVersion: String(expo.android.versionCode),
      },
      ExponentConstants: { name: 'Vaylo', manifest: null, appOwnership: null },
      ExpoNavigationBar: { setStyle: async () => {}, setHidden: async () => {} },
      ExpoAsset: {
        downloadAsync: async (address: string) => {
          await wait(10);
          return address;
        },
      },
      ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: () => wait(10) },
    },
  };
};
