import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';

const CLOSES_AFTER = 4000;

/** The live is over: back to the others, by itself if nobody says so. */
export function EndedLayer({ onClose }: { onClose: () => void }) {
  const { t } = useI18n();
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const timer = setTimeout(() => close(), CLOSES_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View role="alert" style={styles.layer}>
      <Icon name="radio-outline" size={44} color="#f8fafc" />
      <Text style={styles.title}>{t('vayLive.streamEndedTitle')}</Text>
      <Text style={styles.text}>{t('vayLive.streamEndedBody')}</Text>
      <Button title={t('vayLive.streamEndedBack')} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
    backgroundColor: 'rgba(2,6,23,0.94)',
  },
  title: { color: '#f8fafc', fontSize: 20, fontWeight: '700' },
  text: { color: '#cbd5e1', fontSize: 16, textAlign: 'center', marginBottom: 8 },
});
