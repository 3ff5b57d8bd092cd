import { loadAsync } from 'expo-font';

/** The first screen doesn't wait for it: glyphs appear as soon as the font is here. */
export const loadIconFont = () =>
  loadAsync({ 'vaylo-icons': require('../../built/icons/icons.ttf') }).catch((error: unknown) =>
    console.warn('Failed to load the icon font:', error),
  );
