import {
  choicesFor,
  fillSlot,
  freeSlotCount,
  openSlot,
  parseSlots,
  type Slots,
  suggestedKeys,
} from './shortcuts';

test.each([
  ['nothing stored', null, []],
  ['a damaged text', '["a"', []],
  ['a number', '7', []],
  ['an object', '{"0":"a"}', []],
  ['a short list', '["open-wallet"]', ['open-wallet', '', '']],
  ['a list with a number in it', '["a","b",3,"d"]', ['a', 'b', '', 'd']],
  ['too long a list', '["a","b","c","d","e","f","g","h"]', ['a', 'b', 'c', 'd', 'e', 'f']],
])('slots load from %s', (_case, stored, expected) => {
  expect(parseSlots(stored)).toEqual(expected);
});

test.each<[string, Slots, number, ReturnType<typeof openSlot>]>([
  ['starts the list', [], 6, { slots: [''], slot: 0 }],
  ['takes the first empty slot', ['a', '', ''], 5, { slots: ['a', '', ''], slot: 1 }],
  ['makes a slot when none is empty', ['a', 'b'], 4, { slots: ['a', 'b', ''], slot: 2 }],
  ['finds no room, whatever the keys name', ['a', 'b', 'c', 'd', 'e', 'gone'], 0, null],
])('a new shortcut %s', (_case, slots, free, expected) => {
  expect(freeSlotCount(slots)).toBe(free);
  expect(openSlot(slots)).toEqual(expected);
});

test('an action stands in one slot only, and a cleared slot stays', () => {
  expect(fillSlot(['a', 'b', ''], 2, 'a')).toEqual(['', 'b', 'a']);
  expect(fillSlot(['a', 'b', ''], 0, '')).toEqual(['', 'b', '']);
  const actions = [{ key: 'a' }, { key: 'b' }, { key: 'c' }];
  expect(choicesFor(actions, ['a', 'b', ''], 0)).toEqual([{ key: 'a' }, { key: 'c' }]);
});

test.each([
  ['Reals', undefined, ['create-real'], ['create-multi-real']],
  ['Talk', 'TalkHub', [], ['add-contact']],
  ['Talk', 'GroupList', [], []],
  ['Profile', 'ProfileMain', [''], ['scan-qr', 'create-qr']],
  ['Profile', 'Settings', [], []],
  ['Shop', undefined, [], []],
])('the menu on %s %s suggests what suits it', (tab, screen, slots, expected) => {
  expect(suggestedKeys(tab, screen, slots)).toEqual(expected);
});
