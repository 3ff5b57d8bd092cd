import type { Metrics } from 'react-native-safe-area-context';

const page = document.documentElement;

/** The page's styles say how far the device's own edges reach in (`public/index.html`). */
const inset = (side: string) =>
  Number.parseFloat(getComputedStyle(page).getPropertyValue(`--inset-${side}`)) || 0;

/** The library's own measuring comes after a first, empty drawing. */
export const windowMetrics: Metrics = {
  frame: { x: 0, y: 0, width: page.clientWidth, height: page.clientHeight },
  insets: {
    top: inset('top'),
    right: inset('right'),
    bottom: inset('bottom'),
    left: inset('left'),
  },
};
