import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { OVER_VIDEO_TEXT, useAurora } from './aurora';
import { AuroraGradient } from './Gradient';

type RailProps = {
  icon: IconName;
  label: string;
  caption?: string;
  color: string;
  onPress: () => void;
};

/** A round button on glass beside the picture, with a word or a number below it. */
export function RailButton({ icon, label, caption, color, onPress }: RailProps) {
  const { glass } = useAurora();
  return (
    <Pressable
      role="button"
      aria-label={caption ? `${label}: ${caption}` : label}
      onPress={onPress}
      style={({ pressed }) => [styles.rail, pressed && styles.pressed]}
    >
      <View style={[styles.disc, { backgroundColor: glass, borderColor: color }]}>
        <View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity: 0.18 }]} />
        <Icon name={icon} size={21} color={color} />
      </View>
      {!!caption && <Text style={[styles.caption, OVER_VIDEO_TEXT]}>{caption}</Text>}
    </Pressable>
  );
}

type GoldProps = { icon: IconName; label: string; onPress: () => void; size?: number };

/** The accent's round button. */
export function GoldCircle({ icon, label, onPress, size = 44 }: GoldProps) {
  const { onAccent } = useAurora();
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [
        styles.circle,
        { width: size, height: size, borderRadius: size / 2 },
        pressed && styles.pressed,
      ]}
    >
      <AuroraGradient />
      <Icon name={icon} size={Math.round(size * 0.46)} color={onAccent} />
    </Pressable>
  );
}

export function GlassPill({ children, style }: { children: ReactNode; style?: ViewStyle }) {
  const { glass, hairline } = useAurora();
  return (
    <View style={[styles.pill, { backgroundColor: glass, borderColor: hairline }, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  rail: { alignItems: 'center', gap: 4, minWidth: 48 },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  caption: { color: '#f8fafc', fontSize: 12, fontWeight: '600' },
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 100,
    borderWidth: 1,
  },
});
