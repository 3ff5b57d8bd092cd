// Five seconds of a paper boat on the waves, drawn frame by frame, with a little tune.
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { command, inParallel, mediaFile, withScratchFolder } from '../output.mjs';
import {
  glassTone,
  level,
  mix,
  noiseSource,
  note,
  pluck,
  render,
  resonate,
  reverb,
  saveSound,
  silence,
} from '../sounds/synth.mjs';

const [width, height, rate, seconds] = [960, 540, 25, 5];

/**
 * Two sines run in opposite directions, the second shorter and weaker, so the surface changes
 * shape as it moves. A larger result lies lower in the picture.
 */
const swell = (x, t, { base, high, long, speed }) =>
  base +
  high * Math.sin((2 * Math.PI * x) / long + speed * t) +
  high * 0.4 * Math.sin((2 * Math.PI * x) / (long * 0.43) - speed * 1.3 * t);

const waves = [
  { base: 352, high: 7, long: 420, speed: 1.26, colour: '#5E8FD8' },
  { base: 382, high: 11, long: 520, speed: -1.26, colour: '#3F74C9' },
  { base: 420, high: 14, long: 610, speed: 1.26, colour: '#2A5AAE' },
  { base: 474, high: 15, long: 700, speed: -1.26, colour: '#1C4189' },
];

const water = (wave, t) => {
  let d = `M0 ${height}`;
  // With 960 a multiple of 16, the last point falls exactly on the right edge.
  for (let x = 0; x <= width; x += 16) d += `L${x} ${swell(x, t, wave).toFixed(1)}`;
  // Dropping the corner point turns the filled outline into an open line along the surface: "M0
  // 540L0 352" becomes "M0 352".
  const crest = d.replace(`M0 ${height}L`, 'M');
  return `<path d="${d}L${width} ${height}Z" fill="${wave.colour}"/><path d="${crest}" fill="none" stroke="#fff" stroke-opacity=".28" stroke-width="3"/>`;
};

const cloud = (x, y, size) =>
  `<g transform="translate(${x.toFixed(1)} ${y}) scale(${size})" fill="#fff" fill-opacity=".85"><ellipse rx="70" ry="20"/><circle cx="-22" cy="-14" r="25"/><circle cx="14" cy="-22" r="33"/></g>`;

const gull = (x, y, size, flap) =>
  `<path transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${size})" d="M-26 ${(-8 * flap).toFixed(1)}Q-12 ${(-12 - 4 * flap).toFixed(1)} 0 0Q12 ${(-12 - 4 * flap).toFixed(1)} 26 ${(-8 * flap).toFixed(1)}" fill="none" stroke="#35466E" stroke-width="5" stroke-linecap="round"/>`;

/**
 * A frame depends on its time alone, so frames can be drawn in any order and side by side.
 */
function frame(t) {
  const x = 300 + 72 * t;
  // The boat rides the third wave and is painted just before it, so that wave covers the bottom of
  // the hull. Using another wave here means moving the boat in the drawing order too.
  const under = waves[2];
  const y = swell(x, t, under);
  // The tilt comes from the surface 40 units to either side. Both y and SVG rotation run downwards
  // and clockwise, so the angle needs no change of sign.
  const lean = (Math.atan2(swell(x + 40, t, under) - swell(x - 40, t, under), 80) * 180) / Math.PI;
  const boat = `<g transform="translate(${x.toFixed(1)} ${(y + 6).toFixed(1)}) rotate(${lean.toFixed(2)}) scale(1.25)"><path d="M-4-24L0-104L52-24Z" fill="#fff"/><path d="M-4-24L0-104L-44-24Z" fill="#D6E1F5"/><path d="M-88-30L88-30L54 20H-54Z" fill="#F6F8FD"/><path d="M-88-30L0-30L-20 20H-54Z" fill="#DCE5F6"/><path d="M0-104L0-122L26-113L0-106Z" fill="#E9B23C"/><path d="M-74-10L74-10L70-3H-69Z" fill="#E9B23C"/></g>`;
  const glow = 74 + 3 * Math.sin(t * 2.5);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#6FA6F2"/><stop offset=".45" stop-color="#BFD9FA"/><stop offset=".7" stop-color="#FFE6BF"/></linearGradient></defs>
<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="716" cy="250" r="${(glow + 34).toFixed(1)}" fill="#FFF2CC" opacity=".4"/><circle cx="716" cy="250" r="${glow.toFixed(1)}" fill="#FFD978"/>
${cloud(170 + 9 * t, 110, 1.15)}${cloud(520 + 6 * t, 74, 0.8)}${cloud(860 + 7 * t, 140, 1)}
${gull(620 - 34 * t, 170 - 8 * t, 0.9, Math.sin(t * 8))}${gull(690 - 34 * t, 140 - 8 * t, 0.65, Math.sin(t * 8 + 1.4))}
${water(waves[0], t)}${water(waves[1], t)}${boat}${water(waves[2], t).replace('fill="#2A5AAE"', 'fill="#2A5AAE" fill-opacity=".93"')}${water(waves[3], t)}</svg>`;
}

function tune() {
  const out = silence(seconds);
  [
    'G4',
    'B4',
    'D5',
    'G5',
    'F#5',
    'D5',
    'E4',
    'G4',
    'B4',
    'E5',
    'D5',
    'B4',
    'C4',
    'E4',
    'G4',
    'C5',
    'B4',
    'G4',
  ].forEach((pitch, i) => {
    // The 18 notes start 0.22 seconds apart, the last at 3.74. The low notes below change every
    // six notes, at 1.32, 2.64 and 3.96.
    mix(out, pluck(note(pitch), 1.2), i * 0.22, 0.7);
  });
  [
    [0, 'G3'],
    [1.32, 'E3'],
    [2.64, 'C3'],
    [3.96, 'G3'],
  ].forEach(([at, pitch]) => {
    mix(out, glassTone(note(pitch), 1.3), at, 0.7);
  });
  const next = noiseSource(2);
  // The noise swells and fades between silence and full strength, at the same pace as the sun's
  // glow in frame, to suggest surf under the tune.
  mix(
    out,
    resonate(
      render(seconds, (t) => next() * (0.5 + 0.5 * Math.sin(t * 2.5 - 1.5))),
      500,
      600,
    ),
    0,
    0.25,
  );
  // Anything the reverb adds past the end is cut off, so the sound is no longer than the picture.
  return level(reverb(out, { tail: 0.4 }).subarray(0, out.length), { loudness: -18, fade: 0.6 });
}

export async function makeVideo() {
  const target = await mediaFile('demo/paper-boat.mp4');
  await withScratchFolder(async (folder) => {
    await saveSound(join(folder, 'tune.wav'), tune(), ['-c:a', 'pcm_s16le']);
    await inParallel(
      Array.from({ length: rate * seconds }, (_, i) => i),
      async (i) => {
        // Three digits match the %03d pattern that ffmpeg reads below, from 000 to 124.
        const file = join(folder, String(i).padStart(3, '0'));
        await writeFile(`${file}.svg`, frame(i / rate));
        await command('rsvg-convert', [
          '-w',
          `${width}`,
          '-h',
          `${height}`,
          '-o',
          `${file}.png`,
          `${file}.svg`,
        ]);
      },
    );
    // The tune and all 125 frames must be on disk by now, as both are inputs. The frame rate has
    // to be the one used to work out each frame's time, or the motion would run at another speed
    // than the music. The yuv420p format needs an even width and height, which 960 by 540 gives,
    // and faststart puts the index at the front so that playback can begin before the whole file
    // has arrived.
    await command('ffmpeg', [
      '-v',
      'error',
      '-y',
      '-framerate',
      `${rate}`,
      '-i',
      join(folder, '%03d.png'),
      '-i',
      join(folder, 'tune.wav'),
      '-c:v',
      'libx264',
      '-profile:v',
      'main',
      '-preset',
      'slow',
      '-crf',
      '26',
      '-pix_fmt',
      'yuv420p',
      '-c:a',
      'aac',
      '-b:a',
      '64k',
      '-t',
      `${seconds}`,
      '-movflags',
      '+faststart',
      '-fflags',
      '+bitexact',
      target,
    ]);
  });
}
