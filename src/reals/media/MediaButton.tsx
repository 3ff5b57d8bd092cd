import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';

type Props = { icon: IconName; label: string; onPress: () => void };

/** A button on a corner of a picture. */
export function MediaButton({ icon, label, onPress }: Props) {
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.touchArea, pressed && styles.pressed]}
    >
      <View style={styles.disc}>
        <Icon name={icon} size={18} color="#fff" />
      </View>
    </Pressable>
  );
}

export const ON_PICTURE = 'rgba(0, 0, 0, 0.52)';

const styles = StyleSheet.create({
  touchArea: { position: 'absolute', top: 4, left: 4, padding: 8 },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ON_PICTURE,
  },
  pressed: { opacity: 0.75 },
});
