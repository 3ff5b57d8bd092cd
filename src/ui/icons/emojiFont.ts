import type { TextStyle } from 'react-native';

/** Phones bring their own emoji. */
export const EMOJI_FONT: TextStyle = {};
export const LANGUAGE_FLAG_FONT: TextStyle = {};
