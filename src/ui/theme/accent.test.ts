import { withAccent } from './accent';
import { buildTheme } from './buildTheme';
import { THEME_REGISTRY } from './packs';
import { contrast, readableOn } from './readableOn';

const themes = [buildTheme(true, THEME_REGISTRY.sombre), buildTheme(false, THEME_REGISTRY.clair)];

test.each(['#ffd700', '#0b1020', '#ffffff', 'fd0', '#777777'])(
  'whoever chooses %s can still read everything',
  (accent) => {
    for (const theme of themes) {
      const { primary, ownBubble, bgDark } = withAccent(theme, accent).colors;
      expect(contrast(primary, bgDark)).toBeGreaterThanOrEqual(4.5);
      expect(contrast(readableOn(ownBubble), ownBubble)).toBeGreaterThanOrEqual(4.4);
    }
  },
);

test('a text that is no colour changes nothing', () => {
  for (const color of ['', null, '#12', 'blue'])
    for (const theme of themes) expect(withAccent(theme, color)).toBe(theme);
});
