import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import type { MainRoutes } from '../../ui/navigation/routes';
import type { CallMedia } from '../CallApi';
import { failureOf } from '../media/failureOf';
import { useCallDevicePicker } from './CallDevicePicker';
import { DirectCall } from './DirectCall';

const SHOWS_END_FOR = 1500;

type CallParams = MainRoutes['VideoCall'];

/** The call of a call screen, from its opening to its closing. */
export function useDirectCall(
  { userId, isIncoming, roomCode }: Partial<CallParams>,
  media: CallMedia,
) {
  const navigation = useNavigation();
  const { t } = useI18n();
  const { pickTarget, picker } = useCallDevicePicker();

  const hasLeft = useRef(false);
  const leave = () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.reset({ index: 0, routes: [{ name: 'MainTabs' as never }] });
  };

  const [call] = useState(
    () =>
      new DirectCall({
        media,
        userId: Number(userId) || undefined,
        answered: isIncoming ? roomCode : undefined,
        pickTarget,
        onCancelled: leave,
        onFailure: (error) => {
          const reason = failureOf(error, t);
          console.warn(`[${media === 'video' ? 'VideoCall' : 'AudioCall'}] Error:`, reason);
          Alert.alert(t('screens.call.error'), `${t('screens.call.connectionError')}${reason}`);
        },
      }),
  );
  useEffect(() => {
    call.start();
    return () => call.hangUp();
  }, [call]);

  const state = useSyncExternalStore(call.subscribe, call.getState);
  const isOver = state.phase === 'ended' || state.phase === 'failed';
  const end = useRef(leave);
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(() => end.current(), SHOWS_END_FOR);
    return () => clearTimeout(timer);
  }, [isOver]);

  const hangUp = () => {
    call.hangUp();
    leave();
  };
  return { state, hangUp, picker };
}
