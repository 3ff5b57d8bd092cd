/*
 * Runs the makers of photos, video, voice and document in turn, each awaited before the next.
 */
import { makeDocument } from './document.mjs';
import { makePhotos } from './photos.mjs';
import { makeVideo } from './video.mjs';
import { makeVoiceMessage } from './voice.mjs';

export async function makeSamples() {
  await makePhotos();
  await makeVideo();
  await makeVoiceMessage();
  await makeDocument();
}
