import type { Theme } from './buildTheme';
import { useTheme } from './ThemeProvider';

/**
 * Turns a style factory into its hook. The sheet is made once per theme, however many parts use it:
 * `const useLoginStyles = makeStyles(createLoginStyles)`.
 */
export function makeStyles<Styles>(createStyles: (theme: Theme) => Styles): () => Styles {
  const sheets = new WeakMap<Theme, Styles>();
  // biome-ignore lint/correctness/noComponentHookFactories: called once per module, at its top
  return function useStyles() {
    const { theme } = useTheme();
    let sheet = sheets.get(theme);
    if (!sheet) {
      sheet = createStyles(theme);
      sheets.set(theme, sheet);
    }
    return sheet;
  };
}
