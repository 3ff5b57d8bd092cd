import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { Layer } from '../../../ui/layers/Layer';

type Props = { visible: boolean; onClose: () => void; label: string; children: ReactNode };

/** A photo or video alone on the dark screen. What it shows is gone as soon as it closes. */
export function FullScreen({ visible, onClose, label, children }: Props) {
  return (
    <Layer visible={visible} onClose={onClose} label={label}>
      <View style={styles.screen}>
        {visible && children}
        <CloseButton onPress={onClose} />
      </View>
    </Layer>
  );
}

/** Inside the layer, which reaches under the status bar. */
function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useI18n();
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={t('common.close')}
      style={({ pressed }) => [styles.close, { top: top + 16 }, pressed && styles.pressed]}
    >
      <Icon name="close" size={30} color="#fff" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.95)',
  },
  close: {
    position: 'absolute',
    right: 20,
    padding: 10,
    borderRadius: 25,
    // Photos as tall as the screen reach below the button.
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  pressed: { opacity: 0.6 },
});
