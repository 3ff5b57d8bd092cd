/** Runs some work one at a time; calls that come meanwhile are answered by one more run. */
export function oneAtATime(work: () => Promise<unknown>) {
  let isRunning = false;
  let isDue = false;
  return async () => {
    isDue = true;
    if (isRunning) return;
    isRunning = true;
    while (isDue) {
      isDue = false;
      await work();
    }
    isRunning = false;
  };
}
