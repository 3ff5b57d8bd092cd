import { readFile } from 'node:fs/promises';
import { setTimeout as wait } from 'node:timers/promises';
import {
  BufferSource,
  EncodedPacket,
  EncodedPacketSink,
  Input,
  type InputTrack,
  MP4,
} from 'mediabunny';
import { FragmentCutter } from './fragments.ts';
import { fragmentedMp4 } from './muxer.ts';
import type { LivePlaylist } from './playlist.ts';

/** Pictures are sent this far ahead of their time, as an encoder on a good line would. */
const AHEAD = 0.5;

async function packetsOf(track: InputTrack) {
  const packets: EncodedPacket[] = [];
  for await (const packet of new EncodedPacketSink(track).packets()) packets.push(packet);
  return packets;
}

/**
 * Sends a small video over and over into a live's playlist, in real time, as a camera would: the
 * demo people's lives. It goes on until the signal ends it.
 */
export async function playLoop(file: string, playlist: LivePlaylist, signal: AbortSignal) {
  const input = new Input({ source: new BufferSource(await readFile(file)), formats: [MP4] });
  const track = await input.getPrimaryVideoTrack();
  const config = await track?.getDecoderConfig();
  if (!track || !config) throw new Error(`${file} holds no picture`);
  const packets = await packetsOf(track);
  const length = await track.computeDuration();

  const cutter = new FragmentCutter(playlist);
  const mp4 = fragmentedMp4((data) => cutter.push(data));
  // As if it had been on for two rounds: whoever opens it sees a picture at once.
  const start = performance.now() / 1000 - 2 * length;
  try {
    for (let round = 0; !signal.aborted; round++)
      for (const packet of packets) {
        const time = round * length + packet.timestamp;
        const early = time - AHEAD - (performance.now() / 1000 - start);
        if (early > 0) await wait(early * 1000, undefined, { signal });
        await mp4.video(new EncodedPacket(packet.data, packet.type, time, packet.duration), config);
      }
  } catch (error) {
    if (!signal.aborted) throw error;
  } finally {
    await mp4.end().catch(() => {});
    input.dispose();
  }
}
