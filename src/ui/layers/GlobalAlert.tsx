import { type PropsWithChildren, useEffect, useState } from 'react';
import { Alert, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { makeStyles, type Theme } from '../theme';
import { DialogCard } from './DialogCard';

export type AlertButton = {
  text?: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

type AlertRequest = { title?: string | null; message?: string | null; buttons?: AlertButton[] };

/** The button that the eye should find first. */
export function primaryIndex(buttons: readonly AlertButton[]): number {
  const destructive = buttons.findIndex(({ style }) => style === 'destructive');
  if (destructive >= 0) return destructive;
  const regular = buttons.findIndex(({ style = 'default' }) => style === 'default');
  return regular >= 0 ? regular : buttons.length - 1;
}

/** Shows every alert of the app as its own dialog; the browser has no other one. */
export function GlobalAlertProvider({ children }: PropsWithChildren) {
  const styles = useGlobalAlertStyles();
  const { t } = useI18n();
  const [isVisible, setVisible] = useState(false);
  const [{ title, message, buttons = [] }, setRequest] = useState<AlertRequest>({});

  useEffect(() => {
    const systemAlert = Alert.alert;
    Alert.alert = (nextTitle, nextMessage, nextButtons) => {
      setRequest({
        title: nextTitle,
        message: nextMessage,
        buttons: nextButtons as AlertButton[] | undefined,
      });
      setVisible(true);
    };
    return () => {
      Alert.alert = systemAlert;
    };
  }, []);

  const shown: AlertButton[] = buttons.length > 0 ? buttons : [{}];
  const primary = primaryIndex(shown);
  const press = ({ onPress }: AlertButton) => {
    setVisible(false);
    // After the dialog has gone, so that a handler can raise the next one.
    if (onPress) setTimeout(onPress, 0);
  };

  return (
    <>
      {children}
      <DialogCard visible={isVisible} onClose={() => setVisible(false)} label={title ?? undefined}>
        {!!title && (
          <Text style={styles.title} role="heading">
            {title}
          </Text>
        )}
        {!!message && (
          <ScrollView style={styles.scroll}>
            <Text style={styles.message}>{message}</Text>
          </ScrollView>
        )}
        <View style={styles.buttons}>
          {shown.map((button, index) => {
            const { style = 'default' } = button;
            const text = button.text || t('common.confirmation.ok');
            const isPrimary = index === primary;
            return (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: the buttons never move, and may have the same text
                key={index}
                onPress={() => press(button)}
                role="button"
                aria-label={text}
                style={({ pressed }) => [
                  styles.button,
                  isPrimary && styles.primary,
                  style === 'cancel' && styles.cancel,
                  style === 'destructive' && styles.destructive,
                  pressed && styles.pressed,
                ]}
              >
                <Text
                  style={[
                    styles.label,
                    isPrimary && styles.primaryLabel,
                    style === 'cancel' && styles.cancelLabel,
                    style === 'destructive' && styles.destructiveLabel,
                  ]}
                >
                  {text}
                </Text>
              </Pressable>
            );
          })}
        </View>
      </DialogCard>
    </>
  );
}

export const createGlobalAlertStyles = ({
  colors,
  spacing,
  fontSize,
  fontWeight,
  borderRadius,
  isDark,
}: Theme) =>
  StyleSheet.create({
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
      marginBottom: spacing.sm,
    },
    // A long message scrolls, so that the buttons stay on the screen.
    scroll: { flexGrow: 0, flexShrink: 1 },
    message: {
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 21,
      textAlign: 'center',
    },
    buttons: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      gap: spacing.sm,
      marginTop: spacing.lg,
    },
    button: {
      minWidth: 88,
      minHeight: 44,
      paddingHorizontal: spacing.lg,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: isDark ? colors.border : colors.borderLight,
      alignItems: 'center',
      justifyContent: 'center',
    },
    primary: { backgroundColor: colors.primary, borderColor: colors.primary },
    cancel: { backgroundColor: 'transparent' },
    destructive: {
      backgroundColor: colors.errorAlpha(0.12),
      borderColor: colors.errorAlpha(0.55),
    },
    pressed: { opacity: 0.75 },
    label: { color: colors.text, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    primaryLabel: { color: colors.textInverse },
    cancelLabel: { color: colors.textMuted },
    destructiveLabel: { color: colors.error },
  });

export const useGlobalAlertStyles = makeStyles(createGlobalAlertStyles);
