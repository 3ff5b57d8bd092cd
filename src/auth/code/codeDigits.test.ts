import { codeDigits, typeInBox } from './codeDigits';

test('a pasted code survives what stands around it', () => {
  expect(codeDigits('12a 34-5678')).toBe('123456');
  expect(codeDigits('Your code: 907 112.')).toBe('907112');
});

test.each<[string, string, number, string, string, number]>([
  ['a digit fills its box and goes on', '1', 1, '2', '12', 2],
  ['a digit replaces the one in its box', '123', 1, '29', '193', 2],
  ['the last box keeps the focus', '12345', 5, '6', '123456', 5],
  ['a letter changes nothing', '12', 1, '2x', '12', 1],
  ['an emptied box stays', '12', 1, '', '1', 1],
  ['a whole code fills every box, wherever it is pasted', '99', 2, '12a 34-5678', '123456', 5],
  ['part of a code goes on from its box', '12', 2, '345', '12345', 5],
  ['a text without digits changes nothing', '12', 2, 'hello', '12', 2],
])('%s', (_case, before, index, text, after, focus) => {
  const boxes = Array.from({ length: 6 }, (_, box) => before[box] ?? '');
  const typed = typeInBox(boxes, index, text);
  expect([typed.boxes.join(''), typed.focus]).toEqual([after, focus]);
});
