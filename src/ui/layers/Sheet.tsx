import type { ReactNode } from 'react';
import { Easing, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { wantsLessMotion } from '../../platform/lessMotion';
import { Icon, type IconName } from '../icons/Icon';
import { Moving } from '../motion/Moving';
import { track } from '../motion/track';
import { KeyboardRoom } from '../page/KeyboardRoom';
import { RoundButton } from '../RoundButton';
import { makeStyles, type Theme, useTheme } from '../theme';
import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

type Props = {
  visible: boolean;
  onClose: () => void;
  title?: string;
  icon?: IconName;
  /** Names a sheet without a title. */
  label?: string;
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
export function Sheet({ isFull = false, ...panel }: Props) {
  const { visible, onClose, title, label = title, animation = 'slide' } = panel;
  return (
    <Layer visible={visible} onClose={onClose} label={label}>
      <Panel {...panel} isFull={isFull} animation={animation} />
    </Layer>
  );
}

/** The dimmed ground fades in by itself meanwhile; it would be odd to see it come from below. */
const RISE = { y: track(280, [{ to: 0, ms: 250, curve: Easing.out(Easing.cubic) }]) };

/** Inside the layer, whose edges are others than those of the app's screens. */
function Panel({
  onClose,
  title,
  icon,
  action,
  isTall,
  isFull,
  isKept,
  animation,
  children,
}: Props) {
  const styles = useSheetStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardRoom isInLayer style={styles.layer}>
      {!isKept && <Backdrop onPress={onClose} />}
      <Moving
        moves={animation === 'slide' && !wantsLessMotion() ? RISE : {}}
        style={[
          styles.sheet,
          isTall && styles.tall,
          isFull && [styles.full, { marginTop: top }],
          { paddingBottom: bottom + 16 },
        ]}
      >
        <View style={styles.handle} />
        {title !== undefined && (
          <View style={styles.header}>
            {icon && <Icon name={icon} size={22} color={theme.colors.primary} />}
            <Text style={styles.title} numberOfLines={2} role="heading">
              {title}
            </Text>
            {action && <RoundButton {...action} size={36} />}
            <RoundButton icon="close" label={t('common.close')} onPress={onClose} size={36} />
          </View>
        )}
        {children}
      </Moving>
    </KeyboardRoom>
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
      borderColor: colors.borderLight,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
    },
    tall: { height: '80%' },
    // A page of its own: cards stand out from it as they do from a screen.
    full: { flex: 1, maxHeight: '100%', backgroundColor: colors.bgDark },
    handle: {
      alignSelf: 'center',
      width: 40,
      height: 4,
      borderRadius: 2,
      backgroundColor: colors.textDisabled,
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
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
    },
  });

const useSheetStyles = makeStyles(createSheetStyles);
