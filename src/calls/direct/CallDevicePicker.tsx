import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type TextKey, type Translate, useI18n } from '../../i18n';
import type { CalleeDevice } from '../../server/contracts/calls';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { Layer } from '../../ui/layers/Layer';
import { CallApi, type CallTarget } from '../CallApi';

const KINDS: Record<string, { icon: IconName; label: TextKey }> = {
  android: { icon: 'phone-portrait-outline', label: 'screens.call.deviceAndroid' },
  web: { icon: 'globe-outline', label: 'screens.call.deviceWeb' },
  desktop: { icon: 'desktop-outline', label: 'screens.call.deviceDesktop' },
  orvin: { icon: 'hardware-chip-outline', label: 'screens.call.deviceOrvin' },
  all: { icon: 'apps-outline', label: 'screens.call.deviceAll' },
};

/** What a kind of device is called; one that this app doesn't know goes by its own name. */
export const deviceLabel = (t: Translate, platform: string): string => {
  const kind = KINDS[platform];
  return kind ? t(kind.label) : platform;
};

type Choice = { devices: readonly CalleeDevice[]; answer: (target: CallTarget | null) => void };

/** Lets the caller choose which of somebody's devices rings, where there are several. */
export function useCallDevicePicker() {
  const { t } = useI18n();
  const [choice, setChoice] = useState<Choice | null>(null);

  const pickTarget = useRef(async (userId: number): Promise<CallTarget | null> => {
    const devices = await CallApi.getCalleeDevices(userId);
    if (devices.length < 2) return devices[0]?.platform ?? '';
    return new Promise((answer) => setChoice({ devices, answer }));
  });

  const choose = (target: CallTarget | null) => {
    setChoice(null);
    choice?.answer(target);
  };
  const picker = choice && (
    <Layer visible onClose={() => choose(null)} label={t('screens.call.callOn')}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Text role="heading" style={styles.title}>
            {t('screens.call.callOn')}
          </Text>
          {choice.devices.map(({ platform, online }, place) => (
            <Row
              // biome-ignore lint/suspicious/noArrayIndexKey: two phones are two rows, in this order
              key={place}
              platform={platform}
              isOnline={online}
              onPress={() => choose(platform)}
            />
          ))}
          <Row platform="all" onPress={() => choose('all')} />
          <Pressable
            role="button"
            onPress={() => choose(null)}
            style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
          >
            <Text style={styles.cancelText}>{t('screens.call.pickCancel')}</Text>
          </Pressable>
        </View>
      </View>
    </Layer>
  );
  return { pickTarget: pickTarget.current, picker };
}

type RowProps = { platform: string; isOnline?: boolean; onPress: () => void };

function Row({ platform, isOnline, onPress }: RowProps) {
  const { t } = useI18n();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon name={KINDS[platform]?.icon ?? 'call-outline'} size={22} color="#fff" />
      <Text style={styles.label}>{deviceLabel(t, platform)}</Text>
      {isOnline !== undefined && (
        <View
          {...(isOnline && { role: 'img', 'aria-label': t('common.labels.online') })}
          style={[styles.dot, { backgroundColor: isOnline ? '#3ddc97' : '#59657a' }]}
        />
      )}
    </Pressable>
  );
}

/** Dark in both themes, as the call that it stands on. */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  card: {
    width: '100%',
    maxWidth: 360,
    padding: 16,
    gap: 8,
    borderRadius: 24,
    backgroundColor: '#171b22',
  },
  title: {
    paddingVertical: 4,
    textAlign: 'center',
    color: '#fff',
    fontSize: 18,
    fontWeight: '700',
  },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.07)',
  },
  label: { flex: 1, color: '#fff', fontSize: 16, fontWeight: '500' },
  dot: { width: 10, height: 10, borderRadius: 5 },
  cancel: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  cancelText: { color: '#aab4c5', fontSize: 16, fontWeight: '600' },
  pressed: { opacity: 0.75 },
});
