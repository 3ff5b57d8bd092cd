import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = { label: string; isPublic: boolean; onToggle: () => void };

/** Whether others see an item. */
export function VisibilityToggle({ label, isPublic, onToggle }: Props) {
  const styles = useVisibilityToggleStyles();
  const { t } = useI18n();
  const { color } = isPublic ? styles.public : styles.private;
  const state = t(
    isPublic ? 'screens.privacy.visibility.public' : 'screens.privacy.visibility.private',
  );
  return (
    <Pressable
      onPress={onToggle}
      role="switch"
      aria-checked={isPublic}
      aria-label={`${label}: ${t('screens.privacy.visibility.public')}`}
      style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
    >
      <View style={[styles.pill, isPublic && styles.publicPill]}>
        <Icon name={isPublic ? 'eye-outline' : 'eye-off-outline'} size={14} color={color} />
        <Text style={[styles.text, { color }]}>{state}</Text>
      </View>
    </Pressable>
  );
}

const createVisibilityToggleStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    // Reaches beyond the pill: browsers know no touch area beyond the part itself.
    touch: { paddingVertical: 8, marginVertical: -8 },
    pressed: { opacity: 0.75 },
    pill: {
      height: 28,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: spacing.md,
      borderRadius: 14,
      backgroundColor: colors.errorAlpha(0.15),
    },
    publicPill: { backgroundColor: colors.successAlpha(0.15) },
    text: { fontSize: fontSize.sm, lineHeight: 16, fontWeight: fontWeight.bold },
    public: { color: isDark ? colors.success : '#0F6B31' },
    private: { color: isDark ? colors.errorLight : colors.errorDark },
  });

const useVisibilityToggleStyles = makeStyles(createVisibilityToggleStyles);
