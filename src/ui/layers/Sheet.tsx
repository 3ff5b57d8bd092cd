import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { Icon, type IconName } from '../icons/Icon';
import { RoundButton } from '../RoundButton';
import { makeStyles, type Theme, useTheme } from '../theme';
import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

type Props = {
  visible: boolean;
  onClose: () => void;
  title?: string;
  icon?: IconName;
  /** A second button beside the one that closes. */
  action?: { icon: IconName; label: string; onPress: () => void };
  /** Takes most of the screen from the start, so that it doesn't jump while its content changes. */
  isTall?: boolean;
  /** Takes the whole screen. */
  isFull?: boolean;
  /** Stays open on a touch beside it, where text that was typed would be lost. */
  isKept?: boolean;
  animation?: 'slide' | 'fade';
  children: ReactNode;
};

/** A panel that rises from the bottom edge; a touch beside it closes it. */
export function Sheet({
  visible,
  onClose,
  title,
  icon,
  action,
  isTall = false,
  isFull = false,
  isKept = false,
  animation = 'slide',
  children,
}: Props) {
  const styles = useSheetStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layer visible={visible} onClose={onClose} animation={animation}>
      <KeyboardAvoidingView behavior="padding" style={styles.layer}>
        {!isKept && <Backdrop onPress={onClose} />}
        <View
          style={[
            styles.sheet,
            isTall && styles.tall,
            isFull && [styles.full, { marginTop: top }],
            { paddingBottom: bottom + 16 },
          ]}
          role="dialog"
          aria-label={title}
        >
          <View style={styles.handle} />
          {title !== undefined && (
            <View style={styles.header}>
              {icon && <Icon name={icon} size={22} color={theme.colors.primary} />}
              <Text style={styles.title} numberOfLines={1} role="heading">
                {title}
              </Text>
              {action && <RoundButton {...action} size={36} />}
              <RoundButton icon="close" label={t('common.close')} onPress={onClose} size={36} />
            </View>
          )}
          {children}
        </View>
      </KeyboardAvoidingView>
    </Layer>
  );
}

const createSheetStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.bgOverlay },
    sheet: {
      width: '100%',
      maxWidth: 560,
      maxHeight: '90%',
      alignSelf: 'center',
      backgroundColor: colors.panelSurface,
      borderTopLeftRadius: borderRadius.xxl,
      borderTopRightRadius: borderRadius.xxl,
      borderWidth: 1,
      borderBottomWidth: 0,
      borderColor: colors.border,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
    },
    tall: { height: '80%' },
    full: { flex: 1, maxHeight: '100%' },
    handle: {
      alignSelf: 'center',
      width: 40,
      height: 4,
      borderRadius: 2,
      backgroundColor: colors.borderFocus,
      marginBottom: spacing.md,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      marginBottom: spacing.md,
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
    },
  });

const useSheetStyles = makeStyles(createSheetStyles);
