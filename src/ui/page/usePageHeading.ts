import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';
import { enterPage } from '../../platform/pageFocus';

/**
 * For the text that heads a screen, `<Text {...usePageHeading(title)} role="heading">`: who opens
 * the screen by keyboard or ear starts there, and the browser's page is called by it.
 */
export function usePageHeading(title: string) {
  const heading = useRef<ComponentRef<typeof Text>>(null);
  const isFocused = useIsFocused();
  // Before the browser takes the focus from what has just been covered.
  useLayoutEffect(
    () => (isFocused ? enterPage(title, heading.current) : undefined),
    [isFocused, title],
  );
  return { ref: heading, tabIndex: -1 } as const;
}
