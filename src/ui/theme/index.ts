export type { Theme } from './buildTheme';
export { makeStyles } from './makeStyles';
export {
  AccentTheme,
  THEME_MODE_KEY,
  type ThemeMode,
  ThemeProvider,
  useTheme,
} from './ThemeProvider';
