import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type LanguageCode, useI18n } from '../../i18n';
import { LANGUAGE_FLAG_FONT } from '../../ui/icons/emojiFont';
import { Icon } from '../../ui/icons/Icon';
import { DialogCard } from '../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

/** The pill with the current language, and the dialog that changes it. */
export function LanguagePicker() {
  const styles = useLanguagePickerStyles();
  const { theme } = useTheme();
  const { t, language, languageInfo, setLanguage, supportedLanguages } = useI18n();
  const [isOpen, setOpen] = useState(false);

  const choose = async (code: LanguageCode) => {
    await setLanguage(code);
    setOpen(false);
  };

  return (
    <>
      <Pressable
        onPress={() => setOpen(true)}
        role="button"
        aria-haspopup="dialog"
        aria-label={`${t('auth.labels.language')}: ${languageInfo.nativeName}`}
        hitSlop={theme.hitSlop.sm}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
      >
        <Text style={styles.flag}>{languageInfo.flagEmoji}</Text>
        <Text style={styles.name}>{languageInfo.nativeName}</Text>
        <Icon name="chevron-down" size={16} color={theme.assets.colors.authTextMuted} />
      </Pressable>
      <DialogCard visible={isOpen} onClose={() => setOpen(false)} label={t('auth.labels.language')}>
        <View role="radiogroup" aria-label={t('auth.labels.language')} style={styles.list}>
          {Object.values(supportedLanguages).map(({ code, nativeName, flagEmoji }) => {
            const isCurrent = code === language;
            return (
              <Pressable
                key={code}
                onPress={() => choose(code)}
                role="radio"
                aria-checked={isCurrent}
                aria-label={nativeName}
                style={({ pressed }) => [
                  styles.row,
                  isCurrent && styles.current,
                  pressed && styles.pressed,
                ]}
              >
                <Text style={styles.flag}>{flagEmoji}</Text>
                <Text style={[styles.rowName, isCurrent && styles.currentName]}>{nativeName}</Text>
                {isCurrent && <Icon name="checkmark" size={20} color={theme.colors.primary} />}
              </Pressable>
            );
          })}
        </View>
      </DialogCard>
    </>
  );
}

const createLanguagePickerStyles = ({
  assets,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    pill: {
      position: 'absolute',
      zIndex: 1,
      top: spacing.md,
      left: spacing.lg,
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    flag: { ...LANGUAGE_FLAG_FONT, fontSize: fontSize.lg },
    name: {
      color: assets.colors.authText,
      fontSize: fontSize.md,
      fontWeight: fontWeight.medium,
    },
    list: { gap: spacing.xs },
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
    },
    current: { backgroundColor: colors.primaryAlpha(0.14) },
    rowName: { flex: 1, color: colors.text, fontSize: fontSize.base },
    currentName: { color: colors.primary, fontWeight: fontWeight.semibold },
    pressed: { opacity: 0.6 },
  });

const useLanguagePickerStyles = makeStyles(createLanguagePickerStyles);
