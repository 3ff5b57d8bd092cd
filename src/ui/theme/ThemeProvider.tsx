import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { useColorScheme } from 'react-native';
import { keyValueStore } from '../../platform/keyValueStore';
import { startValue } from '../../platform/startValues';
import { colourSystemBar } from '../../platform/systemBar';
import { withAccent } from './accent';
import { buildTheme, type Theme } from './buildTheme';
import { THEME_REGISTRY, type ThemeId } from './packs';

export type ThemeMode = 'dark' | 'light' | 'system';

export type ThemeContextValue = {
  theme: Theme;
  isDark: boolean;
  themeMode: ThemeMode;
  themeId: ThemeId;
  toggleTheme: () => void;
  setThemeMode: (mode: ThemeMode) => void;
  setThemeId: (id: ThemeId) => void;
  setDark: () => void;
  setLight: () => void;
  setSystem: () => void;
};

export const THEME_MODE_KEY = '@vaylo_theme';
const PACK_KEY = '@vaylo_theme_pack';

/** The system mode has no pack of its own and keeps the current one. */
const PACKS = { dark: 'sombre', light: 'clair' } as const;

const ThemeContext = createContext<ThemeContextValue | null>(null);

const isMode = (value: string | null): value is ThemeMode =>
  value === 'dark' || value === 'light' || value === 'system';

const store = (key: string, value: string, what: string) =>
  keyValueStore
    .set(key, value)
    .catch((error: unknown) => console.warn(`Failed to save theme ${what}:`, error));

type Props = PropsWithChildren<{ initialMode?: ThemeMode; initialThemeId?: ThemeId }>;

export function ThemeProvider({
  children,
  initialMode = 'dark',
  initialThemeId = PACKS.dark,
}: Props) {
  const [themeMode, setMode] = useState(() => {
    const kept = startValue(THEME_MODE_KEY);
    return isMode(kept) ? kept : initialMode;
  });
  const [systemPack, setSystemPack] = useState(initialThemeId);
  const systemScheme = useColorScheme();
  const themeId = themeMode === 'system' ? systemPack : PACKS[themeMode];

  const setThemeMode = useCallback((mode: ThemeMode) => {
    setMode(mode);
    store(THEME_MODE_KEY, mode, 'preference');
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a pack that doesn't suit the mode is undone
  useEffect(() => {
    setSystemPack(themeId);
    store(PACK_KEY, themeId, 'pack');
  }, [themeId, systemPack]);

  const isDark = themeMode === 'system' ? systemScheme !== 'light' : themeMode === 'dark';
  useEffect(() => colourSystemBar(isDark), [isDark]);

  const value = useMemo<ThemeContextValue>(
    () => ({
      theme: buildTheme(isDark, THEME_REGISTRY[themeId] ?? THEME_REGISTRY.clair),
      isDark,
      themeMode,
      themeId,
      toggleTheme: () => setThemeMode(isDark ? 'light' : 'dark'),
      setThemeMode,
      setThemeId: setSystemPack,
      setDark: () => setThemeMode('dark'),
      setLight: () => setThemeMode('light'),
      setSystem: () => setThemeMode('system'),
    }),
    [isDark, themeMode, themeId, setThemeMode],
  );

  return <ThemeContext value={value}>{children}</ThemeContext>;
}

/** What stands inside wears another accent: a colour that somebody has chosen, or none. */
export function AccentTheme({ color, children }: PropsWithChildren<{ color?: string | null }>) {
  const value = useTheme();
  const inside = useMemo(
    () => ({ ...value, theme: withAccent(value.theme, color) }),
    [value, color],
  );
  return <ThemeContext value={inside}>{children}</ThemeContext>;
}

export function useTheme(): ThemeContextValue {
  const value = useContext(ThemeContext);
  if (!value) throw new Error('useTheme must be used within a ThemeProvider');
  return value;
}
