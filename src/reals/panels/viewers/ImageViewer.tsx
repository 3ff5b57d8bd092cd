import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { Layer } from '../../../ui/layers/Layer';
import { RoundButton } from '../../../ui/RoundButton';
import { type PanelProps, usePanel } from '../usePanel';

/** A picture alone and whole; a tap anywhere leaves it. */
export function ImageViewer({ visible, onClose }: PanelProps) {
  const { t } = useI18n();
  return (
    <Layer visible={visible} onClose={onClose} label={t('common.labels.photo')}>
      <Picture onClose={onClose} />
    </Layer>
  );
}

function Picture({ onClose }: { onClose: () => void }) {
  const { t } = useI18n();
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const zoom = usePanel('zoom');
  return (
    <Pressable onPress={onClose} tabIndex={-1} style={styles.screen}>
      {zoom && (
        <Image
          source={{ uri: zoom.address }}
          resizeMode="contain"
          accessible
          aria-label={t('common.labels.photo')}
          style={{ width, height: height * 0.8 }}
        />
      )}
      <View style={[styles.close, { top: top + 12 }]}>
        <RoundButton icon="close" label={t('common.close')} onPress={onClose} size={48} />
      </View>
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
  close: { position: 'absolute', right: 12 },
});
