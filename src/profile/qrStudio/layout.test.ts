/** @jest-environment node */
import { readFileSync } from 'node:fs';
import { expect, test } from '@jest/globals';
import sharp from 'sharp';
import { toQR } from 'toqr';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { drawModules } from '../../ui/qrDrawing';
import {
  LOGO_SIZES,
  type LogoSize,
  layoutQr,
  QR_BG_PRESETS,
  QR_COLOR_PRESETS,
  QR_SIZE,
} from './layout';

prepareZXingModule({
  overrides: {
    wasmBinary: new Uint8Array(readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')))
      .buffer,
  },
});

const LINK = 'https://vaylo.example/?ref=VAY00001';
const drawing = drawModules(toQR(LINK, 2));

async function read(color: string, background: string, logo?: LogoSize) {
  const { margin, scale, plate } = layoutQr(drawing, logo ?? 'm');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="520" height="520"
    viewBox="0 0 ${QR_SIZE} ${QR_SIZE}"><rect width="100%" height="100%" fill="${background}"/>
    <path d="${drawing.path}" fill="${color}" transform="translate(${margin} ${margin}) scale(${scale})"/>
    ${logo ? `<rect x="${plate.x}" y="${plate.y}" width="${plate.side}" height="${plate.side}" fill="#e4572e"/>` : ''}
  </svg>`;
  const [found] = await readBarcodes(await sharp(Buffer.from(svg)).png().toBuffer());
  return found?.text;
}

test('the code reads in every pair of colours on offer, with and without a logo', async () => {
  const failed: string[] = [];
  const sizes = [undefined, ...(Object.keys(LOGO_SIZES) as LogoSize[])];
  for (const color of QR_COLOR_PRESETS)
    for (const background of QR_BG_PRESETS)
      for (const logo of sizes)
        if ((await read(color, background, logo)) !== LINK)
          failed.push(`${color} on ${background} ${logo ?? 'without a logo'}`);
  expect(failed).toEqual([]);
});
