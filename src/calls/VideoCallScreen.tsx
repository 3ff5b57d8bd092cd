import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../i18n';
import { StreamView } from '../platform/streamView';
import { Icon } from '../ui/icons/Icon';
import type { MainRoutes } from '../ui/navigation/routes';
import { usePageHeading } from '../ui/page/usePageHeading';
import { CallStatus } from './direct/CallStatus';
import { useDirectCall } from './direct/useDirectCall';
import { EffectsPanel } from './effects/EffectsPanel';
import { useVideoEffects } from './effects/useVideoEffects';
import { liveKitService } from './liveKitService';
import { useLocalMedia, useLocalStream, useRemoteStreams } from './media/useMedia';
import { CallControl } from './parts/CallControl';
import { HangUpButton } from './parts/HangUpButton';
import { PersonDisc } from './parts/PersonDisc';
import { MuteControl, SpeakerControl } from './parts/SoundControls';

/** A call with picture between two people; without a picture when it was opened for a voice call. */
export function VideoCallScreen() {
  const { params } = useRoute() as { params: MainRoutes['VideoCall'] };
  const { userName = 'Unknown', userAvatar, mediaType } = params;
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const hasVideo = mediaType === 'video';
  const { state, hangUp, picker } = useDirectCall(params, hasVideo ? 'video' : 'audio');
  const effects = useVideoEffects('video', hasVideo);
  const [isChoosing, setChoosing] = useState(false);
  const localStream = useLocalStream();
  const [remote] = useRemoteStreams();
  const { camOff } = useLocalMedia();

  return (
    <View style={styles.screen}>
      {hasVideo && remote ? (
        <View style={styles.remote} role="img" aria-label={userName}>
          <StreamView stream={remote.stream} track={remote.track} />
        </View>
      ) : (
        <View style={styles.waiting}>
          <PersonDisc name={userName} photo={userAvatar} size={120} />
          <Text aria-hidden numberOfLines={2} style={styles.waitingName}>
            {userName}
          </Text>
        </View>
      )}

      <View style={[styles.top, { paddingTop: top + 12 }]}>
        <Pressable
          role="button"
          aria-label={t('common.labels.back')}
          onPress={hangUp}
          style={({ pressed }) => [styles.back, pressed && styles.pressed]}
        >
          <Icon name="arrow-back" size={24} color="#fff" />
        </Pressable>
        <View style={styles.who}>
          <Text {...usePageHeading(userName)} role="heading" numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
          <CallStatus state={state} />
        </View>
      </View>

      {hasVideo && localStream && !camOff && (
        <View style={[styles.own, { top: top + 96 }]} role="img" aria-label={t('common.you')}>
          <StreamView stream={localStream} isMirrored isAbove />
        </View>
      )}

      <View style={styles.free} />
      {hasVideo && isChoosing && (
        <EffectsPanel effects={effects} onClose={() => setChoosing(false)} />
      )}
      <View style={[styles.bottom, { paddingBottom: bottom + 32 }]}>
        <View style={styles.controls}>
          <MuteControl />
          {hasVideo && (
            <CallControl
              icon={camOff ? 'videocam-off' : 'videocam'}
              label={t(camOff ? 'screens.call.cameraOn' : 'screens.call.cameraOff')}
              look={camOff ? 'off' : 'live'}
              onPress={() => liveKitService.toggleVideo()}
            />
          )}
          {hasVideo && !camOff && (
            <CallControl
              icon="camera-reverse"
              label={t('screens.call.flip')}
              onPress={() => liveKitService.switchCamera()}
            />
          )}
          <SpeakerControl />
          {hasVideo && (
            <CallControl
              icon="color-wand"
              label={t('screens.call.effects')}
              look={isChoosing ? 'chosen' : undefined}
              onPress={() => setChoosing(!isChoosing)}
            />
          )}
        </View>
        <HangUpButton onPress={hangUp} />
      </View>
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#14161b' },
  remote: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    // The middle of what the controls leave free.
    paddingBottom: 130,
    paddingHorizontal: 32,
    backgroundImage: 'linear-gradient(to bottom, #2b2f38, #14161b)',
  },
  waitingName: { color: '#fff', fontSize: 24, fontWeight: '700', textAlign: 'center' },
  top: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    minHeight: 88,
    paddingLeft: 8,
    paddingRight: 16,
    paddingBottom: 16,
    backgroundImage: 'linear-gradient(to bottom, rgba(5, 7, 12, 0.78), rgba(5, 7, 12, 0))',
  },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  who: { flex: 1, gap: 2 },
  name: { color: '#fff', fontSize: 18, lineHeight: 24, fontWeight: '700' },
  own: {
    position: 'absolute',
    right: 16,
    width: 120,
    height: 160,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.4)',
    overflow: 'hidden',
    backgroundColor: '#14161b',
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.35)',
  },
  free: { flex: 1 },
  bottom: {
    alignItems: 'center',
    gap: 10,
    paddingTop: 24,
    paddingHorizontal: 12,
    backgroundImage: 'linear-gradient(to bottom, rgba(5, 7, 12, 0), rgba(5, 7, 12, 0.86))',
  },
  controls: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center' },
  pressed: { opacity: 0.75 },
});
