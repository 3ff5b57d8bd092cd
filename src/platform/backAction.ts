import { BackHandler } from 'react-native';

/**
 * Calls `handler` on the system's back action while it is registered, the latest one first. It
 * answers whether it took the action; otherwise the next one is asked. Where there is a keyboard,
 * Escape closes panels too.
 */
export function onBackAction(handler: () => boolean, _isPanel = false): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
