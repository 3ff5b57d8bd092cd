/*
 * Lays out a weekend plan as a single SVG page and has rsvg-convert turn it into a PDF. The
 * entries in days drive the middle of the page, while the title and the closing line stand at
 * fixed places. The SVG lives only in a scratch folder; the PDF goes straight to the media folder.
 */
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { command, mediaFile, withScratchFolder } from '../output.mjs';

const days = [
  [
    'Saturday',
    '#2F6FE0',
    [
      ['08:40', 'Train to the lake', 'Platform 4, Léa has the tickets'],
      ['10:30', 'Walk along the shore', '7 km, flat, good shoes are enough'],
      ['13:00', 'Picnic', 'Marco: bread and cheese. Anna: fruit. Tom: drinks'],
      ['19:30', 'Dinner at the harbour', 'Table for six, booked under Camille'],
    ],
  ],
  [
    'Sunday',
    '#C9A24B',
    [
      ['09:30', 'Breakfast on the terrace', 'Coffee is on Diego'],
      ['11:00', 'Boat trip', 'Meet at the pier ten minutes earlier'],
      ['14:30', 'Museum or swimming', 'We vote in the group'],
      ['17:12', 'Train home', 'Arrives at 19:05'],
    ],
  ],
];

/**
 * The words are pasted into the markup as they stand, so they must not contain & or <.
 */
const text = (x, y, size, colour, words, weight = 400) =>
  `<text x="${x}" y="${y}" font-family="DejaVu Sans" font-size="${size}" font-weight="${weight}" fill="${colour}">${words}</text>`;

function page() {
  // The top of the next block, moved down as blocks are added. A day with four plans takes 22 + 4
  // × 62 + 36 = 306, so Sunday starts at 496 and its last box ends at 758. One more plan would
  // push that box to 820, over the closing line fixed at 800.
  let y = 190;
  let body = '';
  for (const [day, colour, plans] of days) {
    body += `<rect x="48" y="${y - 17}" width="5" height="22" rx="2.5" fill="${colour}"/>${text(64, y, 17, '#0F1420', day, 700)}`;
    y += 22;
    for (const [time, title, detail] of plans) {
      body += `<rect x="48" y="${y}" width="499" height="54" rx="9" fill="#F3F6FC"/>${text(64, y + 33, 13, colour, time, 700)}${text(126, y + 24, 12.5, '#0F1420', title, 700)}${text(126, y + 41, 10, '#5B6475', detail)}`;
      y += 62;
    }
    y += 36;
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="595" height="842" viewBox="0 0 595 842"><rect width="595" height="842" fill="#fff"/><path d="M0 0H595V120Q440 156 297 132T0 138Z" fill="#2F6FE0"/><path d="M0 138Q154 108 297 132T595 120V126Q440 162 297 138T0 144Z" fill="#E9B23C"/>${text(48, 66, 30, '#fff', 'Weekend plan', 700)}${text(48, 92, 13, '#DCE8FF', 'Two days at the lake with Léa, Marco, Anna, Tom, Camille and Diego')}${body}${text(48, 800, 10, '#8B94A5', 'Bring: sun cream, a jumper for the evening, swimming things.')}</svg>`;
}

export async function makeDocument() {
  const target = await mediaFile('demo/Weekend plan.pdf');
  await withScratchFolder(async (folder) => {
    const source = join(folder, 'page.svg');
    await writeFile(source, page());
    await command('rsvg-convert', ['-f', 'pdf', '-o', target, source]);
  });
}
