/** A page outlives its errors, so none is fatal. */
export function onUncaughtError(callback: (error: unknown, isFatal: boolean) => void) {
  window.addEventListener('error', ({ error }) => callback(error, false));
  window.addEventListener('unhandledrejection', ({ reason }) => callback(reason, false));
}
