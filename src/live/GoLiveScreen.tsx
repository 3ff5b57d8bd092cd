import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { canPublish, LivePublisher } from '../platform/livePublisher';
import { useAurora } from './kit/aurora';
import { OnAirView } from './studio/OnAirView';
import { PausedView } from './studio/PausedView';
import { SetupView } from './studio/SetupView';
import { useStudio } from './studio/useStudio';

/** The studio: the own camera on the whole screen, and over it the view of the moment. */
export function GoLiveScreen() {
  const navigation = useNavigation();
  const { page } = useAurora();
  const { camera, form, change, studio, stats, isMuted, toggleMic, goLive, end, pause, resume } =
    useStudio();
  const [isBroken, setBroken] = useState(!canPublish);
  const hear = useCallback((status: string) => setBroken(status !== 'connected'), []);
  const flip = () => camera.current?.switchCamera();
  return (
    <View style={[styles.screen, { backgroundColor: page }]}>
      <LivePublisher ref={camera} isMuted={isMuted} onStatus={hear} />
      {studio.phase === 'live' ? (
        <OnAirView
          room={studio.room}
          startedAt={studio.startedAt}
          stats={stats}
          isSending={!isBroken}
          isMuted={isMuted}
          onMic={toggleMic}
          onFlip={flip}
          onPause={() => pause()}
          onEnd={end}
        />
      ) : studio.phase === 'paused' ? (
        <PausedView room={studio.room} onResume={resume} onEnd={end} />
      ) : (
        <SetupView
          form={form}
          change={change}
          isStarting={studio.phase === 'starting'}
          onGoLive={() => void goLive()}
          onFlip={flip}
          onClose={() => navigation.goBack()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });
