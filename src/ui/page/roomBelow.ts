import { use, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onKeyboard } from '../../platform/keyboard';
import { FOOTER_HEIGHT, ScrollVisibilityContext } from '../ScrollVisibility';

/**
 * How much of a page's lower end lies under the tabs' footer, or under the system's bar where there
 * is no footer. Some screens of the tabs take the footer's place (`isFullHeight`). An open keyboard covers both.
 */
export function useRoomBelow(isFullHeight = false): number {
  const isInTabs = use(ScrollVisibilityContext) !== null;
  const { bottom } = useSafeAreaInsets();
  const [isTyping, setTyping] = useState(false);
  useEffect(() => onKeyboard(setTyping), []);
  if (isTyping) return 0;
  return isInTabs && !isFullHeight ? FOOTER_HEIGHT : bottom;
}
