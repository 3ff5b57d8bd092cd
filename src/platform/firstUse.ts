/** The time that the first screen has for itself. */
const HEAD_START_MS = 1500;

/** Calls back when there is time to fetch what comes after the first screen. */
export const onFirstUse = (callback: () => void) => void setTimeout(callback, HEAD_START_MS);
