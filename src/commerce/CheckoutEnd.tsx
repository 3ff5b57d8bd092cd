import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../ui/icons/Icon';
import { makeStyles, type Theme } from '../ui/theme';

type Kind = 'success' | 'error' | 'cancelled';

type Props = PropsWithChildren<{ kind: Kind; title: string; text?: string }>;

const ICONS: Record<Kind, IconName> = {
  success: 'checkmark-circle',
  error: 'close-circle',
  cancelled: 'close-circle-outline',
};

/** How a payment ended. */
export function CheckoutEnd({ kind, title, text, children }: Props) {
  const styles = useCheckoutEndStyles();
  return (
    <View style={styles.frame}>
      <View style={styles.words} role={kind === 'error' ? 'alert' : 'status'}>
        <Icon name={ICONS[kind]} size={76} style={styles[kind]} />
        <Text style={styles.title}>{title}</Text>
        {!!text && <Text style={styles.text}>{text}</Text>}
      </View>
      {children}
    </View>
  );
}

const createCheckoutEndStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    frame: { gap: spacing.xl, paddingTop: spacing.xxl },
    words: { alignItems: 'center', gap: spacing.md },
    success: { color: colors.success },
    error: { color: colors.error },
    cancelled: { color: colors.textSecondary },
    title: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    text: {
      maxWidth: 360,
      color: colors.textMuted,
      fontSize: fontSize.base,
      lineHeight: 22,
      textAlign: 'center',
    },
  });

const useCheckoutEndStyles = makeStyles(createCheckoutEndStyles);
