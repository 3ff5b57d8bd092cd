import { command, show } from './machine/processes.ts';
import { make } from './make.ts';

await command(async () => {
  if (!process.env.ANDROID_HOME)
    throw new Error('This needs the Android SDK: install it and set ANDROID_HOME to its folder.');
  await make();
  // Generates the native project from app.json, builds it and runs it on a phone or emulator.
  await show('expo', ['run:android', ...process.argv.slice(2)]);
});
