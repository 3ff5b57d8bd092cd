import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { TimePicker } from './TimePicker';

type Props = {
  label: string;
  /** "09:30", or empty. */
  value: string;
  onChange: (time: string) => void;
};

/** A time of day, which a dialog asks for. */
export function TimeField({ label, value, onChange }: Props) {
  const styles = useTimeFieldStyles();
  const { theme } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const [openings, setOpenings] = useState(0);
  const open = () => {
    setOpenings(openings + 1);
    setOpen(true);
  };
  return (
    <View>
      <Text style={styles.label} aria-hidden>
        {label}
      </Text>
      <Pressable
        onPress={open}
        role="button"
        aria-label={`${label}: ${value || 'HH:MM'}`}
        style={({ pressed }) => [styles.box, pressed && styles.pressed]}
      >
        <Text style={[styles.time, !value && styles.placeholder]}>{value || 'HH:MM'}</Text>
        <Icon name="time-outline" size={18} color={theme.colors.textSecondary} />
      </Pressable>
      {/* Made anew for each opening, so that it starts with the field's own time. */}
      <TimePicker
        key={openings}
        visible={isOpen}
        time={value}
        onClose={() => setOpen(false)}
        onPick={onChange}
      />
    </View>
  );
}

const createTimeFieldStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    label: {
      marginBottom: 6,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    box: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
    },
    pressed: { opacity: 0.75 },
    time: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    placeholder: { color: colors.textSecondary, fontWeight: fontWeight.normal },
  });

const useTimeFieldStyles = makeStyles(createTimeFieldStyles);
