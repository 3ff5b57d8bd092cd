// A small synthesiser: sounds are Float32Arrays at `rate`, mixed, levelled and faded here, encoded by ffmpeg.
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { command, mediaFile, withScratchFolder } from '../output.mjs';

export const rate = 44100;

// Seeded, so that a new run writes the same files and the history shows real changes only.
export function noiseSource(seed = 7) {
  let state = seed >>> 0;
  return () => {
    // Math.imul keeps the low 32 bits of the product, which an ordinary multiplication would round
    // once it passed 2 ** 53. The shift makes the result unsigned, so the line below yields values
    // from -1 up to but not including 1.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2147483648 - 1;
  };
}

const pitches = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
/**
 * Counts in octaves from A4: C5 gives (0 - 9) / 12 + 1 = 0.25, so 523.25 Hz. Sharps are the only
 * accidentals; a name such as Bb4 fails the pattern and the destructuring throws.
 */
export function note(name) {
  const [, letter, sharp, octave] = /^([A-G])(#?)(\d)$/.exec(name);
  return 440 * 2 ** ((pitches[letter] + (sharp ? 1 : 0) - 9) / 12 + Number(octave) - 4);
}

export const silence = (seconds) => new Float32Array(Math.round(seconds * rate));

export function render(seconds, sample) {
  const out = silence(seconds);
  for (let i = 0; i < out.length; i++) out[i] = sample(i / rate, i);
  return out;
}

// wrap: what rings past the end sounds on at the beginning, so that a ringtone loops without a gap.
export function mix(into, sound, at = 0, gain = 1, wrap = false) {
  const start = Math.round(at * rate);
  for (let i = 0; i < sound.length; i++) {
    const place = wrap ? (start + i) % into.length : start + i;
    // Without wrap, whatever passes the end is dropped and the buffer never grows, so callers must
    // leave room for the last note to ring.
    if (place < into.length) into[place] += sound[i] * gain;
  }
  return into;
}

/**
 * Makes an instrument out of [ratio, level, decay] partials. A larger soft speeds up every decay,
 * so the note dies sooner.
 */
const struck =
  (partials, attack) =>
  (frequency, seconds, soft = 1) =>
    render(seconds, (t) => {
      let value = 0;
      for (const [ratio, level, decay] of partials) {
        // Partials from 15 kHz up are left out, because those beyond half the sample rate would
        // fold back as false tones. For a bell at 2093 Hz the 8.9 partial, 18.6 kHz, goes and the
        // 5.4 one, 11.3 kHz, stays.
        if (frequency * ratio < 15000)
          value +=
            Math.sin(2 * Math.PI * frequency * ratio * t) * level * Math.exp(-t * decay * soft);
      }
      return value * Math.min(1, t / attack) * Math.min(1, (seconds - t) / 0.12);
    });

export const marimba = struck(
  [
    [1, 1, 7],
    [3.93, 0.28, 22],
    [9.6, 0.08, 60],
  ],
  0.003,
);
export const bell = struck(
  [
    [1, 1, 3.2],
    [2.01, 0.5, 4.5],
    [2.76, 0.3, 6],
    [5.4, 0.18, 10],
    [8.9, 0.06, 18],
  ],
  0.002,
);
export const glassTone = struck(
  [
    [1, 1, 5],
    [2, 0.35, 7],
    [4.2, 0.12, 14],
  ],
  0.006,
);
export const pluck = struck(
  [
    [1, 1, 5],
    [2, 0.5, 8],
    [3, 0.26, 11],
    [4, 0.14, 15],
    [5, 0.07, 20],
  ],
  0.002,
);

export function glide(seconds, pitch, { harmonics = [1], level = () => 1 } = {}) {
  // Phase is summed sample by sample, in cycles, because the pitch moves: multiplying the current
  // frequency by t would put the tone at the wrong pitch.
  let phase = 0;
  return render(seconds, (t) => {
    const frequency = pitch(t);
    phase += frequency / rate;
    let value = 0;
    harmonics.forEach((gain, i) => {
      if (frequency * (i + 1) < 16000) value += gain * Math.sin(2 * Math.PI * phase * (i + 1));
    });
    return value * level(t);
  });
}

export const buzz = (count, tilt = 1) =>
  Array.from({ length: count }, (_, i) => 1 / (i + 1) ** tilt);

// Straight lines between [time, value] points.
export const curve =
  (...points) =>
  (t) => {
    // Points must be in rising order of time. Between [0, 0.3] and [0.4, 1] the value at 0.2 is
    // 0.65; before the first point and after the last, the end values hold.
    const next = points.findIndex(([time]) => time > t);
    if (next === 0) return points[0][1];
    if (next < 0) return points.at(-1)[1];
    const [[t0, v0], [t1, v1]] = [points[next - 1], points[next]];
    return v0 + ((v1 - v0) * (t - t0)) / (t1 - t0);
  };

// A resonance whose centre may move: what makes a buzz into a vowel, and noise into a clap.
export function resonate(sound, centre, width) {
  const out = new Float32Array(sound.length);
  const at = typeof centre === 'function' ? centre : () => centre;
  let x1 = 0,
    x2 = 0,
    y1 = 0,
    y2 = 0;
  for (let i = 0; i < sound.length; i++) {
    // A band-pass filter with a gain of 1 at its centre. The coefficients are worked out anew for
    // each sample since the centre may move.
    const omega = (2 * Math.PI * at(i / rate)) / rate;
    const alpha = Math.sin(omega) * Math.min(2, width / at(i / rate)) * 0.5;
    const y = (alpha * (sound[i] - x2) + 2 * Math.cos(omega) * y1 - (1 - alpha) * y2) / (1 + alpha);
    [x2, x1, y2, y1] = [x1, sound[i], y1, y];
    out[i] = y;
  }
  return out;
}

export function vowel(source, formants) {
  const out = new Float32Array(source.length);
  for (const [centre, width, gain] of formants) mix(out, resonate(source, centre, width), 0, gain);
  return out;
}

export function reverb(sound, { amount = 0.2, tail = 0.25, wrap = false } = {}) {
  const out = silence(sound.length / rate + (wrap ? 0 : tail));
  mix(out, sound);
  const echo = noiseSource(3);
  for (let tap = 0; tap < 60; tap++) {
    // The exponent crowds the echoes towards the start: with a tail of 0.25 the first comes after
    // about 9 ms and the last after 258 ms, where the decay has made it very faint.
    const delay = 0.008 + tail * ((tap + 1) / 60) ** 1.3;
    mix(
      out,
      sound,
      delay,
      amount * 0.35 * Math.sign(echo()) * Math.exp((-4.5 * delay) / tail),
      wrap,
    );
  }
  return out;
}

export function level(sound, { loudness = -17, peak = -1.5, fade = 0.04, loop = false } = {}) {
  const window = Math.round(0.1 * rate);
  let loudest = 1e-9;
  for (let start = 0; start < sound.length; start += window >> 1) {
    let sum = 0;
    const part = sound.subarray(start, start + window);
    for (const value of part) sum += value * value;
    // Dividing by the full window, even for the shorter pieces at the end, keeps a brief remnant
    // from counting as loud.
    loudest = Math.max(loudest, Math.sqrt(sum / window));
  }
  const top = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 1e-9);
  // The smaller gain wins, so loudness gives way to the peak limit. With a loudest window of 0.1
  // and a top of 0.8, -15 dB asks for 1.78 but the -1.5 dB peak allows only 1.05.
  const gain = Math.min(10 ** (loudness / 20) / loudest, 10 ** (peak / 20) / top);
  // A loop still needs a breath of a fade at both ends: played once, or by a player that leaves a gap, it would tick.
  const fadeIn = (loop ? 0.004 : 0.0005) * rate;
  const fadeOut = (loop ? 0.015 : fade) * rate;
  return sound.map(
    (value, i) => value * gain * Math.min(1, i / fadeIn, (sound.length - 1 - i) / fadeOut),
  );
}

function wave(sound) {
  const bytes = Buffer.alloc(44 + sound.length * 2);
  bytes.write('RIFF', 0);
  bytes.writeUInt32LE(36 + sound.length * 2, 4);
  bytes.write('WAVEfmt ', 8);
  bytes.writeUInt32LE(16, 16);
  bytes.writeUInt16LE(1, 20);
  bytes.writeUInt16LE(1, 22);
  bytes.writeUInt32LE(rate, 24);
  bytes.writeUInt32LE(rate * 2, 28);
  bytes.writeUInt16LE(2, 32);
  bytes.writeUInt16LE(16, 34);
  bytes.write('data', 36);
  bytes.writeUInt32LE(sound.length * 2, 40);
  sound.forEach((value, i) => {
    // Clamped first, since writeInt16LE throws on a number that does not fit 16 bits.
    bytes.writeInt16LE(Math.round(Math.max(-1, Math.min(1, value)) * 32767), 44 + i * 2);
  });
  return bytes;
}

/**
 * encoding stands after the input in the ffmpeg call, so it governs the output, and the extension
 * in name decides the container.
 */
export async function saveSound(name, sound, encoding = ['-c:a', 'libmp3lame', '-b:a', '80k']) {
  const target = await mediaFile(name);
  await withScratchFolder(async (folder) => {
    const source = join(folder, 'sound.wav');
    await writeFile(source, wave(sound));
    await command('ffmpeg', [
      '-v',
      'error',
      '-y',
      '-i',
      source,
      '-map_metadata',
      '-1',
      '-fflags',
      '+bitexact',
      '-flags:a',
      '+bitexact',
      ...encoding,
      target,
    ]);
  });
}
