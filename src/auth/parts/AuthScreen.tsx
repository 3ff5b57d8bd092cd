import { type PropsWithChildren, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onKeyboard } from '../../platform/keyboard';
import { Picture } from '../../ui/Picture';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type ScreenProps = PropsWithChildren<{
  /** What stands over the content; it gives way while the keyboard needs the room. */
  emblem?: ReactNode;
  /** Stays at the top edge, above everything. */
  corner?: ReactNode;
  /** A form in several steps begins each of them at its top. */
  step?: number;
}>;

/**
 * Where the column begins: a little above the middle on tall screens, whatever the column holds, so
 * that nothing moves when a hint or another step makes it longer. The page draws its logo at the
 * same place before the app is there (`public/index.html`).
 */
const columnTop = (height: number, least: number) => Math.max(least, 0.3 * height - 132);

/** The sign-in's background with a column that scrolls and stays clear of the keyboard. */
export function AuthScreen({ emblem, corner, step, children }: ScreenProps) {
  const styles = useAuthScreenStyles();
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [isTyping, setTyping] = useState(false);
  const scroller = useRef<ScrollViewInstance>(null);
  useEffect(() => onKeyboard(setTyping), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new step is what moves it
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [step]);
  return (
    <View style={styles.screen}>
      <Picture source={theme.assets.backgrounds.auth} />
      <KeyboardRoom style={styles.fill} role="main">
        {!isTyping && corner}
        <ScrollView
          ref={scroller}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[
            styles.column,
            {
              paddingTop: isTyping ? theme.spacing.lg : columnTop(height, corner ? 60 : 16),
              paddingBottom: theme.spacing.lg + bottom,
            },
          ]}
        >
          {!isTyping && emblem}
          {children}
        </ScrollView>
      </KeyboardRoom>
    </View>
  );
}

/** The card that holds a form. */
export function AuthCard({ children }: PropsWithChildren) {
  const styles = useAuthScreenStyles();
  const { theme } = useTheme();
  return (
    <View style={styles.card}>
      <Picture source={theme.assets.backgrounds.authForm} />
      {children}
    </View>
  );
}

const createAuthScreenStyles = ({ colors, spacing, shadows, borderRadius }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.bgDark },
    fill: { flex: 1 },
    column: {
      flexGrow: 1,
      alignItems: 'center',
      gap: spacing.lg,
      paddingHorizontal: spacing.lg,
    },
    card: {
      width: '100%',
      maxWidth: 400,
      gap: spacing.md,
      padding: 20,
      borderRadius: borderRadius.xxl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgCard,
      overflow: 'hidden',
      ...shadows.lg,
    },
  });

const useAuthScreenStyles = makeStyles(createAuthScreenStyles);
