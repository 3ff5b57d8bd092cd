import type { LogFile } from './facilities';

const NAME = 'vaylo-debug.log';

// The browser's private file system: invisible to other sites, and not counted as site storage
// that a sign-out clears.
const handle = async () =>
  (await navigator.storage.getDirectory()).getFileHandle(NAME, { create: true });

export const logFile: LogFile = {
  path: NAME,
  size: async () => (await (await handle()).getFile()).size,
  append: async (text) => {
    const file = await handle();
    const end = (await file.getFile()).size;
    const writer = await file.createWritable({ keepExistingData: true });
    await writer.write({ type: 'write', position: end, data: text });
    await writer.close();
  },
  empty: async () => {
    await (await (await handle()).createWritable()).close();
  },
};
