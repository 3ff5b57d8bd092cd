import { buildTheme, hexToRgb } from './buildTheme';
import { THEME_REGISTRY } from './packs';

test('the dark theme shows the palette of its pack over the base colours', () => {
  const { colors, shadows, isDark } = buildTheme(true, THEME_REGISTRY.sombre);
  expect(isDark).toBe(true);
  expect([colors.primary, colors.panelSurface, colors.error]).toEqual([
    '#4E8CFF',
    '#101318',
    '#ef4444',
  ]);
  expect([colors.primaryAlpha(0.15), colors.errorAlpha(0.1)]).toEqual([
    'rgba(78, 140, 255, 0.15)',
    'rgba(239, 68, 68, 0.1)',
  ]);
  expect(shadows.glow.shadowColor).toBe('#f4c76a');
});

test('light base colours may carry the dark pack, as the system mode does', () => {
  const { colors, assets, isDark } = buildTheme(false, THEME_REGISTRY.sombre);
  expect([isDark, colors.error, colors.text, assets.meta.name]).toEqual([
    false,
    '#dc2626',
    '#EEF1F6',
    'sombre',
  ]);
});

test.each([
  ['#4E8CFF', '78, 140, 255'],
  [' 4e8cff ', '78, 140, 255'],
  ['#fff', undefined],
  ['#4E8CFG', undefined],
  ['rgba(0, 0, 0, 1)', undefined],
])('the colour %s is %s', (color, rgb) => {
  expect(hexToRgb(color)).toBe(rgb);
});
