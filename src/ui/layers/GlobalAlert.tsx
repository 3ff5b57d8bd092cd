import { type PropsWithChildren, useEffect, useState } from 'react';
import { Alert, ScrollView, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import type { ButtonKind } from '../Button';
import { makeStyles, type Theme } from '../theme';
import { DialogButtons } from './DialogButtons';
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

const kindOf = ({ style }: AlertButton, isPrimary: boolean): ButtonKind => {
  if (style === 'destructive') return 'danger';
  return isPrimary ? 'primary' : 'quiet';
};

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
        <DialogButtons
          buttons={shown.map((button, place) => ({
            title: button.text || t('common.confirmation.ok'),
            kind: kindOf(button, place === primary),
            onPress: () => press(button),
          }))}
        />
      </DialogCard>
    </>
  );
}

export const createGlobalAlertStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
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
  });

export const useGlobalAlertStyles = makeStyles(createGlobalAlertStyles);
