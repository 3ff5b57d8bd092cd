import {
  countEmojis,
  hasCustomEmojis,
  insertEmojiIntoText,
  isOnlyEmojis,
  parseMessage,
  stripEmojis,
} from './tokens';
import { afterEdit, toTyped } from './typedText';

/** Parts as one text, emoji in braces. */
const read = (text: string) =>
  parseMessage(text).map(({ type, content }) => (type === 'emoji' ? `{${content}}` : content));

test.each([
  ['', []],
  ['hello\n there', ['hello\n there']],
  ['hi [[emoji: /a b.png ]]!', ['hi ', '{/a b.png}', '!']],
  ['[emoji:a]', ['{a}']],
  ['[[emoji:a]', ['[', '{a}']],
  ['[[emoji:a]]]', ['{a}', ']']],
  ['[[emoji:a[[emoji:b]]', ['{a[[emoji:b}']],
  ['[[emoji:[[emoji:b]]]]', ['{[[emoji:b}', ']]']],
  ['[[emoji:]]', ['[[emoji:]]']],
  ['[[emoji:   ]]', ['{}']],
  ['[[Emoji:a]]', ['[[Emoji:a]]']],
])('the message %j is read as %j', (text, parts) => {
  expect(read(text)).toEqual(parts);
  const emojis = parts.filter((part) => part.startsWith('{')).length;
  expect([countEmojis(text), hasCustomEmojis(text)]).toEqual([emojis, emojis > 0]);
});

test('only emoji and blanks are drawn large', () => {
  const large = ['[[emoji:a]] \n[emoji:b]', 'a [[emoji:a]]'].map((text) =>
    isOnlyEmojis(parseMessage(text)),
  );
  expect(large).toEqual([true, false]);
});

test('an emoji goes where it is asked for, and is taken out without its neighbours', () => {
  const placed = [undefined, 0, 1, 2, 5, -3].map((at) => insertEmojiIntoText('ab', 'x', at));
  const end = 'ab[[emoji:x]]';
  const start = '[[emoji:x]]ab';
  expect(placed).toEqual([end, start, 'a[[emoji:x]]b', end, end, start]);
  expect(stripEmojis(' hi [[emoji:a]] [emoji:b] ')).toBe('hi');
  expect(stripEmojis('a [[emoji:a]] b')).toBe('a  b');
});

const withoutEnd = (typed: string) => [...typed].slice(0, -1).join('');

test.each<[string, string, (typed: string) => string, string]>([
  ['a backspace takes a whole emoji', 'hi [[emoji:x]]', withoutEnd, 'hi '],
  ['a backspace opens the short form', 'hi [emoji:x]', withoutEnd, 'hi [emoji:x'],
  ['a letter goes alone', 'hi [[emoji:x]]', (typed) => typed.replace('i', ''), 'h [[emoji:x]]'],
  [
    'an emoji in the middle goes alone',
    'a[[emoji:x]]b[[emoji:y]]c',
    (typed) => typed.replace(toTyped('[[emoji:x]]'), ''),
    'ab[[emoji:y]]c',
  ],
  ['typing goes on behind an emoji', '[[emoji:x]]', (typed) => `${typed}!`, '[[emoji:x]]!'],
  ['a pasted token counts', 'a', (typed) => `${typed}[[emoji:x]]`, 'a[[emoji:x]]'],
  ['a blank of an earlier run is dropped', 'a', (typed) => `${typed}\u{3f3e0}`, 'a'],
])('while typing, %s', (_what, text, edit, expected) => {
  expect(afterEdit(text, edit(toTyped(text)))).toBe(expected);
});
