import { Asset } from 'expo-asset';
import type { TextStyle } from 'react-native';

const { uri } = Asset.fromModule(require('../../../assets/fonts/emoji.ttf'));
// The browser fetches it only when it has an emoji to draw that the fonts before it lack.
document.fonts.add(new FontFace('vaylo-emoji', `url(${uri})`));

/**
 * The system's emoji, else the app's own: some computers have none at all. The app's font holds just
 * those that its source draws (reactions, troll effects). Without the names of the colour fonts the
 * heart would be drawn as a black letter.
 */
export const EMOJI_FONT: TextStyle = {
  fontFamily:
    '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji", vaylo-emoji, Helvetica, Arial, sans-serif',
};
