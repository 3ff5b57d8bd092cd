import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { useCardStyles } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import type { OpenSheet } from './sheets';

const ACTIONS = [
  { sheet: 'month', icon: 'calendar-outline', label: 'screens.calendar.monthView' },
  { sheet: 'reminders', icon: 'alarm-outline', label: 'screens.calendar.reminders.title' },
  { sheet: 'share', icon: 'share-social-outline', label: 'screens.calendar.share.title' },
  { sheet: 'timesheet', icon: 'document-text-outline', label: 'screens.calendar.timesheet.title' },
] as const;

export const QuickActions = memo(function QuickActions({ openSheet }: { openSheet: OpenSheet }) {
  const card = useCardStyles();
  const styles = useQuickActionStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  return (
    <View style={styles.row}>
      {ACTIONS.map(({ sheet, icon, label }) => (
        <Pressable
          key={sheet}
          onPress={() => openSheet(sheet)}
          role="button"
          style={({ pressed }) => [styles.action, pressed && styles.pressed]}
        >
          <View style={[card.surface, styles.tile]}>
            <Icon name={icon} size={24} color={theme.colors.primary} />
          </View>
          <Text style={styles.label} numberOfLines={2}>
            {t(label)}
          </Text>
        </Pressable>
      ))}
    </View>
  );
});

const createQuickActionStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.md },
    action: { flex: 1, gap: 6 },
    pressed: { opacity: 0.75 },
    tile: { height: 64, alignItems: 'center', justifyContent: 'center' },
    label: {
      color: colors.text,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
  });

const useQuickActionStyles = makeStyles(createQuickActionStyles);
