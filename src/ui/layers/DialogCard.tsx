import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { makeStyles, type Theme } from '../theme';
import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

type Props = { visible: boolean; onClose: () => void; label?: string; children: ReactNode };

/** A card in the middle of the dimmed screen; a touch beside it closes it. */
export function DialogCard({ visible, onClose, label, children }: Props) {
  const styles = useDialogStyles();
  return (
    <Layer visible={visible} onClose={onClose}>
      <KeyboardAvoidingView behavior="padding" style={styles.layer}>
        <Backdrop onPress={onClose} />
        <View style={styles.card} role="dialog" aria-label={label}>
          {children}
        </View>
      </KeyboardAvoidingView>
    </Layer>
  );
}

const createDialogStyles = ({ colors, spacing, borderRadius, shadows, isDark }: Theme) =>
  StyleSheet.create({
    layer: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.xl,
      backgroundColor: isDark ? 'rgba(0, 0, 0, 0.72)' : 'rgba(0, 0, 0, 0.5)',
    },
    card: {
      width: '100%',
      maxWidth: 380,
      maxHeight: '90%',
      padding: spacing.xl,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: isDark ? colors.border : colors.borderLight,
      backgroundColor: colors.panelSurface,
      ...shadows.xl,
    },
  });

const useDialogStyles = makeStyles(createDialogStyles);
