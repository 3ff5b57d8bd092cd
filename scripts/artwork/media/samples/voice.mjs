/*
 * Speaks one fixed sentence into a scratch WAV with flite, then encodes that same recording twice
 * with ffmpeg, so both demo files carry identical speech.
 */
import { join } from 'node:path';
import { command, mediaFile, withScratchFolder } from '../output.mjs';

const words = "Hi! It's me. I booked the table for eight o'clock. See you tonight!";

// Both containers, because phones record m4a and browsers ogg or webm.
export async function makeVoiceMessage() {
  await withScratchFolder(async (folder) => {
    const spoken = join(folder, 'voice.wav');
    await command('flite', [
      '-voice',
      'slt',
      '--setf',
      'duration_stretch=0.95',
      '-t',
      words,
      '-o',
      spoken,
    ]);
    // The filters run from left to right: rumble below 90 Hz goes before the compressor can react
    // to it, and aresample follows loudnorm because that filter may raise the sample rate.
    const room =
      'highpass=f=90,equalizer=f=3200:t=q:w=1:g=3,acompressor=threshold=0.1:ratio=3:attack=8:release=120,loudnorm=I=-17:TP=-2,aresample=48000,afade=t=in:d=0.02';
    const common = [
      '-v',
      'error',
      '-y',
      '-i',
      spoken,
      '-af',
      room,
      '-ac',
      '1',
      '-map_metadata',
      '-1',
      '-fflags',
      '+bitexact',
    ];
    await command('ffmpeg', [
      ...common,
      '-c:a',
      'aac',
      '-b:a',
      '48k',
      '-movflags',
      '+faststart',
      await mediaFile('demo/voice-message.m4a'),
    ]);
    await command('ffmpeg', [
      ...common,
      '-c:a',
      'libopus',
      '-b:a',
      '24k',
      await mediaFile('demo/voice-message.ogg'),
    ]);
  });
}
