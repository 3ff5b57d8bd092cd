import { getAndroidId } from 'expo-application';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';

/** The system's locale, as "de-CH". */
export const deviceLocale = (): string | undefined => getLocales()[0].languageTag;

/** An id that stays the same for this app on this device. */
export const deviceId = async (): Promise<string> => getAndroidId();

/** Android's API level; 0 elsewhere. */
export const androidApiLevel = Number(Platform.Version);
export const isAndroid = true;
export const isBrowser = false;
