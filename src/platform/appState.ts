import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Calls back when the app comes to the front or goes to the background; answers how to stop. */
export function onAppState(callback: (state: 'front' | 'background') => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') callback('front');
    if (state === 'background') callback('background');
  });
  return () => subscription.remove();
}

const isInFront = () => AppState.currentState !== 'background';

/** Whether the person has the app before them; in the browser, whether its page shows. */
export const useIsInFront = () => useSyncExternalStore(onAppState, isInFront, isInFront);
