import { EncodedPacket } from 'mediabunny';
import { fragmentedMp4 } from './muxer.ts';
import type { Publication } from './rtmp.ts';

/** As the sound's header numbers them. */
const SAMPLE_RATES = [
  96_000, 88_200, 64_000, 48_000, 44_100, 32_000, 24_000, 22_050, 16_000, 12_000, 11_025, 8_000,
];

/** From RTMP's messages (H.264 and AAC) to a fragmented MP4. */
export function publicationToMp4(write: (data: Buffer) => void): Publication {
  let mp4: ReturnType<typeof fragmentedMp4> | undefined;
  let size = { codedWidth: 720, codedHeight: 1280 };
  let withSound = true;
  let picture: VideoDecoderConfig | undefined;
  let sound: AudioDecoderConfig | undefined;
  const failed = (error: unknown) => console.error('muxing:', error);
  return {
    metadata(values) {
      if (Number(values.width))
        size = { codedWidth: Number(values.width), codedHeight: Number(values.height) };
      if (values.videocodecid && !values.audiocodecid) withSound = false;
    },
    audio(data, time) {
      if (data.readUInt8(0) >> 4 !== 10) return;
      if (data[1] === 0) {
        const description = data.subarray(2);
        const [first = 0, second = 0] = description;
        const rate = ((first & 7) << 1) | (second >> 7);
        sound = {
          codec: `mp4a.40.${first >> 3}`,
          sampleRate: SAMPLE_RATES[rate] ?? 48_000,
          numberOfChannels: (second >> 3) & 15,
          description,
        };
      } else if (sound && mp4)
        mp4
          .audio(
            new EncodedPacket(data.subarray(2), 'key', time / 1000, 1024 / sound.sampleRate),
            sound,
          )
          .catch(failed);
    },
    video(data, time) {
      const kind = data.readUInt8(0);
      if ((kind & 15) !== 7) return;
      const key = kind >> 4 === 1;
      if (data[1] === 0) {
        const description = data.subarray(5);
        picture = { codec: `avc1.${description.toString('hex', 1, 4)}`, ...size, description };
      } else if (data[1] === 1 && picture) {
        if (!mp4 && key && (sound || !withSound)) mp4 = fragmentedMp4(write, sound && 'aac');
        const shown = (time + data.readIntBE(2, 3)) / 1000;
        mp4
          ?.video(
            new EncodedPacket(data.subarray(5), key ? 'key' : 'delta', shown, 1 / 30),
            picture,
          )
          .catch(failed);
      }
    },
    end() {
      mp4?.end().catch(failed);
    },
  };
}
