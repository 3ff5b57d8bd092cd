import { windowBetween } from './rowWindow';

const keys = Array.from({ length: 100 }, (_, index) => String(index));
const heights = new Map(keys.map((key) => [key, 50]));

test('only rows near the view are drawn, and the others keep their room', () => {
  expect(windowBetween(keys, heights, 0, 500)).toMatchObject({ first: 90, end: 100, below: 0 });
  expect(windowBetween(keys, heights, 1020, 1500)).toMatchObject({
    first: 70,
    end: 80,
    below: 1000,
  });
  expect(windowBetween(keys, heights, 4800, 9999)).toMatchObject({ first: 0, end: 4, above: 0 });
  expect(windowBetween([], heights, 0, 500)).toEqual({ first: 0, end: 0, above: 0, below: 0 });
});
