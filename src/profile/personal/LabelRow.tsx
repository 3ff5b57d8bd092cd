import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = { label: string; icon?: IconName; end?: ReactNode };

/** Stands over a field; what is at its end never wraps. */
export function LabelRow({ label, icon, end }: Props) {
  const styles = useLabelRowStyles();
  const { theme } = useTheme();
  return (
    <View style={styles.row}>
      {icon && <Icon name={icon} size={16} color={theme.colors.textSecondary} />}
      <Text style={styles.label} aria-hidden>
        {label}
      </Text>
      {end}
    </View>
  );
}

const createLabelRowStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    label: {
      flex: 1,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
  });

const useLabelRowStyles = makeStyles(createLabelRowStyles);
