import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Writes assets/fonts/emoji-space.ttf: blanks as wide as an emoji, for the characters that stand in
 * for custom emoji while a message is typed (src/messaging/kit/emoji/typedText.ts). Run it with
 * Node.js 24 after a change of the numbers here.
 */
const FIRST = 0x3f000;
const COUNT = 1000;
const EM = 1000;
/** An emoji as high as the letters, with an eighth of that on either side. */
const WIDTH = 1250;
/** The proportions of the phone's own font, whose lines must not grow. */
const ASCENT = 928;
const DESCENT = 244;

const glyphs = COUNT + 1;
const u16 = (...values: number[]) => Buffer.from(values.flatMap((v) => [(v >> 8) & 255, v & 255]));
const u32 = (...values: number[]) => Buffer.concat(values.map((v) => u16(v >>> 16, v & 0xffff)));

const NAMES = ['Vaylo', 'Regular', 'Vaylo Emoji Space', 'Vaylo Emoji Space', '1.0', 'VayloSpace'];
const names = NAMES.map((name) => Buffer.from(name, 'utf16le').swap16());
const nameRecords = names.map((name, id) => {
  const start = names.slice(0, id).reduce((sum, { length }) => sum + length, 0);
  return u16(3, 1, 0x409, id + 1, name.length, start);
});

const tables: Record<string, Buffer> = {
  'OS/2': Buffer.concat([
    u16(4, WIDTH, 400, 5, 0, 650, 700, 0, 140, 650, 700, 0, 480, 50, 250, 0),
    Buffer.alloc(10),
    u32(0, 0, 0, 0),
    Buffer.from('VAYL'),
    u16(0x40, 0xffff, 0xffff, ASCENT, -DESCENT, 0, ASCENT, DESCENT),
    u32(0, 0),
    u16(500, 700, 0, 0x20, 0),
  ]),
  cmap: Buffer.concat([
    u16(0, 1, 3, 10),
    u32(12),
    u16(12, 0),
    u32(28, 0, 1, FIRST, FIRST + COUNT - 1, 1),
  ]),
  glyf: Buffer.alloc(4),
  head: Buffer.concat([
    u32(0x10000, 0x10000, 0, 0x5f0f3cf5),
    u16(3, EM),
    Buffer.alloc(16),
    u16(0, 0, 0, 0, 0, 8, 2, 0, 0),
  ]),
  hhea: Buffer.concat([
    u32(0x10000),
    u16(ASCENT, -DESCENT, 0, WIDTH, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1),
  ]),
  hmtx: Buffer.concat([u16(WIDTH, 0), Buffer.alloc(2 * (glyphs - 1))]),
  loca: Buffer.alloc(2 * (glyphs + 1)),
  maxp: Buffer.concat([u32(0x10000), u16(glyphs, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0)]),
  name: Buffer.concat([u16(0, names.length, 6 + 12 * names.length), ...nameRecords, ...names]),
  post: u32(0x30000, 0, 0, 0, 0, 0, 0, 0),
};

const padded = (table: Buffer) => Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
const checksum = (table: Buffer) => {
  const bytes = padded(table);
  let sum = 0;
  for (let at = 0; at < bytes.length; at += 4) sum = (sum + bytes.readUInt32BE(at)) >>> 0;
  return sum;
};

const entries = Object.entries(tables);
let offset = 12 + 16 * entries.length;
const records = entries.map(([tag, table]) => {
  const record = Buffer.concat([Buffer.from(tag), u32(checksum(table), offset, table.length)]);
  offset += padded(table).length;
  return record;
});
const searched = 2 ** Math.floor(Math.log2(entries.length));
const font = Buffer.concat([
  u32(0x10000),
  u16(entries.length, 16 * searched, Math.log2(searched), 16 * (entries.length - searched)),
  ...records,
  ...entries.map(([, table]) => padded(table)),
]);
const headAt = records[entries.findIndex(([tag]) => tag === 'head')]?.readUInt32BE(8) ?? 0;
font.writeUInt32BE((0xb1b0afba - checksum(font)) >>> 0, headAt + 8);

const folder = join(import.meta.dirname, '..', '..', 'assets', 'fonts');
mkdirSync(folder, { recursive: true });
writeFileSync(join(folder, 'emoji-space.ttf'), font);
