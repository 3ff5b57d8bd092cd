/** A phone has no storage besides its key-value store. */
export function clearSessionStorage() {}
