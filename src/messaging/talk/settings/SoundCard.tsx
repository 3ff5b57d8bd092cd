import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';

type Props = {
  label: string;
  isChosen: boolean;
  isPlaying: boolean;
  /** It can still be heard. */
  disabled: boolean;
  onChoose: () => void;
  onTest: () => void;
};

export function SoundCard({ label, isChosen, isPlaying, disabled, onChoose, onTest }: Props) {
  const styles = useSoundCardStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { primary, textSecondary } = theme.colors;
  const test = t(`screens.talk.settingsPanel.audio.${isPlaying ? 'stop' : 'test'}`);
  return (
    <View style={[styles.card, isChosen && styles.chosen]}>
      <Pressable
        onPress={onChoose}
        disabled={disabled}
        role="radio"
        aria-checked={isChosen}
        aria-disabled={disabled}
        style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      >
        <Text style={styles.label} numberOfLines={1}>
          {label}
        </Text>
        <Icon
          name={isChosen ? 'checkmark-circle' : 'ellipse-outline'}
          size={20}
          color={isChosen ? primary : textSecondary}
        />
      </Pressable>
      <Button
        isSmall
        kind={isPlaying ? 'primary' : 'quiet'}
        icon={isPlaying ? 'stop' : 'play'}
        title={test}
        label={`${test}: ${label}`}
        onPress={onTest}
      />
    </View>
  );
}

const createSoundCardStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: {
      // Two to a row, whatever the width.
      flexBasis: '45%',
      flexGrow: 1,
      maxWidth: '49%',
      padding: spacing.sm,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    chosen: { borderColor: colors.primary, backgroundColor: colors.primaryAlpha(0.1) },
    choice: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.xs,
    },
    label: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.md,
      fontWeight: fontWeight.medium,
    },
    pressed: { opacity: 0.7 },
  });

const useSoundCardStyles = makeStyles(createSoundCardStyles);
