import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { hasMicrophone } from '../../../platform/recorder';
import { AudioService } from './AudioService';
import { IDLE, recorderReducer } from './recorderState';

/** One voice message: recorded, listened to, then kept or discarded. */
export function useVoiceRecorder(visible: boolean, maxDuration: number) {
  const [state, dispatch] = useReducer(recorderReducer, IDLE);
  const [isMissing, setMissing] = useState(false);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) dispatch({ type: 'opened' });
  }

  // However the sheet goes away, the microphone closes, even when it was about to open.
  useEffect(() => {
    if (!visible) return;
    return () => {
      void AudioService.stopRecording();
      void AudioService.stop();
    };
  }, [visible]);

  const record = async () => {
    setMissing(false);
    dispatch({ type: 'startAsked' });
    const isStarted = await AudioService.startRecording((ms) => dispatch({ type: 'progress', ms }));
    dispatch({ type: isStarted ? 'started' : 'notStarted' });
    if (!isStarted) setMissing(!(await hasMicrophone()));
  };

  const stop = async () => {
    dispatch({ type: 'stopAsked' });
    dispatch({ type: 'stopped', uri: await AudioService.stopRecording() });
  };
  const isFull = state.phase === 'recording' && state.recordedMs >= maxDuration;
  const stopFull = useEffectEvent(stop);
  useEffect(() => {
    if (isFull) void stopFull();
  }, [isFull]);

  const listen = async () => {
    if (state.phase !== 'recorded') return;
    await AudioService.loadAudio(state.uri);
    dispatch({ type: 'listen' });
    await AudioService.play(({ didJustFinish, positionMillis }) =>
      dispatch(didJustFinish ? { type: 'silent' } : { type: 'heard', ms: positionMillis }),
    );
  };

  const pause = async () => {
    await AudioService.stop();
    dispatch({ type: 'silent' });
  };

  const discard = async () => {
    if (state.phase !== 'recorded' && state.phase !== 'playing') return;
    await AudioService.stop();
    dispatch({ type: 'discarded' });
    await AudioService.deleteFile(state.uri);
  };

  return { state, isMissing, record, stop, listen, pause, discard };
}
