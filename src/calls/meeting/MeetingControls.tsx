import { useState } from 'react';
import { Alert, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Moving } from '../../ui/motion/Moving';
import { track } from '../../ui/motion/track';
import { EffectsPanel } from '../effects/EffectsPanel';
import { useVideoEffects } from '../effects/useVideoEffects';
import { liveKitService } from '../liveKitService';
import { useHands, useLocalMedia } from '../media/useMedia';
import { HangUpButton } from '../parts/HangUpButton';
import { BarButton } from './BarButton';
import type { MeetingTile } from './tiles';

type Props = {
  tiles: readonly MeetingTile[];
  audioOnly: boolean;
  myId?: string;
  onLeave: () => void;
};

const rises = (place: number) => ({
  y: track(10, [
    { to: 10, ms: place * 40 },
    { to: 0, ms: 160 },
  ]),
  opacity: track(0, [
    { to: 0, ms: place * 40 },
    { to: 1, ms: 160 },
  ]),
});

/** The capsule at the bottom, and what opens above it. */
export function MeetingControls({ tiles, audioOnly, myId = 'local', onLeave }: Props) {
  const { t } = useI18n();
  const { micMuted, camOff } = useLocalMedia();
  const isRaised = useHands()[myId] ?? false;
  const effects = useVideoEffects('meeting', !audioOnly);
  const [open, setOpen] = useState<'effects' | 'actions' | null>(null);
  const toggle = (panel: 'effects' | 'actions') => setOpen(open === panel ? null : panel);

  const listPeople = () => {
    const names = tiles.map(
      ({ name, isLocal }, place) => `${place + 1}. ${isLocal ? t('common.you') : name}`,
    );
    Alert.alert(
      t('screens.groupChat.members'),
      names.join('\n') || t('screens.call.noParticipants'),
    );
  };
  const actions = [
    ...(audioOnly
      ? []
      : [
          {
            icon: 'camera-reverse',
            label: t('screens.call.flip'),
            onPress: () => void liveKitService.switchCamera(),
          } as const,
        ]),
    { icon: 'people', label: t('screens.groupChat.members'), onPress: listPeople } as const,
    {
      icon: 'hand-left',
      label: t(isRaised ? 'screens.call.lowerHand' : 'screens.call.raiseHand'),
      look: isRaised ? 'raised' : undefined,
      onPress: () => void liveKitService.toggleLocalHandRaised(),
    } as const,
  ];

  return (
    <View style={styles.controls}>
      {open === 'effects' && (
        <View style={styles.panel}>
          <EffectsPanel effects={effects} onClose={() => setOpen(null)} />
        </View>
      )}
      {open === 'actions' && (
        <View style={styles.actions}>
          {actions.map(({ onPress, ...button }, place) => (
            <Moving key={button.icon} moves={rises(actions.length - 1 - place)}>
              <BarButton
                {...button}
                onPress={() => {
                  setOpen(null);
                  onPress();
                }}
              />
            </Moving>
          ))}
        </View>
      )}
      <View style={styles.capsule}>
        <BarButton
          icon={micMuted ? 'mic-off' : 'mic'}
          label={t(micMuted ? 'screens.call.unmute' : 'screens.call.mute')}
          size={52}
          look={micMuted ? 'off' : undefined}
          onPress={() => liveKitService.toggleMute()}
        />
        <HangUpButton size={64} onPress={onLeave} />
        {!audioOnly && (
          <>
            <BarButton
              icon={camOff ? 'videocam-off' : 'videocam'}
              label={t(camOff ? 'screens.call.cameraOn' : 'screens.call.cameraOff')}
              size={52}
              look={camOff ? 'off' : undefined}
              onPress={() => liveKitService.toggleVideo()}
            />
            <BarButton
              icon="color-wand"
              label={t('screens.call.effects')}
              look={open === 'effects' ? 'chosen' : 'plain'}
              onPress={() => toggle('effects')}
            />
          </>
        )}
        <BarButton
          icon={open === 'actions' ? 'close' : 'ellipsis-horizontal'}
          label={t('screens.call.more')}
          look={open === 'actions' ? 'chosen' : 'plain'}
          onPress={() => toggle('actions')}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { alignItems: 'center' },
  panel: { position: 'absolute', bottom: '100%', left: 0, right: 0 },
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 40,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.08)',
    backgroundColor: '#171b22',
  },
  actions: { position: 'absolute', bottom: '100%', right: 46, gap: 8, paddingBottom: 16 },
});
