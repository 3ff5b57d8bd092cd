/** The rows that are drawn, and how much room those before and after them take. */
export type RowWindow = { first: number; end: number; above: number; below: number };

/** What a row counts for until it has been measured: as much as the others. */
function guessFrom(heights: ReadonlyMap<string, number>) {
  let sum = 0;
  for (const height of heights.values()) sum += height;
  return heights.size ? sum / heights.size : 72;
}

/**
 * Which rows lie between two heights, both counted upwards from the newest end. Rows below them
 * have been drawn before, unless somebody flew past; older ones are a guess.
 */
export function windowBetween(
  keys: readonly string[],
  heights: ReadonlyMap<string, number>,
  from: number,
  to: number,
): RowWindow {
  const guess = guessFrom(heights);
  const heightAt = (index: number) => heights.get(keys[index] ?? '') ?? guess;
  let end = keys.length;
  let below = 0;
  while (end > 0 && below + heightAt(end - 1) <= from) {
    end -= 1;
    below += heightAt(end);
  }
  let first = end;
  for (let reached = below; first > 0 && reached < to; reached += heightAt(first)) first -= 1;
  return { first, end, above: first * guess, below };
}
