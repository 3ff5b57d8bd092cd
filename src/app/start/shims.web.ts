/** Browsers have it all. */
export function installShims() {}
