/** Neighbouring rows overlap by this much of a module, or hairlines would shine through. */
const OVERLAP = 0.04;

/** `modules` is the code's width; the path is drawn in modules from the upper left corner. */
export type QrDrawing = { modules: number; path: string };

/** One rectangle for each run of dark modules. */
export function drawModules(matrix: Uint8Array): QrDrawing {
  const modules = Math.sqrt(matrix.length);
  const parts: string[] = [];
  for (let y = 0; y < modules; y++)
    for (let x = 0; x < modules; x++) {
      const start = x;
      while (x < modules && matrix[y * modules + x]) x++;
      const width = x - start;
      if (width) parts.push(`M${start} ${y}h${width}v${1 + OVERLAP}h-${width}z`);
    }
  return { modules, path: parts.join('') };
}
