import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { Layer } from '../../../ui/layers/Layer';

type Props = { visible: boolean; onClose: () => void; label: string; children: ReactNode };

/** A photo or video alone on the dark screen. What it shows is gone as soon as it closes. */
export function FullScreen({ visible, onClose, label, children }: Props) {
  const { t } = useI18n();
  return (
    <Layer visible={visible} onClose={onClose} label={label}>
      <View style={styles.screen}>
        {visible && children}
        <Pressable
          onPress={onClose}
          role="button"
          aria-label={t('common.close')}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        >
          <Icon name="close" size={30} color="#fff" />
        </Pressable>
      </View>
    </Layer>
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
    top: 30,
    right: 20,
    padding: 10,
    borderRadius: 25,
    // Photos as tall as the screen reach below the button.
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  pressed: { opacity: 0.6 },
});
