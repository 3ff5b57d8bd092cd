import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import type { CircleType, ContactRecord } from '../server/contracts/contacts';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { colorOfCircle, getTypeLabel, tint, useCircleColors } from './circles';
import { ALL_CIRCLES, circleTabs } from './contactFilter';

type Props = {
  contacts: readonly ContactRecord[];
  types: readonly CircleType[];
  selected: number;
  onSelect: (circle: number) => void;
};

/** "All" and the circles, each with the number of its contacts. */
export function CircleTabs({ contacts, types, selected, onSelect }: Props) {
  const styles = useCircleTabsStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const colors = useCircleColors();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.tabs}
      role="tablist"
    >
      {circleTabs(contacts, types).map(({ circle, count }) => {
        const isAll = circle === ALL_CIRCLES;
        const isSelected = circle === selected;
        const color = isAll ? theme.assets.colors.authBorder : colorOfCircle(colors, circle);
        const label = isAll ? t('screens.reals.filters.all') : getTypeLabel(t, types, circle);
        const textColor = { color: isSelected ? color : theme.colors.textMuted };
        return (
          <Pressable
            key={circle}
            onPress={() => onSelect(circle)}
            role="tab"
            aria-selected={isSelected}
            style={[styles.tab, isSelected && [styles.selected, { borderColor: color }]]}
          >
            <Text style={[styles.label, textColor]}>{label}</Text>
            <View style={[styles.count, isSelected && { backgroundColor: tint(color) }]}>
              <Text style={[styles.number, textColor]}>{count}</Text>
            </View>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const createCircleTabsStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
  isDark,
}: Theme) =>
  StyleSheet.create({
    row: { flexGrow: 0 },
    tabs: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
    tab: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingLeft: spacing.lg,
      paddingRight: spacing.sm,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    selected: { backgroundColor: isDark ? colors.surface2 : colors.white },
    label: { fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    count: {
      minWidth: 24,
      height: 22,
      paddingHorizontal: spacing.xs + 2,
      borderRadius: borderRadius.full,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: isDark ? 'rgba(255, 255, 255, 0.08)' : 'rgba(0, 0, 0, 0.08)',
    },
    number: { fontSize: fontSize.sm, fontWeight: fontWeight.bold },
  });

const useCircleTabsStyles = makeStyles(createCircleTabsStyles);
