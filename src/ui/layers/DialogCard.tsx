import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon, type IconName } from '../icons/Icon';
import { KeyboardRoom } from '../page/KeyboardRoom';
import { RoundButton } from '../RoundButton';
import { makeStyles, type Theme, useTheme } from '../theme';
import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Heads the card, with a button that closes it. */
  title?: string;
  icon?: IconName;
  /** Names a card that draws its own heading. */
  label?: string;
  children: ReactNode;
};

/** A card in the middle of the dimmed screen; a touch beside it closes it. */
export function DialogCard({ visible, onClose, title, icon, label = title, children }: Props) {
  const styles = useDialogStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  return (
    <Layer visible={visible} onClose={onClose} label={label}>
      <KeyboardRoom isInLayer style={styles.layer}>
        <Backdrop onPress={onClose} />
        <View style={styles.card}>
          {title !== undefined && (
            <View style={styles.header}>
              {icon && <Icon name={icon} size={24} color={theme.colors.primary} />}
              <Text style={styles.title} role="heading">
                {title}
              </Text>
              <RoundButton icon="close" label={t('common.close')} onPress={onClose} size={36} />
            </View>
          )}
          {children}
        </View>
      </KeyboardRoom>
    </Layer>
  );
}

const createDialogStyles = ({
  colors,
  spacing,
  fontSize,
  fontWeight,
  borderRadius,
  shadows,
  isDark,
}: Theme) =>
  StyleSheet.create({
    layer: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.lg,
      backgroundColor: isDark ? 'rgba(0, 0, 0, 0.72)' : 'rgba(0, 0, 0, 0.5)',
    },
    card: {
      width: '100%',
      maxWidth: 380,
      maxHeight: '90%',
      padding: spacing.xl,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
      ...shadows.xl,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      marginBottom: spacing.md,
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
    },
  });

const useDialogStyles = makeStyles(createDialogStyles);
