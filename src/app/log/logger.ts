import { logFile } from '../../platform/logFile';
import { onUncaughtError } from '../../platform/uncaughtErrors';
import { LogBuffer, type LogLevel } from './LogBuffer';

export const LOG_PATH = logFile.path;

let isInstalled = false;

/** Keeps every console error and warning, and every uncaught error, in a file for support. */
export function installGlobalLogger() {
  if (isInstalled) return;
  isInstalled = true;
  const log = new LogBuffer(logFile, () => new Date());
  void log.start();

  const capture = (output: 'error' | 'warn', level: LogLevel) => {
    const print = console[output];
    console[output] = (...parts: unknown[]) => {
      log.add(level, parts);
      print.apply(console, parts);
    };
  };
  capture('error', 'ERROR');
  capture('warn', 'WARN');

  onUncaughtError((error, isFatal) => {
    const { message, stack } = (error ?? {}) as Partial<Error>;
    log.add(isFatal ? 'FATAL' : 'UNCAUGHT', [message, '\n', stack ?? '']);
    // The app may not live until the next batch.
    void log.write();
  });
}
