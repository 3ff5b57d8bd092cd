// Turns drawings and samples into the files that backend/media serves.
import { execFile } from 'node:child_process';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { availableParallelism, tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';

const run = promisify(execFile);

export const mediaFolder = fileURLToPath(new URL('../../../backend/media/', import.meta.url));

/**
 * Arguments reach the program without a shell, so a path with spaces needs no quoting. A non-zero
 * exit rejects the promise, and so does output beyond 64 MiB.
 */
export async function command(program, args) {
  await run(program, args, { maxBuffer: 64 * 1024 * 1024 });
}

export async function withScratchFolder(work) {
  const folder = await mkdtemp(join(tmpdir(), 'vaylo-media-'));
  try {
    // Awaiting here keeps the folder alive until the work has settled; a bare return would let the
    // removal begin while the work still needs its files.
    return await work(folder);
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}

export async function inParallel(jobs, work) {
  // Entries are [index, job] pairs, which are truthy even when the job itself is 0, so only an
  // empty queue ends a worker. No await falls inside a shift, so two workers can't take the same
  // job.
  const waiting = [...jobs.entries()];
  const worker = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) await work(next[1], next[0]);
  };
  await Promise.all(Array.from({ length: availableParallelism() }, worker));
}

export async function mediaFile(name) {
  const path = resolve(mediaFolder, name);
  await mkdir(dirname(path), { recursive: true });
  return path;
}

export async function saveJson(name, value) {
  await writeFile(await mediaFile(name), `${JSON.stringify(value, null, 2)}\n`);
}

export async function saveDrawing(name, svg, { size, quality = 86 }) {
  const target = await mediaFile(name);
  await withScratchFolder(async (folder) => {
    const source = join(folder, 'drawing.svg');
    const raster = join(folder, 'drawing.png');
    await writeFile(source, svg);
    // One size serves as both width and height, so drawings are expected to be square.
    await command('rsvg-convert', ['-w', `${size}`, '-h', `${size}`, '-o', raster, source]);
    await command('cwebp', [
      '-quiet',
      '-m',
      '6',
      '-sharp_yuv',
      '-alpha_q',
      '90',
      '-q',
      `${quality}`,
      raster,
      '-o',
      target,
    ]);
  });
}
