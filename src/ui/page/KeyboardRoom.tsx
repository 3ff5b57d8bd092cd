import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

type Props = PropsWithChildren<{
  style?: StyleProp<ViewStyle>;
  role?: 'main';
  /** Inside a `Layer`, which starts at the screen's upper edge and not below the status bar. */
  isInLayer?: boolean;
}>;

/**
 * Shrinks by what the keyboard covers. The system's view for this reckons from its parent, and the
 * app stands below the status bar: without the offset that much stays under the keyboard.
 */
export function KeyboardRoom({ isInLayer = false, ...view }: Props) {
  const statusBar = isInLayer ? 0 : (initialWindowMetrics?.insets.top ?? 0);
  return <KeyboardAvoidingView {...view} behavior="padding" keyboardVerticalOffset={statusBar} />;
}
