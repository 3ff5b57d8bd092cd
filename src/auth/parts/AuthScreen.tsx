import { type PropsWithChildren, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onKeyboard } from '../../platform/keyboard';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { Picture } from '../../ui/Picture';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type ScreenProps = PropsWithChildren<{
  /** What stands over the content; it gives way while the keyboard needs the room. */
  emblem?: ReactNode;
  /** Stays at the top edge, above everything. */
  corner?: ReactNode;
  /** A form in several steps begins each of them at its top. */
  step?: number;
}>;

/** The sign-in's background with a column in its middle that scrolls and stays clear of the keyboard. */
export function AuthScreen({ emblem, corner, step, children }: ScreenProps) {
  const styles = useAuthScreenStyles();
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const [isTyping, setTyping] = useState(false);
  const scroller = useRef<ScrollViewInstance>(null);
  useEffect(() => onKeyboard(setTyping), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new step is what moves it
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [step]);
  return (
    <View style={styles.screen}>
      <Picture source={theme.assets.backgrounds.auth} />
      <KeyboardAvoidingView behavior="padding" style={styles.fill} role="main">
        {!isTyping && corner}
        <ScrollView
          ref={scroller}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[
            styles.column,
            !!corner && !isTyping && styles.belowCorner,
            { paddingBottom: theme.spacing.lg + bottom },
          ]}
        >
          {!isTyping && emblem}
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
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

/** A picture in a ring, over the card. */
export function AuthEmblem({ icon }: { icon: IconName }) {
  const styles = useAuthScreenStyles();
  const { theme } = useTheme();
  return (
    <View style={styles.emblem}>
      <Icon name={icon} size={32} color={theme.assets.colors.authBorder} />
    </View>
  );
}

type HeadingProps = {
  title: string;
  subtitle: string;
  /** A line of its own that stands out, such as an address. */
  detail?: string;
};

export function AuthHeading({ title, subtitle, detail }: HeadingProps) {
  const styles = useAuthScreenStyles();
  return (
    <View style={styles.heading}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
      {!!detail && <Text style={styles.detail}>{detail}</Text>}
    </View>
  );
}

const createAuthScreenStyles = ({
  assets,
  colors,
  spacing,
  fontSize,
  fontWeight,
  shadows,
  borderRadius,
}: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.bgDark },
    fill: { flex: 1 },
    column: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.lg,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.lg,
    },
    belowCorner: { paddingTop: 60 },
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
    emblem: {
      width: 72,
      height: 72,
      borderRadius: 36,
      borderWidth: 2,
      borderColor: assets.colors.authBorder,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    heading: { gap: spacing.xs },
    title: {
      color: assets.colors.authText,
      fontSize: fontSize.xl,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    subtitle: {
      color: assets.colors.authTextMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      textAlign: 'center',
    },
    detail: {
      color: assets.colors.authText,
      fontSize: fontSize.md,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
  });

const useAuthScreenStyles = makeStyles(createAuthScreenStyles);
