import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import type { ButtonKind } from '../Button';
import { ErrorLine } from '../form/ErrorLine';
import { useAction } from '../loading/useAction';
import { makeStyles, type Theme } from '../theme';
import { DialogButtons } from './DialogButtons';
import { DialogCard } from './DialogCard';

type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  text?: string;
  /** Fields, or anything else between text and buttons. */
  children?: ReactNode;
  /** What the dialog is for. It closes when this has succeeded. */
  action: {
    title: string;
    kind?: ButtonKind;
    onPress: () => Promise<unknown>;
    disabled?: boolean;
    /** Says what failed when the failure has no text of its own. */
    failedText?: string;
  };
  cancelTitle?: string;
};

/**
 * Asks, and stays open while it works: a second press does nothing, a failure is said in its place,
 * and what was typed stays.
 */
export function WorkDialog({
  visible,
  onClose,
  title,
  text,
  children,
  action,
  cancelTitle,
}: Props) {
  const styles = useWorkDialogStyles();
  const { t } = useI18n();
  const { run, isBusy, error, clearError } = useAction(action.onPress, action.failedText);
  const close = () => {
    if (isBusy) return;
    clearError();
    onClose();
  };
  const work = async () => {
    if (await run()) onClose();
  };
  return (
    <DialogCard visible={visible} onClose={close} label={title}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {!!text && <Text style={styles.text}>{text}</Text>}
        {children}
        <ErrorLine text={error} />
      </ScrollView>
      <DialogButtons
        buttons={[
          {
            title: cancelTitle ?? t('common.cancel'),
            kind: 'quiet',
            onPress: close,
            disabled: isBusy,
          },
          {
            title: action.title,
            kind: action.kind,
            onPress: work,
            busy: isBusy,
            disabled: action.disabled,
          },
        ]}
      />
    </DialogCard>
  );
}

const createWorkDialogStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
      marginBottom: spacing.sm,
    },
    // What is too long scrolls, so that the buttons stay on the screen.
    scroll: { flexGrow: 0, flexShrink: 1 },
    content: { gap: spacing.md },
    text: { color: colors.textMuted, fontSize: fontSize.base, lineHeight: 22 },
  });

const useWorkDialogStyles = makeStyles(createWorkDialogStyles);
