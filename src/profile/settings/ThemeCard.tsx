import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { SectionCard } from '../../ui/rows/SectionCard';
import { makeStyles, type Theme, type ThemeMode, useTheme } from '../../ui/theme';

const MODES: {
  mode: ThemeMode;
  icon: IconName;
  chosenIcon: IconName;
  label: 'settings.theme.dark' | 'settings.theme.light';
}[] = [
  { mode: 'dark', icon: 'moon-outline', chosenIcon: 'moon', label: 'settings.theme.dark' },
  { mode: 'light', icon: 'sunny-outline', chosenIcon: 'sunny', label: 'settings.theme.light' },
];

export function ThemeCard() {
  const styles = useThemeCardStyles();
  const { themeMode, setThemeMode } = useTheme();
  const { t } = useI18n();
  return (
    <SectionCard title={t('settings.theme.title')} icon="contrast-outline">
      <View style={styles.modes} role="radiogroup" aria-label={t('settings.theme.title')}>
        {MODES.map(({ mode, icon, chosenIcon, label }) => {
          const isChosen = mode === themeMode;
          const { color } = isChosen ? styles.chosenText : styles.text;
          return (
            <Pressable
              key={mode}
              onPress={() => setThemeMode(mode)}
              role="radio"
              aria-checked={isChosen}
              style={({ pressed }) => [
                styles.mode,
                isChosen && styles.chosen,
                pressed && styles.pressed,
              ]}
            >
              <Icon name={isChosen ? chosenIcon : icon} size={22} color={color} />
              <Text style={[styles.text, isChosen && styles.chosenText]}>{t(label)}</Text>
            </Pressable>
          );
        })}
      </View>
    </SectionCard>
  );
}

const createThemeCardStyles = ({
  isDark,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    modes: {
      flexDirection: 'row',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
      paddingBottom: spacing.md,
    },
    mode: {
      flex: 1,
      minHeight: 72,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      borderRadius: borderRadius.lg,
      borderWidth: 1.5,
      borderColor: 'transparent',
      backgroundColor: colors.surface2,
    },
    chosen: {
      borderColor: isDark ? colors.primary : colors.brandGold,
      backgroundColor: isDark ? colors.primaryAlpha(0.22) : `${colors.brandGold}26`,
    },
    pressed: { opacity: 0.75 },
    text: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    // The brand's gold is too light for letters on white.
    chosenText: { color: isDark ? colors.primaryLight : '#7D5F14' },
  });

const useThemeCardStyles = makeStyles(createThemeCardStyles);
