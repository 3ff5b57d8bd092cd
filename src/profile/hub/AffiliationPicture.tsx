import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { Layer } from '../../ui/layers/Layer';
import { RoundButton } from '../../ui/RoundButton';

/** The code that one designed for one's link; a touch shows it as large as the screen. */
export function AffiliationPicture({ address }: { address: string }) {
  const { t } = useI18n();
  const [isLarge, setLarge] = useState(false);
  const title = t('screens.profile.qrStudio.title');
  const close = () => setLarge(false);
  return (
    <>
      <Pressable
        onPress={() => setLarge(true)}
        role="button"
        aria-label={title}
        style={({ pressed }) => [styles.small, pressed && styles.pressed]}
      >
        <Image source={{ uri: address }} style={styles.picture} resizeMode="contain" />
      </Pressable>
      <Layer visible={isLarge} onClose={close} label={title}>
        <LargePicture address={address} title={title} onClose={close} />
      </Layer>
    </>
  );
}

function LargePicture(props: { address: string; title: string; onClose: () => void }) {
  const { address, title, onClose } = props;
  const { t } = useI18n();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.veil}>
      <Image
        source={{ uri: address }}
        style={styles.large}
        resizeMode="contain"
        role="img"
        aria-label={title}
      />
      <View style={[styles.close, { top: top + 12 }]}>
        <RoundButton icon="close" label={t('common.close')} onPress={onClose} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  small: { width: '72%', maxWidth: 280, aspectRatio: 1, alignSelf: 'center' },
  pressed: { opacity: 0.75 },
  picture: { width: '100%', height: '100%', borderRadius: 16 },
  veil: { flex: 1, padding: 16, backgroundColor: 'rgba(0, 0, 0, 0.85)' },
  large: { flex: 1 },
  close: { position: 'absolute', right: 16 },
});
