/*
 * Synthesises the sound effects as functions that take no arguments and return samples. Voice-like
 * sounds send a buzzing glide through vowel, bursts such as claps and pops pass decaying noise
 * through resonate, and melody places named notes on a silent buffer. The exported table wraps
 * each function in level, so the final loudness is settled there and the gains in here set the
 * balance within a sound. Randomness comes from seeded sources, so every run gives the same
 * samples.
 */
import {
  bell,
  buzz,
  curve,
  glide,
  level,
  marimba,
  mix,
  noiseSource,
  note,
  pluck,
  render,
  resonate,
  reverb,
  silence,
  vowel,
} from '../sounds/synth.mjs';

const noise = (seconds, shape, seed) => {
  const next = noiseSource(seed);
  return render(seconds, (t) => next() * shape(t));
};

function applause() {
  const out = silence(2.6);
  const chance = noiseSource(11);
  // The 24 claps are rendered once and reused by the 620 hits below. Their centres run from 900 to
  // 3430 Hz, and seeds 20 to 43 give each its own noise.
  const claps = Array.from({ length: 24 }, (_, i) =>
    resonate(
      noise(0.05, (t) => Math.exp(-t * 130), i + 20),
      900 + 110 * i,
      900,
    ),
  );
  const crowd = curve([0, 0.3], [0.4, 1], [1.7, 1], [2.5, 0]);
  for (let i = 0; i < 620; i++) {
    // chance gives -1 to 1, so hits start between 0 and 2.52 seconds. The next line draws again
    // for a gain of 0.1 to 0.7 before the crowd curve; an extra draw would shift every later hit.
    const at = (chance() + 1) * 1.26;
    mix(out, claps[i % claps.length], at, (0.4 + 0.3 * chance()) * crowd(at));
  }
  return reverb(out, { amount: 0.35, tail: 0.3 });
}

const doorBell = () => {
  const out = silence(1.6);
  for (const at of [0, 0.24]) mix(out, bell(note('E6'), 1.3), at);
  return out;
};

function brass(pitch, seconds) {
  // The vibrato, about 5.4 Hz, reaches full depth only after a third of a second, so a note of
  // 0.16 seconds gets less than half of it.
  const source = glide(
    seconds,
    (t) => pitch * (1 + 0.006 * Math.sin(34 * t) * Math.min(1, t * 3)),
    {
      harmonics: buzz(16, 0.75),
      level: (t) => Math.min(1, t / 0.025) * Math.min(1, (seconds - t) / 0.05),
    },
  );
  return vowel(source, [
    [pitch, pitch, 0.7],
    [1400, 900, 1],
    [2600, 1200, 0.5],
  ]);
}

/**
 * Notes are [start, name, length]. Equal starts sound together, which is how haunted gets its
 * closing chord at 2.02.
 */
function melody(instrument, notes, seconds) {
  const out = silence(seconds);
  for (const [at, pitch, length] of notes) mix(out, instrument(note(pitch), length), at);
  return out;
}

const bugle = () =>
  reverb(
    melody(
      brass,
      [
        [0, 'G4', 0.16],
        [0.18, 'C5', 0.16],
        [0.36, 'E5', 0.16],
        [0.54, 'G5', 0.34],
        [0.92, 'E5', 0.16],
        [1.1, 'G5', 0.85],
      ],
      2,
    ),
    { amount: 0.3 },
  );

const cry = (seconds, pitch, loud, formants, tilt = 0.6) =>
  vowel(glide(seconds, pitch, { harmonics: buzz(24, tilt), level: loud }), formants);

function rooster() {
  const pitch = curve(
    [0, 430],
    [0.14, 560],
    [0.2, 520],
    [0.32, 640],
    [0.38, 600],
    [0.52, 760],
    [0.6, 820],
    [0.85, 980],
    [1.25, 930],
    [1.7, 560],
  );
  // Falls to 0 at 0.18 and 0.36 and to 0.1 at 0.57, which splits one unbroken pitch line into four
  // syllables. Shift these times together with those of the pitch curve.
  const loud = curve(
    [0, 0],
    [0.03, 0.8],
    [0.14, 0.7],
    [0.18, 0],
    [0.22, 0.8],
    [0.32, 0.7],
    [0.36, 0],
    [0.4, 0.9],
    [0.52, 0.7],
    [0.57, 0.1],
    [0.64, 1],
    [1.3, 0.9],
    [1.7, 0],
  );
  // A 62 Hz flutter moves the loudness between 60% and 100% of the curve.
  const rasp = (t) => loud(t) * (0.8 + 0.2 * Math.sin(2 * Math.PI * 62 * t));
  return reverb(
    cry(1.72, pitch, rasp, [
      [1150, 350, 1],
      [1900, 400, 0.8],
      [3100, 600, 0.4],
    ]),
    { amount: 0.2 },
  );
}

function scream() {
  const sweep = curve([0, 420], [0.18, 880], [0.9, 960], [1.35, 480]);
  const pitch = (t) => sweep(t) * (1 + 0.03 * Math.sin(2 * Math.PI * 8 * t));
  const loud = curve([0, 0], [0.08, 1], [0.95, 0.9], [1.35, 0]);
  return reverb(
    cry(1.36, pitch, loud, [
      [950, 260, 1],
      [1400, 260, 0.8],
      [2900, 400, 0.4],
    ]),
    { amount: 0.25 },
  );
}

function earthquake() {
  const tremble = curve([0, 0.1], [0.3, 1], [1.3, 0.9], [1.9, 0]);
  const ground = noise(1.9, (t) => tremble(t) * (0.6 + 0.4 * Math.sin(2 * Math.PI * 11 * t)), 5);
  const out = vowel(ground, [
    [90, 60, 2],
    [170, 90, 1.6],
    [420, 260, 0.5],
  ]);
  const chance = noiseSource(9);
  // Sixteen rattles, 85 ms apart, start from 0.25 to 1.525 seconds, each at a random pitch between
  // 600 and 2400 Hz.
  for (let i = 0; i < 16; i++)
    mix(out, marimba(1500 + 900 * chance(), 0.15, 3), 0.25 + i * 0.085, 0.12 + 0.06 * chance());
  return out;
}

function giggle() {
  const out = silence(1.25);
  for (let i = 0; i < 7; i++) {
    // The pitches come in near pairs, 640, 642, 584, 586, 528, 530 and 472, so the laugh steps
    // down on every second syllable.
    const top = 640 - 28 * i + (i % 2 ? 30 : 0);
    const laugh = cry(
      0.11,
      (t) => top * (1 - t),
      (t) => Math.sin((Math.PI * t) / 0.11),
      [
        [450, 160, 1],
        [2300, 300, 0.6],
        [3000, 400, 0.3],
      ],
      0.9,
    );
    mix(out, laugh, i * 0.155, 1 - i * 0.08);
    mix(
      out,
      resonate(
        noise(0.05, (t) => Math.sin((Math.PI * t) / 0.05), i + 1),
        2600,
        1800,
      ),
      i * 0.155 + 0.105,
      0.12,
    );
  }
  return reverb(out, { amount: 0.15, tail: 0.15 });
}

function popper() {
  const out = silence(1.1);
  mix(
    out,
    resonate(
      noise(0.12, (t) => Math.exp(-t * 60), 4),
      700,
      900,
    ),
    0,
    1.6,
  );
  ['C6', 'E6', 'G6', 'C7', 'E7'].forEach((pitch, i) => {
    mix(out, bell(note(pitch), 0.7), 0.08 + i * 0.055, 0.22);
  });
  return reverb(out, { amount: 0.25 });
}

const harp = () =>
  reverb(
    melody(
      pluck,
      ['C5', 'E5', 'G5', 'B5', 'C6', 'E6', 'G6'].map((pitch, i) => [i * 0.075, pitch, 1]),
      1.4,
    ),
    { amount: 0.3 },
  );

const birthday = () => {
  const out = melody(
    marimba,
    [
      [0, 'G5', 0.5],
      [0.15, 'G5', 0.5],
      [0.3, 'C6', 0.5],
      [0.6, 'E6', 0.5],
      [0.75, 'D6', 0.5],
      [0.9, 'C6', 0.5],
      [1.2, 'A5', 0.5],
      [1.35, 'B5', 0.5],
      [1.5, 'C6', 0.9],
    ],
    2.5,
  );
  mix(
    out,
    melody(
      pluck,
      [
        [0, 'C4', 0.7],
        [0.3, 'E4', 0.7],
        [0.6, 'C4', 0.7],
        [0.9, 'F4', 0.7],
        [1.2, 'G4', 0.7],
        [1.5, 'C4', 1],
      ],
      2.5,
    ),
    0,
    0.5,
  );
  // popper brings its own reverb and lasts 1.35 seconds. Placed at 1.5, with the tune's last note,
  // it has one second of buffer left and mix drops the rest.
  mix(out, popper(), 1.5, 0.4);
  return reverb(out);
};

const wail = (seconds, from, top) => {
  // Peaks at 40% of the length and ends a little below where it began: wail(1.1, 330, 620) reaches
  // 620 Hz at 0.44 seconds and falls to about 280.
  const arc = curve([0, from], [seconds * 0.4, top], [seconds, from * 0.85]);
  return glide(seconds, (t) => arc(t) * (1 + 0.02 * Math.sin(2 * Math.PI * 5.5 * t)), {
    harmonics: [1, 0.3, 0.08],
    level: (t) => Math.sin((Math.PI * t) / seconds) ** 0.7,
  });
};

const ghost = () =>
  reverb(mix(mix(silence(2.3), wail(1.1, 330, 620)), wail(1.2, 360, 760), 1), {
    amount: 0.5,
    tail: 0.5,
  });

function haunted() {
  const organ = (pitch, seconds) =>
    glide(seconds, () => pitch, {
      harmonics: [1, 0.6, 0.4, 0.35, 0.1, 0.2, 0, 0.15],
      level: (t) => Math.min(1, t / 0.02, (seconds - t) / 0.08),
    });
  const out = melody(
    organ,
    [
      [0, 'A4', 0.14],
      [0.14, 'G4', 0.14],
      [0.28, 'A4', 0.8],
      [1.15, 'G4', 0.14],
      [1.29, 'F4', 0.14],
      [1.43, 'E4', 0.14],
      [1.57, 'D4', 0.14],
      [1.71, 'C#4', 0.3],
      [2.02, 'D4', 0.9],
      [2.02, 'A3', 0.9],
      [2.02, 'D3', 0.9],
    ],
    3,
  );
  return reverb(out, { amount: 0.45, tail: 0.5 });
}

function quack() {
  const out = silence(1.15);
  for (const [at, length] of [
    [0, 0.2],
    [0.3, 0.16],
    [0.52, 0.16],
    [0.8, 0.24],
  ]) {
    mix(
      out,
      cry(
        length,
        (t) => 250 - 260 * t,
        (t) => Math.sin((Math.PI * t) / length) ** 0.8,
        [
          [950, 220, 1],
          [1750, 260, 0.9],
          [2700, 400, 0.4],
        ],
        0.3,
      ),
      at,
    );
  }
  return out;
}

/**
 * The wobble speeds up from 13 to about 27 Hz, since its phase (13 + 8 * t) * t grows at 13 + 16 *
 * t, while its depth shrinks from 130 to about 9 Hz.
 */
const spring = () =>
  reverb(
    glide(
      0.9,
      (t) => 260 + 160 * t + 130 * Math.exp(-t * 3) * Math.sin(2 * Math.PI * (13 + 8 * t) * t),
      {
        harmonics: [1, 0.5, 0.3, 0.15],
        level: (t) => Math.min(1, t / 0.004, (0.9 - t) / 0.2) * Math.exp(-t * 3.4),
      },
    ),
    { amount: 0.15 },
  );

function fanfare() {
  const out = silence(1.7);
  for (const pitch of ['C4', 'E4', 'G4']) mix(out, brass(note(pitch), 0.14), 0, 0.6);
  for (const pitch of ['C4', 'G4', 'C5', 'E5']) mix(out, brass(note(pitch), 1.1), 0.2, 0.6);
  mix(out, bell(note('C7'), 1.2), 0.22, 0.15);
  return reverb(out, { amount: 0.3 });
}

const smack = () => {
  const squeak = glide(0.16, (t) => 1100 + 7000 * t, {
    harmonics: [1, 0.3],
    // Swells with the square of time and is cut in the last 4 ms. The noise burst mixed in at
    // 0.155 starts 5 ms before the squeak ends, so the two join without a gap.
    level: (t) => (t / 0.16) ** 2 * Math.min(1, (0.16 - t) / 0.004),
  });
  const out = mix(silence(0.5), squeak, 0, 0.4);
  return reverb(
    mix(
      out,
      resonate(
        noise(0.05, (t) => Math.exp(-t * 110), 6),
        1700,
        1300,
      ),
      0.155,
      1.6,
    ),
    { amount: 0.2, tail: 0.15 },
  );
};

function sleighBells() {
  const out = silence(2.2);
  // Even shakes are about twice as loud and fall every 0.3 seconds, on the same times as the
  // tune's notes below. bell gets hertz here, not a note name.
  for (let i = 0; i < 13; i++) {
    for (const pitch of [3250, 3900, 4700])
      mix(out, bell(pitch + 40 * (i % 3), 0.3, 4), i * 0.15, i % 2 ? 0.12 : 0.25);
  }
  return mix(
    out,
    melody(
      bell,
      [
        [0, 'E5', 0.6],
        [0.3, 'E5', 0.6],
        [0.6, 'G5', 0.6],
        [0.9, 'C6', 0.6],
        [1.2, 'G5', 0.6],
        [1.5, 'E5', 0.7],
      ],
      2.2,
    ),
    0,
    0.5,
  );
}

/**
 * The keys become file names in makeTrolls and are what the catalogue's sound fields refer to, so
 * bell and sleigh are spelled out where the function is called something else. Each value renders
 * afresh on every call, and nothing is rendered on import.
 */
export const noises = Object.fromEntries(
  Object.entries({
    applause,
    bell: doorBell,
    bugle,
    rooster,
    scream,
    earthquake,
    giggle,
    popper,
    harp,
    birthday,
    ghost,
    haunted,
    quack,
    spring,
    fanfare,
    smack,
    sleigh: sleighBells,
  }).map(([name, play]) => [name, () => level(play(), { loudness: -13 })]),
);
