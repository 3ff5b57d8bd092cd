import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { FOOTER_HEIGHT } from '../../ui/ScrollVisibility';
import { makeStyles, type Theme, type ThemeMode, useTheme } from '../../ui/theme';
import { ScreenWrapper } from '../../ui/topBar';
import { LanguageDialog } from './LanguageDialog';

const MODES: {
  mode: ThemeMode;
  icon: IconName;
  label: 'settings.theme.dark' | 'settings.theme.light';
}[] = [
  { mode: 'dark', icon: 'moon', label: 'settings.theme.dark' },
  { mode: 'light', icon: 'sunny', label: 'settings.theme.light' },
];

function Card({ title, children }: { title: string; children: ReactNode }) {
  const styles = useSettingsStyles();
  return (
    <View style={styles.card}>
      <Text style={styles.heading} role="heading">
        {title}
      </Text>
      {children}
    </View>
  );
}

export function SettingsScreen() {
  const styles = useSettingsStyles();
  const { theme, themeMode, setThemeMode } = useTheme();
  const { t, languageInfo } = useI18n();
  const [isChoosing, setChoosing] = useState(false);
  return (
    <ScreenWrapper title={t('settings.title')}>
      <ScrollView contentContainerStyle={styles.content}>
        <Card title={t('settings.language.title')}>
          <Pressable
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            onPress={() => setChoosing(true)}
            role="button"
            aria-label={`${t('settings.language.select')}: ${languageInfo.nativeName}`}
          >
            <Text style={styles.label}>{t('settings.language.select')}</Text>
            <Text style={styles.value}>
              {`${languageInfo.flagEmoji} ${languageInfo.nativeName}`}
            </Text>
            <Icon name="chevron-forward" size={18} color={theme.colors.textSecondary} />
          </Pressable>
        </Card>
        <Card title={t('settings.theme.title')}>
          <View style={styles.modes} role="radiogroup">
            {MODES.map(({ mode, icon, label }) => {
              const isChosen = mode === themeMode;
              const color = isChosen ? theme.colors.primary : theme.colors.textMuted;
              return (
                <Pressable
                  key={mode}
                  style={[styles.mode, isChosen && styles.chosen]}
                  onPress={() => setThemeMode(mode)}
                  role="radio"
                  aria-checked={isChosen}
                  aria-label={t(label)}
                >
                  <Icon name={icon} size={24} color={color} />
                  <Text style={[styles.label, { color }]}>{t(label)}</Text>
                </Pressable>
              );
            })}
          </View>
        </Card>
      </ScrollView>
      <LanguageDialog visible={isChoosing} onClose={() => setChoosing(false)} />
    </ScreenWrapper>
  );
}

const createSettingsStyles = ({ colors, spacing, fontSize, fontWeight, borderRadius }: Theme) =>
  StyleSheet.create({
    content: {
      padding: spacing.lg,
      gap: spacing.lg,
      paddingBottom: FOOTER_HEIGHT + spacing.lg,
    },
    card: {
      padding: spacing.lg,
      gap: spacing.md,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgCard,
    },
    heading: { color: colors.text, fontSize: fontSize.base, fontWeight: fontWeight.semibold },
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    pressed: { opacity: 0.7 },
    label: { flexShrink: 1, color: colors.text, fontSize: fontSize.md },
    value: {
      flex: 1,
      textAlign: 'right',
      color: colors.textSecondary,
      fontSize: fontSize.md,
    },
    modes: { flexDirection: 'row', gap: spacing.md },
    mode: {
      flex: 1,
      minHeight: 84,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    chosen: { borderColor: colors.primary, backgroundColor: colors.primaryAlpha(0.12) },
  });

const useSettingsStyles = makeStyles(createSettingsStyles);
