import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { useTheme } from '../../../ui/theme';

/** Stands in the place of a photo or video that can't be loaded. */
export function BrokenMedia({ icon, width }: { icon: IconName; width: number }) {
  const { theme } = useTheme();
  return (
    <View style={[styles.box, { width, backgroundColor: theme.colors.bgCard }]}>
      <Icon name={icon} size={32} color={theme.colors.textMuted} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    maxWidth: '100%',
    height: 100,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
