import { audioFile, documentFile, imageFile, videoFile } from './mediaFiles';

test.each([
  [audioFile('file:///cache/rec_1.OGG'), 'rec_1.OGG', 'audio/ogg'],
  [audioFile('file:///cache/voice.m4a'), 'voice.m4a', 'audio/m4a'],
  [audioFile('file:///cache/'), 'audio.ogg', 'audio/ogg'],
  [imageFile('file:///photo.PNG'), 'photo.PNG', 'image/png'],
  [imageFile('file:///photo.heic'), 'photo.heic', 'image/jpeg'],
  [imageFile('data:image/png;base64,iVBOR/w0='), 'image.jpg', 'image/jpeg'],
  [videoFile('file:///cache/1234', 'clip.MOV'), 'clip.MOV', 'video/quicktime'],
  [videoFile('file:///clip.mkv'), 'clip.mkv', 'video/mp4'],
  [documentFile('content://docs/42'), '42', 'application/octet-stream'],
  [documentFile('content://docs/42', 'Plan.pdf', 'application/pdf'), 'Plan.pdf', 'application/pdf'],
])('%o is uploaded as %s, %s', (file, name, type) => {
  expect(file).toMatchObject({ name, type });
});
