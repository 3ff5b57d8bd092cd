export type { Theme } from './buildTheme';
export { makeStyles } from './makeStyles';
export { type ThemeMode, ThemeProvider, useTheme } from './ThemeProvider';
