import { File, Paths } from 'expo-file-system';
import type { LogFile } from './facilities';

const file: File = new File(Paths.document, 'vaylo-debug.log');

export const logFile: LogFile = {
  path: file.uri.replace('file://', ''),
  size: async () => (file.exists ? file.size : 0),
  append: async (text) => {
    if (!file.exists) file.create();
    await file.write(text, { append: true });
  },
  empty: async () => file.write(''),
};
