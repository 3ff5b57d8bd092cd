import { youTubeId } from './media/youTube';
import { cleanZoneText } from './profiles/zoneText';
import { stripHtmlTags } from './realTexts';

test.each([
  ['one<br>two<BR/>three<br />four', 'one\ntwo\nthree\nfour'],
  ['<p>one</p>two', 'one\ntwo'],
  ['a <b>bold</b> word', 'a bold word'],
  ['one\n\n\n\ntwo', 'one\n\ntwo'],
  ['&lt;b&gt; &quot;it&#39;s&quot; &amp;lt;', '<b> "it\'s" <'],
  ['one&nbsp;&nbsp;two', 'one  two'],
  ['   ', ''],
  [null, ''],
])('%j reads as %j', (text, plain) => {
  expect(stripHtmlTags(text)).toBe(plain);
});

test.each([
  ['one<br><br><br><br>two', 'one\n\ntwo'],
  ['<p>one</p><p>two</p>', 'one\ntwo'],
  ['one<hr class="x">two &amp; three\r\nfour', 'one\n\ntwo &amp; three\nfour'],
])('as a zone on a page, %j reads as %j', (text, plain) => {
  expect(cleanZoneText(text)).toBe(plain);
});

test('only what looks like an id of YouTube gets into a player', () => {
  expect(youTubeId('youtube:aqz-KE-bpKQ')).toBe('aqz-KE-bpKQ');
  expect(youTubeId('https://youtu.be/aqz-KE-bpKQ?t=4')).toBe('aqz-KE-bpKQ');
  for (const wrong of ['youtube:"><script>', 'https://youtu.be/short', 'youtube:aqz-KE-bpKQ0', ''])
    expect(youTubeId(wrong)).toBeNull();
});
