import { use, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { isBrowser } from '../../platform/device';
import { wantsLessMotion } from '../../platform/lessMotion';
import type { IconName } from '../icons/Icon';
import { makeStyles, type Theme } from '../theme';
import { InCardContext } from './inCard';
import { RowLayout } from './RowLayout';

type Props = {
  label: string;
  subtitle?: string;
  icon?: IconName;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
};

const TRAVEL = 20;

/** A setting that is on or off; the whole row turns it. */
export function SwitchRow({ label, subtitle, icon, isOn, onChange, disabled = false }: Props) {
  const styles = useSwitchRowStyles();
  const isInCard = use(InCardContext);
  return (
    <Pressable
      onPress={() => onChange(!isOn)}
      disabled={disabled}
      role="switch"
      aria-checked={isOn}
      aria-disabled={disabled}
      style={({ pressed }) => [
        styles.row,
        isInCard && styles.inCard,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      <RowLayout title={label} subtitle={subtitle} icon={icon} end={<Track isOn={isOn} />} />
    </Pressable>
  );
}

/** The picture of a switch; what holds it is the control. */
export function Track({ isOn }: { isOn: boolean }) {
  const styles = useSwitchRowStyles();
  const [place] = useState(() => new Animated.Value(isOn ? TRAVEL : 0));
  useEffect(() => {
    Animated.timing(place, {
      toValue: isOn ? TRAVEL : 0,
      duration: wantsLessMotion() ? 0 : 150,
      useNativeDriver: !isBrowser,
    }).start();
  }, [place, isOn]);
  return (
    <View style={[styles.track, isOn && styles.on]}>
      <Animated.View style={[styles.thumb, { transform: [{ translateX: place }] }]} />
    </View>
  );
}

const createSwitchRowStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      outlineOffset: -2,
    },
    inCard: { paddingHorizontal: spacing.lg },
    pressed: { opacity: 0.75 },
    disabled: { opacity: 0.45 },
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
