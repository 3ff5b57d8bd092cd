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
import { colourSystemBar } from '../../platform/systemBar';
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

const MODE_KEY = '@vaylo_theme';
const PACK_KEY = '@vaylo_theme_pack';

const ThemeContext = createContext<ThemeContextValue | null>(null);

const isMode = (value: string | null): value is ThemeMode =>
  value === 'dark' || value === 'light' || value === 'system';

const isPack = (value: string | null): value is ThemeId =>
  value !== null && Object.hasOwn(THEME_REGISTRY, value);

const store = (key: string, value: string, what: string) =>
  keyValueStore
    .set(key, value)
    .catch((error: unknown) => console.warn(`Failed to save theme ${what}:`, error));

type Props = PropsWithChildren<{ initialMode?: ThemeMode; initialThemeId?: ThemeId }>;

export function ThemeProvider({ children, initialMode = 'dark', initialThemeId = 'clair' }: Props) {
  const [themeMode, setMode] = useState(initialMode);
  const [themeId, setPack] = useState(initialThemeId);
  const [isLoaded, setLoaded] = useState(false);
  const systemScheme = useColorScheme();

  const setThemeMode = useCallback((mode: ThemeMode) => {
    setMode(mode);
    store(MODE_KEY, mode, 'preference');
  }, []);
  const setThemeId = useCallback((id: ThemeId) => {
    setPack(id);
    store(PACK_KEY, id, 'pack');
  }, []);

  useEffect(() => {
    const load = async () => {
      const mode = await keyValueStore.get(MODE_KEY);
      if (isMode(mode)) setMode(mode);
      const pack = await keyValueStore.get(PACK_KEY);
      if (isPack(pack)) setPack(pack);
    };
    load()
      .catch((error: unknown) => console.warn('Failed to load theme preference:', error))
      .finally(() => setLoaded(true));
  }, []);

  // The pack follows the mode; the system mode has no pack of its own and keeps the current one.
  useEffect(() => {
    if (themeMode === 'system') return;
    const wanted = themeMode === 'dark' ? 'sombre' : 'clair';
    if (themeId !== wanted) setThemeId(wanted);
  }, [themeMode, themeId, setThemeId]);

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
      setThemeId,
      setDark: () => setThemeMode('dark'),
      setLight: () => setThemeMode('light'),
      setSystem: () => setThemeMode('system'),
    }),
    [isDark, themeMode, themeId, setThemeMode, setThemeId],
  );

  return <ThemeContext value={value}>{isLoaded && children}</ThemeContext>;
}

export function useTheme(): ThemeContextValue {
  const value = useContext(ThemeContext);
  if (!value) throw new Error('useTheme must be used within a ThemeProvider');
  return value;
}
