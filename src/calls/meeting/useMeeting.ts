import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import { liveKitService } from '../liveKitService';
import { failureOf } from '../media/failureOf';
import type { RoomLimits } from '../media/LiveKitService';

type MeetingState =
  | { phase: 'connecting' }
  | { phase: 'connected'; since: number; limits: RoomLimits; myId?: string }
  /** The room has closed, or another call has taken its place. */
  | { phase: 'ended' }
  | { phase: 'failed'; reason: string };

/** Somebody's stay in a meeting, from the screen's opening to its closing. */
export function useMeeting(roomCode: string | undefined, audioOnly: boolean) {
  const navigation = useNavigation();
  const { t } = useI18n();
  const [state, setState] = useState<MeetingState>({ phase: 'connecting' });
  const latestT = useRef(t);

  useEffect(() => {
    if (!roomCode) return;
    // Whatever was in the room before hears of its end before this meeting listens.
    void liveKitService.disconnect();
    setState({ phase: 'connecting' });
    let isHere = true;
    const stop = liveKitService.on('stateChange', (now) => {
      if (now === 'connected')
        setState({
          phase: 'connected',
          since: Date.now(),
          limits: liveKitService.getRoomLimits(),
          myId: liveKitService.getLocalParticipantId(),
        });
      if (now !== 'ended') return;
      isHere = false;
      stop();
      setState((last) => (last.phase === 'failed' ? last : { phase: 'ended' }));
    });
    liveKitService.connect(roomCode, { audioOnly, cameraOn: !audioOnly }).catch((error) => {
      const reason = failureOf(error, latestT.current);
      console.warn('[MeetingRoom] Error:', reason);
      setState({ phase: 'failed', reason });
      Alert.alert(latestT.current('screens.call.error'), reason);
    });
    return () => {
      stop();
      // The room may be another call's by now.
      if (isHere) void liveKitService.disconnect();
    };
  }, [roomCode, audioOnly]);

  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.reset({ index: 0, routes: [{ name: 'MainTabs' as never }] });
  };
  return { state, leave };
}
