/** The browser's store answers without waiting. */
export const readStartValues: ((keys: string[]) => Promise<void>) | undefined = undefined;

export function startValue(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch (error) {
    console.warn('Failed to read what was kept:', error);
    return null;
  }
}
