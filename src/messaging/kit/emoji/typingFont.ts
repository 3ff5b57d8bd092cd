import { loadAsync } from 'expo-font';

export const TYPING_FONT = 'vaylo-emoji-space';

export const loadTypingFont = () =>
  loadAsync({ [TYPING_FONT]: require('../../../../assets/fonts/emoji-space.ttf') }).catch(
    (error: unknown) => console.warn('Failed to load the emoji font:', error),
  );
