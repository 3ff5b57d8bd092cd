import { open } from 'node:fs/promises';
import type { MediaKind, Upload } from './uploads.ts';

type Shown = Exclude<MediaKind, 'file'>;

/** How files begin, and the ending that fits them as a picture, a recording or a video. */
const FORMATS: readonly [begins: RegExp, endings: Partial<Record<Shown, string>>][] = [
  [/^\xff\xd8\xff/, { image: 'jpg' }],
  [/^\x89PNG/, { image: 'png' }],
  [/^GIF8/, { image: 'gif' }],
  [/^RIFF.{4}WEBP/s, { image: 'webp' }],
  [/^RIFF.{4}WAVE/s, { audio: 'wav' }],
  [/^.{4}ftyp(heic|heix|mif1|msf1)/s, { image: 'heic' }],
  [/^.{4}ftypavif/s, { image: 'avif' }],
  [/^.{4}(ftypqt|moov|mdat|wide|free)/s, { video: 'mov' }],
  [/^.{4}ftyp3g/s, { video: '3gp', audio: '3gp' }],
  [/^.{4}ftyp/s, { video: 'mp4', audio: 'm4a' }],
  [/^.E\xdf\xa3/s, { video: 'webm', audio: 'webm' }],
  [/^OggS/, { audio: 'ogg' }],
  [/^(ID3|\xff[\xfb\xf3\xf2])/, { audio: 'mp3' }],
  [/^\xff[\xf1\xf9]/, { audio: 'aac' }],
  [/^#!AMR/, { audio: 'amr' }],
];

async function beginningOf(path: string) {
  const file = await open(path);
  try {
    const { buffer, bytesRead } = await file.read(Buffer.alloc(16), 0, 16, 0);
    return buffer.toString('latin1', 0, bytesRead);
  } finally {
    await file.close();
  }
}

/**
 * The ending that fits a file's content; nothing when it isn't of the kind. Phones name and type
 * files at random, so the content alone decides what may be shown as what.
 */
export async function endingFor(kind: Shown, upload: Upload) {
  const beginning = await beginningOf(upload.path);
  return FORMATS.find(([begins]) => begins.test(beginning))?.[1][kind];
}
