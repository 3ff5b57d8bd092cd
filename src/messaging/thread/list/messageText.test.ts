import { parseHtmlMessage } from './messageText';

const text = (content: string) => ({ type: 'text', content });
const link = (url: string, content = url) => ({ type: 'link', content, url });

test.each([
  ['', [text('')]],
  ['Tom &amp; Jerry<BR/>are here', [text('Tom & Jerry\nare here')]],
  [
    'Look: https://a.example/x?y=1 and http://b.example.',
    [text('Look: '), link('https://a.example/x?y=1'), text(' and '), link('http://b.example.')],
  ],
  [
    'https://early.example <a class="x" href="https://a.example">the menu</a> https://late.example',
    [
      text('https://early.example '),
      link('https://a.example', 'the menu'),
      text(' '),
      link('https://late.example'),
    ],
  ],
  // Other people write these: nothing but a web page may open.
  ['<a href="javascript:alert(1)">prize</a>', [text('prize')]],
  ['<a href="vaylo://call?id=3">call</a>', [text('call')]],
])('%j is shown with its links', (message, parts) => {
  expect(parseHtmlMessage(message)).toEqual(parts);
});
