import { type AlertButton, primaryIndex } from './GlobalAlert';

type Style = AlertButton['style'];

test.each<[Style[], number]>([
  [['cancel', 'default'], 1],
  [['cancel', undefined, 'default'], 1],
  [['default', 'cancel', 'destructive'], 2],
  [['cancel', 'cancel'], 1],
  [[undefined], 0],
])('of an alert with the buttons %j, number %i stands out', (styles, index) => {
  expect(primaryIndex(styles.map((style) => ({ style })))).toBe(index);
});
