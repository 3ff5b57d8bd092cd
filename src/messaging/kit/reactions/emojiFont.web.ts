import { loadAsync } from 'expo-font';
import type { TextStyle } from 'react-native';

loadAsync({ 'vaylo-reactions': require('../../../../assets/fonts/reactions.ttf') }).catch(
  (error: unknown) => console.warn('Failed to load the reactions:', error),
);

/**
 * The system's emoji, else the app's own: some computers have none at all. Without the names of the
 * colour fonts the heart would be drawn as a black letter.
 */
export const EMOJI_FONT: TextStyle = {
  fontFamily: '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji", vaylo-reactions',
};
