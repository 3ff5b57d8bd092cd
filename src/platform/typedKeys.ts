/** Keys of a keyboard that no field takes. A phone has none. */
export const onTypedKey =
  (_callback: (key: string) => void): (() => void) =>
  () => {};
