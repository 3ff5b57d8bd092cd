/**
 * The types of device facilities that have a twin for the browser (`name.ts` and `name.web.ts`):
 * both sides keep to the same one.
 */

/** The device's persistent key-value store. */
export type KeyValueStore = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  removeAll(): Promise<void>;
};

/** The text file that the debug log is written to. */
export type LogFile = {
  path: string;
  size(): Promise<number>;
  append(text: string): Promise<void>;
  empty(): Promise<void>;
};

export type SystemPermission = 'camera' | 'microphone' | 'notifications';

/** How a share ended; "copied" where the device has no share sheet. */
export type ShareOutcome = 'shared' | 'dismissed' | 'copied' | 'failed';
