import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import {
  appliesIn,
  getHolidayLabel,
  getHolidayMetaLabel,
  getHolidayRegionLabel,
  holidaysOf,
} from '../holidays/HolidayService';
import type { Holidays } from '../holidays/useHolidays';

/** The public holidays of a day, and whether they are kept where the person lives. */
export function HolidayNote({ day, holidays }: { day: string; holidays: Holidays }) {
  const styles = useHolidayStyles();
  const { language } = useI18n();
  const { theme } = useTheme();
  const { table, index, department } = holidays;
  const entries = index.get(day);
  if (!entries) return null;
  const found = holidaysOf(table, entries);
  const regionNames = (ids: readonly string[]) =>
    ids
      .map((id) => table.regions[id])
      .flatMap((region) => (region ? [getHolidayRegionLabel(region, language)] : []))
      .join(', ');
  return (
    <View style={styles.note}>
      <View style={styles.line}>
        <Icon name="star" size={14} color={theme.colors.primary} />
        <Text style={styles.heading}>{getHolidayMetaLabel('infoTitle', language)}</Text>
      </View>
      {found.map(({ key, isNational, regions }) => (
        <View key={key}>
          <Text style={styles.name}>{getHolidayLabel(key, language)}</Text>
          {!isNational && (
            <Text style={styles.detail} numberOfLines={2}>
              {regionNames(regions)}
            </Text>
          )}
        </View>
      ))}
      <View style={styles.line}>
        <Text style={[styles.detail, styles.fill]}>
          {getHolidayMetaLabel('appliesLabel', language)}
        </Text>
        <Text style={styles.verdict}>
          {getHolidayMetaLabel(appliesIn(table, found, department), language)}
        </Text>
      </View>
    </View>
  );
}

const createHolidayStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    note: {
      gap: 6,
      padding: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.primaryAlpha(0.1),
    },
    line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    fill: { flex: 1 },
    heading: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    name: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    detail: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 17 },
    verdict: {
      color: colors.text,
      fontSize: fontSize.sm,
      lineHeight: 17,
      fontWeight: fontWeight.semibold,
    },
  });

const useHolidayStyles = makeStyles(createHolidayStyles);
