import { Pressable, StyleSheet, View } from 'react-native';
import { makeStyles, type Theme } from '../theme';
import { RowLayout, type RowTexts } from './RowLayout';

type Props = Omit<RowTexts, 'end' | 'isDestructive'> & {
  isChosen: boolean;
  onChoose: () => void;
  disabled?: boolean;
};

/** One of several answers, of which one holds. Its parent has the role "radiogroup". */
export function OptionRow({ isChosen, onChoose, disabled = false, ...texts }: Props) {
  const styles = useOptionRowStyles();
  return (
    <Pressable
      onPress={onChoose}
      disabled={disabled}
      role="radio"
      aria-checked={isChosen}
      aria-disabled={disabled}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.disabled]}
    >
      <RowLayout
        {...texts}
        end={
          <View style={[styles.ring, isChosen && styles.chosen]}>
            {isChosen && <View style={styles.dot} />}
          </View>
        }
      />
    </Pressable>
  );
}

const createOptionRowStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 52,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      outlineOffset: -2,
    },
    pressed: { opacity: 0.75 },
    disabled: { opacity: 0.45 },
    ring: {
      width: 22,
      height: 22,
      borderRadius: 11,
      borderWidth: 2,
      borderColor: colors.textSecondary,
      alignItems: 'center',
      justifyContent: 'center',
    },
    chosen: { borderColor: colors.primary },
    dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.primary },
  });

const useOptionRowStyles = makeStyles(createOptionRowStyles);
