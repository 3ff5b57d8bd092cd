import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { CountBadge } from './CountBadge';
import { Icon, type IconName } from './icons/Icon';
import { useSlowly } from './loading/useSlowly';
import { RoundFace } from './RoundFace';
import { useTheme } from './theme';

type Props = {
  icon: IconName;
  /** What a screen reader says, and what tests press. */
  label: string;
  onPress: () => void;
  size?: number;
  iconSize?: number;
  /** A number in a badge on the corner; 0 shows none. */
  count?: number;
  disabled?: boolean;
  /** Turns a spinner in place of the glyph; a disabled button isn't dimmed meanwhile. */
  busy?: boolean;
};

/** The theme's round button face with a glyph on it. */
export function RoundButton({
  icon,
  label,
  onPress,
  size = 44,
  iconSize = Math.round(size * 0.42),
  count = 0,
  disabled = false,
  busy = false,
}: Props) {
  const { theme } = useTheme();
  const { keypadIcon } = theme.assets.colors;
  const isSlow = useSlowly(busy);
  const room = Math.max(0, (44 - size) / 2);
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      role="button"
      aria-label={count > 0 ? `${label}: ${count}` : label}
      aria-disabled={disabled}
      aria-busy={busy}
      // Reaches beyond the face: browsers know no touch area beyond the part itself.
      style={{ margin: -room, padding: room }}
    >
      {({ pressed }) => (
        <View style={{ opacity: disabled && !busy ? 0.4 : pressed ? 0.75 : 1 }}>
          <RoundFace size={size}>
            {isSlow ? (
              <ActivityIndicator size="small" color={keypadIcon} />
            ) : (
              <Icon name={icon} size={iconSize} color={keypadIcon} />
            )}
          </RoundFace>
          <View style={styles.badge}>
            <CountBadge count={count} />
          </View>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: 0, right: 0 },
});
