import type { TextStyle } from 'react-native';

/**
 * The system's emoji, else the app's own (see public/index.html), which has just those that its
 * source draws: reactions, troll effects. Without the names of the colour fonts the heart would be
 * drawn as a black letter.
 */
export const EMOJI_FONT: TextStyle = {
  fontFamily:
    '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji", vaylo-emoji, Helvetica, Arial, sans-serif',
};

/** The flags of the app's languages: a small font of their own, for the first screen. */
export const LANGUAGE_FLAG_FONT: TextStyle = { fontFamily: 'vaylo-languages' };
