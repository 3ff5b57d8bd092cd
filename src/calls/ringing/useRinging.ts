import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { pushModule } from '../../platform/nativeModules';
import { vibrateLikeCall } from '../../platform/vibration';
import type { IncomingCallData } from '../../ui/navigation/routes';
import { CallApi } from '../CallApi';
import { liveKitService } from '../liveKitService';
import { ringtoneService } from '../ringtoneService';
import { videoCallService } from '../videoCallService';

const RINGS_FOR = 30_000;

/** Rings until `stop` or until the time is up. */
function ring(ms: number, onSilence: () => void) {
  ringtoneService.play().catch(() => {});
  const stopVibrating = vibrateLikeCall();
  const timer = setTimeout(onSilence, ms);
  return () => {
    clearTimeout(timer);
    ringtoneService.stop();
    stopVibrating();
    try {
      pushModule?.cancelCallNotifications?.();
    } catch {
      // The notification goes with the next one.
    }
  };
}

export function useRinging(call: IncomingCallData) {
  const navigation = useNavigation<{
    canGoBack: () => boolean;
    goBack: () => void;
    replace: (name: string, params: object) => void;
  }>();
  const [answer, setAnswer] = useState<'accepting' | 'declining' | null>(null);
  const isAnswered = useRef(false);
  const stop = useRef<() => void>(undefined);
  // Once: by the time this screen has closed, another call may ring.
  const [silence] = useState(() => () => {
    stop.current?.();
    stop.current = undefined;
  });
  const { call_room: room, timeout_ms = RINGS_FOR, autoAccept = false } = call;

  const [close] = useState(() => () => {
    if (navigation.canGoBack()) navigation.goBack();
  });

  const give = async (isAccepted: boolean) => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    setAnswer(isAccepted ? 'accepting' : 'declining');
    silence();
    try {
      await videoCallService.answerCall(room, isAccepted);
    } catch (error) {
      const reason = error instanceof Error ? error.message : error;
      console.warn(`[IncomingCall] Failed to ${isAccepted ? 'accept' : 'decline'}:`, reason);
      return close();
    }
    if (!isAccepted) return close();
    const media = call.media ?? 'video';
    navigation.replace(media === 'audio' ? 'AudioCall' : 'VideoCall', {
      roomCode: room,
      userId: call.from_id,
      userName: call.from_name || 'Unknown',
      userAvatar: call.from_avatar,
      mediaType: media,
      isIncoming: true,
    });
  };
  const latestGive = useRef(give);

  useEffect(() => {
    let isOpen = true;
    const begin = () => {
      if (isOpen && !isAnswered.current) stop.current = ring(timeout_ms, close);
    };
    // Anybody can make a link: it answers only what the back end says is ringing for this person.
    if (autoAccept)
      CallApi.getActiveCall().then((active) => {
        const isRinging = active?.room_code === room && active.status === 'ringing';
        if (isRinging && isOpen) void latestGive.current(true);
        else begin();
      });
    else begin();

    const end = (ended: string) => {
      if (!isAnswered.current && (!ended || ended === room)) close();
    };
    const endings = [
      videoCallService.on('callCanceled', end),
      videoCallService.on('callEnded', end),
      videoCallService.on('callDeclined', end),
      videoCallService.holdRoom(room),
      silence,
    ];
    // By the time somebody answers, the room's code should be here.
    liveKitService.initialize().catch(() => {});
    return () => {
      isOpen = false;
      for (const finish of endings) finish();
    };
  }, [room, timeout_ms, autoAccept, close, silence]);

  return { answer, accept: () => give(true), decline: () => give(false) };
}
