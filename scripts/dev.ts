import { watch } from 'node:fs';
import { sep } from 'node:path';
import { command, show } from './machine/processes.ts';
import { make } from './make.ts';

const { PORT = '4000' } = process.env;

await command(async () => {
  await make();
  // Texts and icons are made anew when a table or a screen changes; the app then reloads them.
  let waiting: NodeJS.Timeout | undefined;
  watch('src', { recursive: true }, (_event, file) => {
    if (!file || file.startsWith(`built${sep}`)) return;
    clearTimeout(waiting);
    waiting = setTimeout(() => make().catch((error) => console.error(String(error))), 200);
  });

  await Promise.race([
    show(process.execPath, ['--watch', '--watch-preserve-output', 'backend/main.ts'], { PORT }),
    show('expo', ['start', '--web'], {
      // A phone on the same network needs this machine's address here, and HOST=0.0.0.0 so that
      // the back end answers it.
      EXPO_PUBLIC_VAYLO_URL: process.env.EXPO_PUBLIC_VAYLO_URL ?? `http://localhost:${PORT}`,
    }),
  ]);
  process.exit();
});
