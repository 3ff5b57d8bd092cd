// Redraws the app's images from assets/source. Artwork changes rarely, so its renderer is installed on demand:
//   npm install --no-save sharp && node scripts/artwork/render.mjs
import { mkdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';

const assets = fileURLToPath(new URL('../../assets/', import.meta.url));
const source = (name) => join(assets, 'source', `${name}.svg`);

// Shown at a fixed size: one file per screen density, the SVG's own size being the size in points.
const fixedSize = {
  'logo-clair': 'themes/clair/logo/logo-vaylo',
  'logo-sombre': 'themes/sombre/logo/logo-vaylo',
  'button-clair': 'themes/clair/icons/btn-vide',
  'button-sombre': 'themes/sombre/icons/btn-vide',
  badge: 'themes/clair/icons/Vay-solo',
  colibri: 'images/Back/colibri',
  'avatar-user': 'images/avatar/default_avatar',
  'avatar-group': 'images/avatar/group_default',
  'icons/shop': 'icons/shop',
  'icons/profile': 'icons/profile',
  'icons/chat': 'icons/chat',
  'icons/more': 'icons/more',
  'icons/menu3d/vay-live': 'icons/menu3d/vay-live',
  'icons/menu3d/wallet': 'icons/menu3d/wallet',
  'icons/menu3d/live': 'icons/menu3d/live',
  'icons/menu3d/shop': 'icons/menu3d/shop',
  'icons/menu3d/setting': 'icons/menu3d/setting',
  'icons/menu3d/menu-toggle': 'icons/menu3d/menu-toggle',
};

const backgrounds = {
  'backgrounds/auth-clair': 'themes/clair/backgrounds/auth-bg',
  'backgrounds/auth-sombre': 'themes/sombre/backgrounds/auth-bg',
  'backgrounds/form-clair': 'themes/clair/backgrounds/auth-form',
  'backgrounds/form-sombre': 'themes/sombre/backgrounds/auth-form',
  'backgrounds/app-clair': 'themes/clair/backgrounds/app-bg',
  'backgrounds/app-sombre': 'themes/sombre/backgrounds/app-bg',
};

// Drawn once, for the systems that scale them: name of the source, side in pixels.
const appImages = {
  'app/icon': ['app-icon', 1024],
  'app/adaptive-foreground': ['app-adaptive-foreground', 1024],
  'app/adaptive-background': ['app-adaptive-background', 1024],
  'app/adaptive-monochrome': ['app-adaptive-monochrome', 1024],
  'app/notification': ['app-notification', 96],
  'app/splash': ['app-splash', 1024],
  '../public/favicon': ['app-web-icon', 64],
  'app/web-icon-192': ['app-web-icon', 192],
  'app/web-icon-512': ['app-web-icon', 512],
};

async function write(path, image) {
  const file = join(assets, `${path}.png`);
  await mkdir(dirname(file), { recursive: true });
  const { size } = await image.toFile(file);
  console.log(`${(size / 1000).toFixed(1).padStart(7)} kB  ${path}.png`);
}

const crisp = { palette: true, quality: 96, effort: 10, dither: 0.6 };
// A palette streaks large gradients.
const smooth = { compressionLevel: 9, adaptiveFiltering: true };

async function renderFixedSize(name, path) {
  for (const scale of [1, 2, 3]) {
    const suffix = scale === 1 ? '' : `@${scale}x`;
    await write(path + suffix, sharp(source(name), { density: 72 * scale }).png(crisp));
  }
}

// Soft light loses nothing when the phone enlarges it, and the sign-in screen waits for these files.
const backgroundScale = 0.25;
const backgroundBlur = 1.4;

// Ordered dither pattern, 8 by 8.
const bayer = [
  0, 32, 8, 40, 2, 34, 10, 42, 48, 16, 56, 24, 50, 18, 58, 26, 12, 44, 4, 36, 14, 46, 6, 38, 60, 28,
  52, 20, 62, 30, 54, 22, 3, 35, 11, 43, 1, 33, 9, 41, 51, 19, 59, 27, 49, 17, 57, 25, 15, 47, 7,
  39, 13, 45, 5, 37, 63, 31, 55, 23, 61, 29, 53, 21,
];

// Wide dark gradients have so few 8-bit steps that their edges show as rings. Blurring in 16 bits restores the
// slope between the steps, and the ordered pattern spreads it again; unlike noise it still compresses well.
async function renderBackground(name, path) {
  const { data, info } = await sharp(source(name), { density: 72 * backgroundScale })
    .removeAlpha()
    .pipelineColourspace('rgb16')
    .toColourspace('rgb16')
    .blur(backgroundBlur)
    .raw({ depth: 'ushort' })
    .toBuffer({ resolveWithObject: true });
  const { width, height, channels } = info;
  const fine = new Uint16Array(data.buffer, data.byteOffset, data.length / 2);
  const pixels = Buffer.alloc(width * height * 3);
  for (let at = 0; at < width * height; at++) {
    const threshold = (bayer[(Math.floor(at / width) % 8) * 8 + ((at % width) % 8)] + 0.5) / 64;
    for (let c = 0; c < 3; c++)
      pixels[at * 3 + c] = Math.min(255, Math.floor(fine[at * channels + c] / 257 + threshold));
  }
  await write(path, sharp(pixels, { raw: { width, height, channels: 3 } }).png(smooth));
}

const only = process.argv[2] ?? '';
for (const [name, path] of Object.entries(fixedSize))
  if (name.includes(only)) await renderFixedSize(name, path);
for (const [name, path] of Object.entries(backgrounds))
  if (name.includes(only)) await renderBackground(name, path);
for (const [path, [name, side]] of Object.entries(appImages)) {
  if (path.includes(only))
    await write(
      path,
      sharp(source(name), { density: 144 })
        .resize(side, side)
        .png(side < 512 ? crisp : smooth),
    );
}
