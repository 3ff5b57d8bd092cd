/*
 * Renders the message and call sounds from note tables and saves each as an MP3, with a JSON list
 * that names them. Every table row is a [file, label, function] triple, and nothing is synthesised
 * until makeMessageSounds calls that function. Short sounds are mixed dry, given reverb and then
 * levelled; ringtones take the same path on a buffer whose end runs into its start. The file part
 * of a row supplies both the saved name and the URL, so the audio and the list stay in step.
 */
import { inParallel, saveJson } from '../output.mjs';
import {
  bell,
  glassTone,
  glide,
  level,
  marimba,
  mix,
  note,
  pluck,
  reverb,
  saveSound,
  silence,
} from './synth.mjs';

const folder = 'audio/message';

/**
 * seconds is the length of the finished sound, tail included: with 0.6 and a tail of 0.12 the
 * notes share 0.48 seconds and reverb adds the 0.12 back. A note is a start, a pitch and an
 * optional gain.
 */
function phrase(instrument, notes, { seconds, tail = 0.12, amount = 0.2 }) {
  const dry = silence(seconds - tail);
  // Each note rings until the dry part ends, so one that starts at 0.1 of 0.48 lasts 0.38 seconds.
  // A start later than that end would ask for a negative length, and the typed array would throw.
  for (const [at, pitch, gain = 1] of notes)
    mix(dry, instrument(note(pitch), seconds - tail - at), at, gain);
  return level(reverb(dry, { tail, amount }), { fade: 0.12, loudness: -15 });
}

/**
 * Returns a [sound, start] pair. The pitch moves by equal ratios rather than equal steps in hertz,
 * so halfway from 420 to 980 it is at about 642 Hz, not 700.
 */
const drop = (at, from, to, length) => [
  glide(length, (t) => from * (to / from) ** (t / length), {
    level: (t) => Math.min(1, t / 0.004) * Math.exp(-t * 22),
  }),
  at,
];

const notifications = [
  [
    'message_received',
    'Vaylo',
    () =>
      phrase(
        marimba,
        [
          [0, 'E5'],
          [0.1, 'B5', 0.9],
        ],
        { seconds: 0.6 },
      ),
  ],
  [
    'message_sent',
    'Whisper',
    () =>
      phrase(
        glassTone,
        [
          [0, 'G5', 0.6],
          [0.055, 'D6', 0.8],
        ],
        { seconds: 0.36, tail: 0.08 },
      ),
  ],
  [
    'crystal',
    'Crystal',
    () =>
      phrase(
        bell,
        [
          [0, 'E6', 0.8],
          [0.07, 'G#6', 0.7],
          [0.14, 'B6', 0.6],
        ],
        { seconds: 0.62, tail: 0.16, amount: 0.3 },
      ),
  ],
  [
    'bubble',
    'Bubble',
    () => {
      const out = silence(0.3);
      // The second drop starts at 0.1 while the first sounds until 0.14; it ends at 0.26, inside
      // the 0.3 second buffer, so neither is cut.
      for (const [sound, at] of [drop(0, 420, 980, 0.14), drop(0.1, 620, 1500, 0.16)])
        mix(out, sound, at);
      return level(reverb(out, { tail: 0.08, amount: 0.15 }), { loudness: -15 });
    },
  ],
  [
    'harp',
    'Harp',
    () =>
      phrase(
        pluck,
        [
          [0, 'G4', 0.7],
          [0.06, 'B4', 0.75],
          [0.12, 'D5', 0.8],
          [0.18, 'G5'],
        ],
        { seconds: 0.62, tail: 0.14 },
      ),
  ],
  [
    'woodblock',
    'Knock knock',
    () =>
      phrase(
        (pitch, seconds) => marimba(pitch, seconds, 4),
        [
          [0, 'A5'],
          [0.11, 'A5', 0.8],
        ],
        { seconds: 0.34, tail: 0.08 },
      ),
  ],
];

// A ringtone is a grid of steps that wraps round: the player repeats it for as long as the phone rings.
function loop(beat, steps, parts) {
  const out = silence(beat * steps);
  // ring is in seconds, not steps. A note on step 30 of a 0.15 second beat starts at 4.5 and rings
  // for 1.2, so its last 0.9 seconds sound at the start of the 4.8 second loop.
  for (const { instrument, notes, gain = 1, ring = 1.2 } of parts) {
    for (const [step, ...chord] of notes)
      for (const pitch of chord) mix(out, instrument(note(pitch), ring), step * beat, gain, true);
  }
  // wrap keeps reverb from lengthening the buffer; an added tail would break the beat at each
  // repeat.
  return level(reverb(out, { tail: 0.35, amount: 0.22, wrap: true }), {
    loop: true,
    loudness: -15,
  });
}

/**
 * Steps count from 0 and stay below the grid size, 32 or 24 here. Parts share the grid but have
 * their own gain and ring, and extra pitches after a step sound together as a chord.
 */
const ringtones = [
  [
    'ringtone_1',
    'Vaylo',
    () =>
      loop(0.15, 32, [
        {
          instrument: marimba,
          notes: [
            [0, 'E5'],
            [2, 'B5'],
            [3, 'G#5'],
            [5, 'E5'],
            [6, 'F#5'],
            [8, 'C#5'],
            [10, 'G#5'],
            [11, 'E5'],
            [13, 'C#5'],
            [14, 'E5'],
            [16, 'A4'],
            [18, 'E5'],
            [19, 'C#5'],
            [21, 'A4'],
            [22, 'B4'],
            [24, 'B4'],
            [26, 'F#5'],
            [27, 'D#5'],
            [29, 'F#5'],
            [30, 'B5'],
          ],
        },
        {
          instrument: pluck,
          gain: 0.35,
          notes: [
            [0, 'E3', 'B3'],
            [8, 'C#3', 'G#3'],
            [16, 'A2', 'E3'],
            [24, 'B2', 'F#3'],
          ],
        },
      ]),
  ],
  [
    'ringtone_sunrise',
    'Sunrise',
    () =>
      loop(0.22, 32, [
        {
          instrument: glassTone,
          ring: 1.6,
          notes: [
            [0, 'D5'],
            [1, 'F#5'],
            [2, 'A5'],
            [4, 'D6'],
            [6, 'A5'],
            [8, 'B4'],
            [9, 'D5'],
            [10, 'F#5'],
            [12, 'B5'],
            [14, 'F#5'],
            [16, 'G4'],
            [17, 'B4'],
            [18, 'D5'],
            [20, 'G5'],
            [22, 'D5'],
            [24, 'A4'],
            [25, 'C#5'],
            [26, 'E5'],
            [28, 'A5'],
            [30, 'E5'],
          ],
        },
        {
          instrument: pluck,
          gain: 0.4,
          ring: 1.8,
          notes: [
            [0, 'D3'],
            [8, 'B2'],
            [16, 'G2'],
            [24, 'A2'],
          ],
        },
      ]),
  ],
  [
    'ringtone_bossa',
    'Bossa',
    () =>
      loop(0.17, 32, [
        {
          instrument: pluck,
          gain: 0.5,
          notes: [0, 3, 6, 10, 12].flatMap((step) => [
            [step, 'E4', 'G4', 'B4'],
            [step + 16, 'F4', 'A4', 'C5'],
          ]),
        },
        {
          instrument: pluck,
          gain: 0.7,
          notes: [
            [0, 'C3'],
            [6, 'G2'],
            [8, 'G2'],
            [14, 'C3'],
            [16, 'D3'],
            [22, 'A2'],
            [24, 'G2'],
            [30, 'G2'],
          ],
        },
        {
          instrument: marimba,
          notes: [
            [2, 'G5'],
            [4, 'E5'],
            [7, 'D5'],
            [8, 'E5'],
            [11, 'B4'],
            [18, 'A5'],
            [20, 'F5'],
            [23, 'E5'],
            [24, 'D5'],
            [27, 'B4'],
            [29, 'D5'],
          ],
        },
      ]),
  ],
  [
    'ringtone_carillon',
    'Carillon',
    () =>
      loop(0.25, 24, [
        {
          instrument: bell,
          ring: 1.8,
          notes: [
            [0, 'G5'],
            [2, 'E5'],
            [4, 'C5'],
            [6, 'D5'],
            [8, 'G5'],
            [10, 'E5'],
            [12, 'F5'],
            [13, 'E5'],
            [14, 'D5'],
            [16, 'C5'],
            [18, 'G5'],
            [20, 'C6'],
          ],
        },
        {
          instrument: glassTone,
          gain: 0.4,
          ring: 2,
          notes: [
            [0, 'C4', 'E4'],
            [6, 'G3', 'B3'],
            [12, 'F3', 'A3'],
            [16, 'C4', 'E4'],
          ],
        },
      ]),
  ],
];

const entry = ([file, label]) => ({ name: `${file}.mp3`, label, url: `/${folder}/${file}.mp3` });

export async function makeMessageSounds() {
  await inParallel([...notifications, ...ringtones], ([file, , play]) =>
    saveSound(`${folder}/${file}.mp3`, play()),
  );
  // Comes after the awaited saves, so if that wait rejects, the list is not written.
  await saveJson(`${folder}/sounds.json`, {
    notification_sounds: notifications.map(entry),
    call_sounds: ringtones.map(entry),
  });
}
