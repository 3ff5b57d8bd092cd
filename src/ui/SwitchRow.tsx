import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { isBrowser } from '../platform/device';
import { makeStyles, type Theme } from './theme';

type Props = {
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
};

const TRAVEL = 20;

/** A setting that is on or off; the whole row turns it. */
export function SwitchRow({ label, isOn, onChange, disabled = false }: Props) {
  const styles = useSwitchRowStyles();
  const [place] = useState(() => new Animated.Value(isOn ? TRAVEL : 0));
  useEffect(() => {
    Animated.timing(place, {
      toValue: isOn ? TRAVEL : 0,
      duration: 150,
      useNativeDriver: !isBrowser,
    }).start();
  }, [place, isOn]);
  return (
    <Pressable
      onPress={() => onChange(!isOn)}
      disabled={disabled}
      role="switch"
      aria-label={label}
      aria-checked={isOn}
      aria-disabled={disabled}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text style={styles.label}>{label}</Text>
      <View style={[styles.track, isOn && styles.on]}>
        <Animated.View style={[styles.thumb, { transform: [{ translateX: place }] }]} />
      </View>
    </Pressable>
  );
}

const createSwitchRowStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    pressed: { opacity: 0.7 },
    label: { flex: 1, color: colors.text, fontSize: fontSize.base, fontWeight: fontWeight.medium },
    track: {
      width: 48,
      height: 28,
      padding: 4,
      borderRadius: 14,
      backgroundColor: colors.textDisabled,
    },
    on: { backgroundColor: colors.primary },
    thumb: { width: 20, height: 20, borderRadius: 10, backgroundColor: colors.white },
  });

const useSwitchRowStyles = makeStyles(createSwitchRowStyles);
