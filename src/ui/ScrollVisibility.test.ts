import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { createScrollVisibility } from './ScrollVisibility';

let bars: ReturnType<typeof createScrollVisibility>;
const scrollTo = (y: number) =>
  bars.handleScroll({
    nativeEvent: { contentOffset: { x: 0, y } },
  } as NativeSyntheticEvent<NativeScrollEvent>);
const settle = () => jest.advanceTimersByTime(600);

beforeEach(() => {
  jest.useFakeTimers();
  bars = createScrollVisibility();
});
afterEach(() => jest.useRealTimers());

test('reading on hides the bars, turning back or reaching the top shows them', () => {
  scrollTo(9);
  settle();
  expect(bars.isVisible).toBe(true);
  scrollTo(11);
  settle();
  expect(bars.isVisible).toBe(false);
  scrollTo(300);
  scrollTo(289);
  settle();
  expect(bars.isVisible).toBe(true);
  scrollTo(400);
  settle();
  scrollTo(-20);
  settle();
  expect(bars.isVisible).toBe(true);
});

test.each([
  ['another tab asks for them', () => bars.forceShow()],
  ['the list turns back', () => scrollTo(50)],
])('the bars come back although they are still sliding away when %s', (_case, ask) => {
  scrollTo(100);
  jest.advanceTimersByTime(50);
  ask();
  settle();
  expect(bars.isVisible).toBe(true);
});
