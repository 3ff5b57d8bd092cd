import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { DialogCard } from '../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

/** What the marks of the month mean. */
export function LegendDialog({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const styles = useLegendStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { success, warning, error, primary } = theme.colors;
  const dot = (backgroundColor: string) => <View style={[styles.dot, { backgroundColor }]} />;
  const icon = (name: IconName) => <Icon name={name} size={14} color={primary} />;
  const rows: [ReactNode, TextKey][] = [
    [<View key="today" style={styles.ring} />, 'screens.calendar.legend.today'],
    [<View key="reminder" style={styles.triangle} />, 'screens.calendar.legend.reminder'],
    [dot(success), 'screens.calendar.legend.available'],
    [dot(warning), 'screens.calendar.legend.booked'],
    [dot(error), 'screens.calendar.legend.blocked'],
    [<View key="bar" style={styles.bar} />, 'screens.calendar.legend.dominant'],
    [
      <Text key="count" style={styles.badge}>
        +2
      </Text>,
      'screens.calendar.legend.count',
    ],
    [icon('videocam'), 'screens.calendar.legend.video'],
    [icon('call'), 'screens.calendar.legend.phone'],
    [icon('person'), 'screens.calendar.legend.inPerson'],
    [<View key="hatch" style={styles.hatch} />, 'screens.calendar.legend.hatch'],
    [icon('star'), 'screens.calendar.legend.holiday'],
  ];
  return (
    <DialogCard visible={visible} onClose={onClose} title={t('screens.calendar.legend.title')}>
      <ScrollView style={styles.list}>
        {rows.map(([sample, text]) => (
          <View key={text} style={styles.row}>
            <View style={styles.sample}>{sample}</View>
            <Text style={styles.text}>{t(text)}</Text>
          </View>
        ))}
      </ScrollView>
    </DialogCard>
  );
}

const createLegendStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    list: { flexGrow: 0, flexShrink: 1 },
    row: { minHeight: 34, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    sample: { width: 28, alignItems: 'center' },
    text: { flex: 1, color: colors.text, fontSize: fontSize.md, lineHeight: 19 },
    ring: { width: 14, height: 14, borderRadius: 7, borderWidth: 2, borderColor: colors.primary },
    triangle: {
      borderLeftWidth: 5,
      borderRightWidth: 5,
      borderBottomWidth: 8,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
      borderBottomColor: colors.primary,
    },
    dot: { width: 10, height: 10, borderRadius: 5 },
    bar: { width: 10, height: 14, borderRadius: 3, backgroundColor: colors.primary },
    badge: {
      paddingHorizontal: 5,
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: colors.primary,
      color: colors.textInverse,
      fontSize: 11,
      lineHeight: 15,
      fontWeight: fontWeight.semibold,
    },
    hatch: {
      width: 14,
      height: 14,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: colors.error,
    },
  });

const useLegendStyles = makeStyles(createLegendStyles);
