/*
 * Paints four scenes from formulas and saves them as JPEGs. Each scene function does its setup
 * once and returns a function that gives the [red, green, blue] colour at a point, with x and y
 * running from 0 to 1 and y pointing down. That function is wrapped by finish, which darkens the
 * corners, and savePhoto then calls it several times for each pixel. Channels may leave the range
 * 0 to 255 on the way, because savePhoto clamps them. Noise and scatter depend only on their
 * arguments, so neighbouring samples agree.
 */
import { add, blend, clamp, clouds, noise, ramp, savePhoto, scatter, smooth } from './pixels.mjs';

/**
 * The ratio is 1.5, the factor by which the scenes multiply distances in x to keep circles round.
 * A change of format has to reach those factors too.
 */
const wide = [1080, 720];

// Sunset over the sea: the water shows the sky upside down, shaken more the nearer it is.
function sunset() {
  const horizon = 0.56;
  const sun = [0.62, 0.49];
  const sky = (x, y) => {
    // Height is 0 at the horizon and 1 at the top edge, so y = 0.28 gives 0.5.
    const height = clamp((horizon - y) / horizon);
    const base = ramp(
      [
        [0, [255, 178, 96]],
        [0.16, [250, 140, 92]],
        [0.4, [196, 98, 118]],
        [0.72, [96, 74, 134]],
        [1, [42, 48, 104]],
      ],
      height,
    );
    const far = Math.hypot((x - sun[0]) * 1.5, y - sun[1]);
    // Dividing by the height squeezes the clouds into flat bands near the horizon: the factor on y
    // is about 26 there and under 7 at the top. The second smooth keeps the lowest strip of sky
    // clear.
    const cover =
      smooth(0.46, 0.74, clouds(x * 3.2 + 4, (y * 9) / (0.35 + height) + 2, 6)) *
      smooth(0.03, 0.3, height);
    const lit = blend([112, 66, 104], [255, 190, 130], clamp(1.15 - far * 1.7));
    let colour = add(base, [255, 190, 110], 0.75 * Math.exp(-far * 6));
    colour = blend(colour, lit, cover * 0.8);
    // With its limits reversed, smooth falls as the distance grows: 1 inside 0.041, 0 beyond
    // 0.047. That gives the sun a disc with a thin soft edge, dimmed where clouds cover it.
    return blend(colour, [255, 246, 214], smooth(0.047, 0.041, far) * (1 - cover * 0.4));
  };
  const island = (x) =>
    horizon -
    0.055 * smooth(0.02, 0.16, x) * smooth(0.42, 0.2, x) * (0.7 + 0.6 * clouds(x * 9, 3)) -
    0.001;
  // Three shapes are tested in turn: the hull, the right sail and the left sail. Negative v is
  // upwards, so each sail narrows to nothing at its top, at −0.105 and −0.088.
  const boat = (x, y) => {
    const [u, v] = [(x - 0.8) * 1.5, y - 0.585];
    if (v > 0 && v < 0.012 && Math.abs(u) < 0.034 - v * 0.9) return true;
    if (v < 0.002 && v > -0.105 && u > 0.003 && u < 0.032 * (1 + v / 0.105)) return true;
    return v < -0.006 && v > -0.088 && u < -0.002 && u > -0.022 * (1 + v / 0.088);
  };
  return (x, y) => {
    if (boat(x, y)) return [46, 28, 56];
    if (y < horizon)
      return y > island(x)
        ? blend([92, 52, 92], [150, 82, 100], clamp((horizon - y) * 12))
        : sky(x, y);
    const depth = (y - horizon) / (1 - horizon);
    // Waves get finer with distance: the scale is about 22 at the horizon and just under 1 at the
    // bottom edge.
    const scale = 1 / (depth + 0.045);
    const wave = clouds(x * scale * 7, scale * 9, 4) - 0.47;
    const up = horizon - (y - horizon) * 0.9 + wave * (0.05 + depth * 0.34);
    // The clamp keeps the mirrored point above the horizon, so a strong wave can't look up a place
    // outside the sky.
    const seen = sky(x + wave * 0.09, clamp(up, 0.02, horizon - 0.01));
    // The sun's path on the water widens from 0.03 at the horizon to 0.16 at the bottom, and
    // lights up only where the wave is high enough.
    const glitter =
      Math.exp(-(((x - sun[0]) / (0.03 + depth * 0.13)) ** 2)) * smooth(0.0, 0.16, wave + 0.05);
    return add(blend(seen, [30, 36, 84], 0.25 + depth * 0.4), [255, 176, 96], glitter * 0.8);
  };
}

// Morning in the mountains. Each column of the picture is walked once from near to far; only ground that rises above all before it shows.
function mountains() {
  // Twice the saved size each way, so savePhoto's four samples per pixel each read a stored pixel
  // of their own: for pixel 10 they fall in columns 20 and 21.
  const [width, height] = [2160, 1440];
  const picture = new Float32Array(width * height * 3);
  const eye = 0.92;
  const land = (x, z) => {
    let sum = 0;
    let size = 0.55;
    let ridge = 1;
    let [u, v] = [x * 0.34 + 41.3, z * 0.34 + 7.9];
    for (let i = 0; i < 9; i++) {
      // A crest is 1 where the noise is 0.5 and drops to 0 at either extreme, which makes sharp
      // ridges. The previous crest then weights the next, finer layer, so valleys stay smooth
      // while ridges get rough.
      const crest = (1 - Math.abs(2 * noise(u, v) - 1)) ** 2;
      sum += crest * size * ridge;
      ridge = clamp(crest * 1.4);
      // Each round turns the grid and makes it about twice as fine, so the layers don't line up.
      [u, v, size] = [u * 1.7 + v * 1.1 + 3.1, v * 1.7 - u * 1.1 + 9.7, size * 0.44];
    }
    // Near ground is kept low at 0.45 of its height, and land beyond z = 13 is raised to 3.55
    // times, which puts the peaks in the distance.
    return sum * (0.45 + 3.1 * smooth(4.5, 13, z));
  };
  const sky = (x, y) => {
    const base = ramp(
      [
        [0, [70, 128, 204]],
        [0.3, [140, 188, 232]],
        [0.6, [248, 226, 204]],
      ],
      y,
    );
    return blend(base, [255, 250, 244], smooth(0.5, 0.78, clouds(x * 3 + 9, y * 10, 6)) * 0.7);
  };
  const sun = [-0.72, 0.5, -0.48];
  const ground = (x, z, h) => {
    // The step for measuring slopes grows with distance, so far ground isn't speckled by detail
    // smaller than a pixel.
    const step = 0.0035 * z;
    const slope = [land(x + step, z) - h, land(x, z + step) - h].map((rise) => rise / step);
    const long = Math.hypot(slope[0], 1, slope[1]);
    // The ground's upright direction is compared with the direction of the sun. Below, 1 / long is
    // 1 on flat ground and shrinks as it steepens, so snow and grass both leave steep rock bare.
    const light = clamp((-slope[0] * sun[0] + sun[1] - slope[1] * sun[2]) / long);
    const patch = clouds(x * 7, z * 7, 4);
    const snow = smooth(0.95, 1.35, h + (patch - 0.5) * 0.9) * smooth(0.3, 0.5, 1 / long);
    const green = smooth(0.95, 0.6, h + (patch - 0.5) * 0.5) * smooth(0.3, 0.55, 1 / long);
    const bare = blend([112, 104, 108], [52, 84, 52], green);
    const lit = blend(bare, [250, 250, 255], snow).map(
      (value, i) => value * ([0.34, 0.42, 0.6][i] + [1.02, 0.88, 0.7][i] * light),
    );
    // Haze builds with distance, about 63% at z = 24 from the first term alone, and the second
    // term adds mist over low ground.
    const haze = 1 - Math.exp(-((z / 24) ** 1.5) - 0.5 * smooth(0.7, 0.1, h) * smooth(3, 9, z));
    return blend(lit, [206, 216, 232], haze);
  };
  for (let column = 0; column < width; column++) {
    const across = (column / width - 0.5) * 0.86;
    let top = height;
    // Steps grow in proportion to distance, so about 990 of them reach from 1.1 to 26 with fine
    // detail close by. The walk stops early once the column is filled to the top.
    for (let z = 1.1; z < 26 && top > 0; z *= 1.0032) {
      const h = land(across * z, z);
      // Ground level with the eye lands at 0.74 of the height, row 1066. Higher ground gets a
      // smaller row, and dividing by z shrinks the difference with distance.
      const row = Math.max(0, Math.round(height * (0.74 - ((h - eye) / z) * 1.75)));
      if (row >= top) continue;
      const colour = ground(across * z, z, h);
      // Rows from the new ground down to the old top are filled, so no gap stays between two
      // steps.
      for (let y = row; y < top; y++) picture.set(colour, (y * width + column) * 3);
      top = row;
    }
    for (let y = 0; y < top; y++)
      picture.set(sky(column / width, y / height), (y * width + column) * 3);
  }
  return (x, y) => {
    const place = (Math.floor(y * height) * width + Math.floor(x * width)) * 3;
    return [picture[place], picture[place + 1], picture[place + 2]];
  };
}

// Northern lights over a lake.
function aurora() {
  const shore = 0.66;
  // The fold is the curtain's lower edge. Light fades slowly above it and sharply below: 0.1
  // above, about 52% is left before the rays are applied, while 0.1 below it is almost gone.
  const curtain = (x, y, seed, base) => {
    const fold =
      base + 0.1 * Math.sin(x * 5 + seed) + 0.16 * (clouds(x * 2.2 + seed, seed, 3) - 0.45);
    const above = fold - y;
    const rays = 0.45 + 0.9 * noise(x * 46 + 6 * clouds(x * 4, seed, 2), seed);
    return above < 0 ? Math.exp(above * 60) * 0.8 * rays : Math.exp(-above * 6.5) * rays;
  };
  const sky = (x, y, stars) => {
    let colour = ramp(
      [
        [0, [8, 14, 40]],
        [0.45, [14, 36, 72]],
        [0.66, [34, 78, 100]],
      ],
      y,
    );
    colour = add(colour, [54, 236, 160], curtain(x, y, 2.4, 0.5) * 0.75);
    // The same seed gives the blue the same folds as the green; the shift and the lower base put
    // its edge 0.18 higher.
    colour = add(colour, [90, 130, 240], curtain(x, y + 0.12, 2.4, 0.44) * 0.32);
    colour = add(colour, [176, 84, 220], curtain(x, y, 7.7, 0.3) * 0.34);
    return stars ? add(colour, [255, 255, 255], stars) : colour;
  };
  const hills = (x) => shore - 0.02 - 0.11 * clouds(x * 3.4 + 8, 1, 5) * (0.5 + Math.abs(x - 0.45));
  const firs = (x) => {
    let top = 1;
    // Each of 44 cells across the picture holds one fir. The cells on both sides are checked too,
    // since a tree's slope can reach over the border. The smallest y is the highest outline and
    // wins.
    for (let i = -1; i <= 1; i++) {
      const cell = Math.floor(x * 44) + i;
      const centre = (cell + 0.25 + 0.5 * scatter(cell, 3)) / 44;
      top = Math.min(
        top,
        shore -
          (0.05 + 0.13 * scatter(cell, 7)) * smooth(0.2, 0.5, Math.abs(x - 0.5)) * 1.3 +
          Math.abs(x - centre) * 8.5,
      );
    }
    return top;
  };
  const star = (px, py) => {
    // Halving the pixel numbers gives 2 by 2 blocks one shared value, so a star is larger than one
    // pixel. Only values above 0.9982 shine, with a strength up to about 0.94.
    const size = scatter(px >> 1, py >> 1);
    return size > 0.9982 ? (size - 0.9982) * 520 : 0;
  };
  return (x, y, px, py) => {
    if (y < shore)
      return y > firs(x)
        ? [5, 14, 22]
        : y > hills(x)
          ? [12, 34, 48]
          : sky(x, y, star(px, py) * smooth(0.62, 0.3, y));
    const depth = (y - shore) / (1 - shore);
    const ripple = (clouds(x * 9, 16 / (depth + 0.12), 3) - 0.44) * (0.02 + depth * 0.1);
    const up = shore - (y - shore) * 1.35 + ripple;
    const side = x + ripple * 0.3;
    // The mirrored point passes the same tests as the shore, firs before hills before sky, but
    // without stars.
    const seen = up > firs(side) ? [5, 14, 22] : up > hills(side) ? [10, 28, 42] : sky(side, up, 0);
    return blend(seen, [6, 18, 34], 0.28 + depth * 0.3);
  };
}

// City lights out of focus behind a café table.
function evening() {
  const lights = Array.from({ length: 74 }, (_, i) => {
    // Numbers are drawn from the light's index, so the lights stay in place from one call to the
    // next.
    const r = (k) => scatter(i + 1, k);
    return {
      x: r(1) * 1.5,
      y: 0.06 + 0.56 * r(2) ** 0.8,
      size: 0.022 + 0.05 * r(3) ** 1.6,
      colour: [
        [255, 186, 92],
        [255, 132, 78],
        [255, 222, 160],
        [104, 156, 255],
        [255, 96, 112],
        [126, 226, 214],
      ][Math.floor(r(4) * 6)],
      power: 0.22 + 0.5 * r(5),
    };
  });
  const table = 0.68;
  // Soft sets the blur: at 0 a light fades only between 0.94 and 1 of its size, at 0.9 between 0.4
  // and 1.9. The test before adding merely skips lights too far away to count.
  const scene = (x, y, soft) => {
    let colour = ramp(
      [
        [0, [16, 20, 48]],
        [0.4, [40, 34, 72]],
        [0.74, [86, 52, 66]],
      ],
      y,
    );
    for (const light of lights) {
      const far = Math.hypot(x * 1.5 - light.x, y - light.y) / light.size;
      if (far < 1.3 + soft)
        colour = add(
          colour,
          light.colour,
          light.power * smooth(1 + soft, 0.94 - soft * 0.6, far) * (0.72 + 0.28 * clamp(far) ** 4),
        );
    }
    return colour;
  };
  const cupAt = [0.36, 0.52];
  const [radius, tall] = [0.2, 0.24];
  // Tests run from front to back, so the first match hides what lies behind: rim and coffee, body,
  // handle, then saucer. Null means that the point shows the background.
  const cup = (x, y) => {
    const u = (x - cupAt[0]) * 1.5;
    const v = y - cupAt[1];
    const across = u / radius;
    const rim = across ** 2 + (v / 0.045) ** 2;
    if (rim < 1) {
      const [p, q] = [across * 1.12, (v - 0.004) / 0.038];
      const foam = p ** 2 + q ** 2;
      if (foam > 1) return blend([252, 248, 240], [190, 186, 196], clamp(0.5 + across * 0.6));
      const [hx, hy] = [p * 1.75, -q * 1.6 + 0.12];
      // The classic heart curve is negative inside the heart. Its q was flipped above because y
      // points down here.
      const heart = (hx ** 2 + hy ** 2 - 1) ** 3 - hx ** 2 * hy ** 3;
      const milk = heart < 0;
      return blend(
        milk ? [252, 234, 206] : [168, 102, 54],
        [92, 50, 26],
        smooth(0.55, 1, foam) * 0.7,
      );
    }
    const down = v / tall;
    // The half width shrinks from 0.2 at the rim to 0.088 at the foot, slowly at first and then
    // faster.
    const half = radius * (1 - 0.56 * clamp(down) ** 2.6);
    const bottom = tall + 0.016 * Math.sqrt(clamp(1 - (u / half) ** 2));
    if (v > 0 && v < bottom && Math.abs(u) < half) {
      const turn = u / half;
      const body = blend([74, 128, 226], [20, 44, 112], clamp(0.42 + turn * 0.55 + down * 0.15));
      const gilded = Math.abs(v - 0.026 - 0.045 * Math.sqrt(clamp(1 - across ** 2))) < 0.0035;
      return blend(
        gilded ? [222, 176, 84] : body,
        [226, 238, 255],
        Math.exp(-(((turn + 0.55) / 0.1) ** 2)) * 0.6 * smooth(0, 0.3, down) * smooth(1, 0.6, down),
      );
    }
    const loop = Math.hypot((u - radius * 0.98) / 0.078, (v - 0.095) / 0.068);
    if (u > radius * 0.8 && loop < 1 && loop > 0.68)
      return blend([56, 104, 200], [22, 48, 118], clamp((v - 0.03) / 0.13));
    const saucer = (u / 0.36) ** 2 + ((v - tall) / 0.074) ** 2;
    if (saucer < 1) {
      const cast = Math.exp(-(((u - 0.06) / 0.16) ** 2) - ((v - tall - 0.012) / 0.03) ** 2);
      const edge =
        saucer > 0.93
          ? [222, 176, 84]
          : blend(
              [246, 243, 240],
              [186, 178, 190],
              clamp(0.4 + u * 1.2 + (Math.abs(saucer - 0.42) < 0.03 ? 0.25 : 0)),
            );
      return blend(edge, [60, 44, 66], cast * 0.65);
    }
    return null;
  };
  const steam = (x, y) => {
    const above = cupAt[1] - y;
    const drift = (x - cupAt[0]) * 1.5 + 0.05 * Math.sin(above * 16) * above * 4;
    return above < 0
      ? 0
      : Math.exp(-((drift / (0.05 + above * 0.16)) ** 2)) *
          smooth(0.42, 0.06, above) *
          smooth(0, 0.05, above) *
          clouds(x * 9 + 3 * above, y * 6, 4) *
          0.42;
  };
  return (x, y) => {
    const thing = cup(x, y);
    if (thing) return thing;
    if (y < table) return add(scene(x, y, 0), [220, 226, 255], steam(x, y));
    const depth = (y - table) / (1 - table);
    const grain = clouds(x * 3 + 2, (y * 46) / (0.6 + depth), 4);
    const wood = blend([74, 42, 34], [132, 80, 52], grain);
    // The table reflects the lights from above its edge, with a far softer outline than the lights
    // themselves have.
    const mirrored = scene(x, table - (y - table) * 1.4, 0.9);
    const shadow = Math.exp(
      -((((x - cupAt[0]) * 1.5 - 0.03) / 0.38) ** 4) - ((y - 0.785) / 0.075) ** 2,
    );
    return blend(
      add(blend(wood, [40, 24, 30], 0.25), mirrored, 0.26 * (1 - depth * 0.7)),
      [20, 12, 18],
      shadow * 0.6,
    );
  };
}

/**
 * The corners keep about 71% of their light and the middle is untouched. The pixel numbers are
 * passed on because the stars need them.
 */
const finish = (colourAt) => (x, y, px, py) => {
  const edge = 1 - 0.32 * smooth(0.45, 0.95, Math.hypot(x - 0.5, y - 0.5) * 1.2);
  return colourAt(x, y, px, py).map((value) => value * edge);
};

export async function makePhotos() {
  const photos = {
    'sunset.jpg': [sunset, 6],
    'mountains.jpg': [mountains, 6],
    'northern-lights.jpg': [aurora, 6],
    'evening-coffee.jpg': [evening, 5],
  };
  // Painting runs before savePhoto's first await, so the scenes are worked out one after another
  // and only the encoding overlaps.
  await Promise.all(
    Object.entries(photos).map(([name, [scene, quality]]) =>
      savePhoto(`demo/${name}`, ...wide, finish(scene()), quality),
    ),
  );
}
