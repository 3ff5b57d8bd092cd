import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type LanguageCode, useI18n } from '../../i18n';
import { EMOJI_FONT } from '../../ui/icons/emojiFont';
import { Icon } from '../../ui/icons/Icon';
import { DialogCard } from '../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = { visible: boolean; onClose: () => void };

export function LanguageDialog({ visible, onClose }: Props) {
  const styles = useLanguageDialogStyles();
  const { theme } = useTheme();
  const { t, language, setLanguage, supportedLanguages } = useI18n();
  const choose = async (code: LanguageCode) => {
    await setLanguage(code);
    onClose();
  };
  return (
    <DialogCard visible={visible} onClose={onClose} title={t('settings.language.select')}>
      <View role="radiogroup">
        {Object.values(supportedLanguages).map(({ code, name, nativeName, flagEmoji }) => (
          <Pressable
            key={code}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            onPress={() => choose(code)}
            role="radio"
            aria-checked={code === language}
            aria-label={nativeName}
          >
            <Text style={[styles.flag, EMOJI_FONT]}>{flagEmoji}</Text>
            <View style={styles.names}>
              <Text style={styles.name}>{nativeName}</Text>
              <Text style={styles.english}>{name}</Text>
            </View>
            {code === language && (
              <Icon name="checkmark-circle" size={22} color={theme.colors.primary} />
            )}
          </Pressable>
        ))}
      </View>
    </DialogCard>
  );
}

const createLanguageDialogStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      borderTopWidth: 1,
      borderTopColor: colors.hairline,
    },
    pressed: { opacity: 0.7 },
    flag: { fontSize: fontSize.xxl },
    names: { flex: 1 },
    name: { color: colors.text, fontSize: fontSize.base, fontWeight: fontWeight.medium },
    english: { color: colors.textSecondary, fontSize: fontSize.sm },
  });

const useLanguageDialogStyles = makeStyles(createLanguageDialogStyles);
