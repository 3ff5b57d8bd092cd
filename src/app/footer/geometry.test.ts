import { buildPath, buildTopBorderPath, buttonX, glide } from './geometry';

test('the panel dips under the focused tab', () => {
  const edge =
    'H 136 C 146 28, 168 34, 178 63 C 186 78, 214 78, 222 63 C 232 34, 254 28, 264 28 H 400';
  expect(buildPath(400, buttonX(400, 2), true)).toBe(`M 0 110 L 0 28 ${edge} L 400 110 Z`);
  expect(buildTopBorderPath(400, buttonX(400, 2), true)).toBe(`M 0 28 ${edge}`);
});

test('the notch glides from the first tab to the last in 35 frames', () => {
  const target = buttonX(400, 3);
  let x = buttonX(400, 0);
  for (let frame = 1; frame <= 34; frame++) x = glide(x, target);
  expect(x).not.toBe(target);
  expect(glide(x, target)).toBe(target);
});
