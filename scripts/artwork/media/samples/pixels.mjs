// Pictures worked out pixel by pixel, for scenes that should pass as photographs in a chat.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mediaFile } from '../output.mjs';

/**
 * Whole-number coordinates give a repeatable value from 0 up to but not including 1. Math.imul
 * keeps the products to 32 bits, and the last shift makes the result unsigned before the division.
 */
const hash = (x, y) => {
  let h = Math.imul(x, 374761393) ^ Math.imul(y, 668265263);
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 4294967296;
};

export function noise(x, y) {
  const left = Math.floor(x);
  const top = Math.floor(y);
  // The curve 3t² − 2t³ is level at both ends, so neighbouring cells meet without a crease.
  const u = (x - left) ** 2 * (3 - 2 * (x - left));
  const v = (y - top) ** 2 * (3 - 2 * (y - top));
  const upper = hash(left, top) * (1 - u) + hash(left + 1, top) * u;
  const lower = hash(left, top + 1) * (1 - u) + hash(left + 1, top + 1) * u;
  return upper * (1 - v) + lower * v;
}

/**
 * Weights halve from 0.5, so five layers add up to 0.96875 and the result stays below 1.
 */
export function clouds(x, y, octaves = 5) {
  let sum = 0;
  let size = 0.5;
  for (let i = 0; i < octaves; i++) {
    sum += size * noise(x, y);
    [x, y, size] = [x * 1.93 + y * 0.6 + 17.3, y * 1.93 - x * 0.6 + 5.1, size / 2];
  }
  return sum;
}

export const scatter = hash;
export const clamp = (value, low = 0, high = 1) => Math.min(high, Math.max(low, value));
/**
 * From may be larger than to, which gives a falling curve, but the two must differ.
 */
export const smooth = (from, to, value) =>
  clamp((value - from) / (to - from)) ** 2 * (3 - 2 * clamp((value - from) / (to - from)));
export const blend = (a, b, t) => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
  a[2] + (b[2] - a[2]) * t,
];
export const add = (a, b, t) => [a[0] + b[0] * t, a[1] + b[1] * t, a[2] + b[2] * t];
/**
 * Stops must be in rising order. Between 0 and 0.4, a place of 0.1 mixes in a quarter of the
 * second colour; places outside the stops take the nearest end colour.
 */
export const ramp = (stops, at) => {
  const next = stops.findIndex(([place]) => place > at);
  if (next === 0) return stops[0][1];
  if (next < 0) return stops.at(-1)[1];
  const [[p0, a], [p1, b]] = [stops[next - 1], stops[next]];
  return blend(a, b, (at - p0) / (p1 - p0));
};

export async function savePhoto(name, width, height, colourAt, quality = 5) {
  const raw = Buffer.alloc(width * height * 3);
  const corners = [
    [0.25, 0.25],
    [0.75, 0.25],
    [0.25, 0.75],
    [0.75, 0.75],
  ];
  for (let y = 0, place = 0; y < height; y++) {
    for (let x = 0; x < width; x++, place += 3) {
      const sum = [0, 0, 0];
      for (const [dx, dy] of corners) {
        const colour = colourAt((x + dx) / width, (y + dy) / height, x, y);
        // Clamping each sample before the average stops one overbright sample from swamping the
        // other three at an edge.
        for (let i = 0; i < 3; i++) sum[i] += clamp(colour[i], 0, 255);
      }
      for (let i = 0; i < 3; i++) raw[place + i] = sum[i] / 4;
    }
  }
  // The raw bytes carry no header, so the size and pixel format given here must match how the
  // buffer was filled. A lower quality number means a better picture.
  const encoder = spawn(
    'ffmpeg',
    [
      '-v',
      'error',
      '-y',
      '-f',
      'rawvideo',
      '-pix_fmt',
      'rgb24',
      '-s',
      `${width}x${height}`,
      '-i',
      '-',
      '-pix_fmt',
      'yuvj420p',
      '-q:v',
      `${quality}`,
      '-fflags',
      '+bitexact',
      '-flags:v',
      '+bitexact',
      await mediaFile(name),
    ],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  encoder.stdin.end(raw);
  // Nothing is awaited between the spawn and this listener, so the close can't be missed.
  const [code] = await once(encoder, 'close');
  if (code !== 0) throw new Error(`ffmpeg could not write ${name}`);
}
