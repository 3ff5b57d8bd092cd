/** Calls back for every error that nothing caught, before the system deals with it. */
export function onUncaughtError(callback: (error: unknown, isFatal: boolean) => void) {
  const deal = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    callback(error, isFatal === true);
    deal?.(error, isFatal);
  });
}
