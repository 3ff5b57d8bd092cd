import { MEDIA_BASE } from './config';
import { getAbsoluteMediaUrl, getPhotoUrl, getYouTubeVideoId } from './mediaAddress';

test.each([
  ['uploads/a.jpg', `${MEDIA_BASE}/uploads/a.jpg`],
  ['/uploads/a.jpg', `${MEDIA_BASE}/uploads/a.jpg`],
  ['https://h/a.jpg', 'https://h/a.jpg'],
  ['HTTPS://x', `${MEDIA_BASE}/HTTPS://x`],
  ['youtube:abc123:0', 'https://www.youtube.com/embed/abc123'],
  ['', null],
  [undefined, null],
])('the media reference %s leads to %s', (reference, address) => {
  expect(getAbsoluteMediaUrl(reference)).toBe(address);
});

test.each([
  ['youtube:abc123:0', 'abc123'],
  ['youtube:', ''],
  ['https://www.youtube.com/watch?list=x&v=abc&t=10', 'abc'],
  ['https://www.youtube.com/watch?v=abc#t', 'abc#t'],
  ['https://youtu.be/abc?si=x', 'abc'],
  ['https://www.youtube.com/embed/abc/x', 'abc/x'],
  ['https://elsewhere.example/abc', null],
  [null, null],
])('the video of %s is %s', (text, id) => {
  expect(getYouTubeVideoId(text)).toBe(id);
});

test.each([
  ['/media/a.webp', 'b.webp', `${MEDIA_BASE}/media/a.webp`],
  [null, 'b.webp', `${MEDIA_BASE}/profilePhoto/b.webp`],
  [null, 'own/b.webp', `${MEDIA_BASE}/own/b.webp`],
  ['Default.webp', 'b.webp', `${MEDIA_BASE}/profilePhoto/b.webp`],
  ['c.webp', 'default.webp', `${MEDIA_BASE}/profilePhoto/c.webp`],
  [null, 'default.webp', null],
])('a person with the photo %s or the file %s shows %s', (url, fileName, address) => {
  expect(getPhotoUrl(url, fileName)).toBe(address);
});
