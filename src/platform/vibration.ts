import { Vibration } from 'react-native';

/** Vibrates as a ringing phone does until it is told to stop. */
export function vibrateLikeCall(): () => void {
  Vibration.vibrate([0, 500, 200, 500], true);
  return () => Vibration.cancel();
}
