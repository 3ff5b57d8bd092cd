import AsyncStorage from '@react-native-async-storage/async-storage';

let values = new Map<string, string | null>();

/** Reads in one go what the first drawing depends on; the launch picture stands meanwhile. */
export const readStartValues: ((keys: string[]) => Promise<void>) | undefined = async (keys) => {
  try {
    values = new Map(await AsyncStorage.multiGet(keys));
  } catch (error) {
    console.warn('Failed to read what was kept:', error);
  }
};

/** A value of the key-value store as it was at the start. */
export const startValue = (key: string): string | null => values.get(key) ?? null;
