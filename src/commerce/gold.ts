import type { Theme } from '../ui/theme';

/** The wallet's gold, for surfaces and glyphs. */
export const GOLD = '#d4af37';

/** On gold. */
export const GOLD_INK = '#1a1405';

/** Gold that can be read on the theme's cards. */
export const goldText = ({ isDark }: Theme) => (isDark ? '#E3BE63' : '#7D5F14');
