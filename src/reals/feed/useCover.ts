import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { onAppState } from '../../platform/appState';
import { isAnyOpen } from '../panels/panels';
import { useStore } from '../store';
import type { Feed } from './feed';

/** Tells the videos when nobody can see them: behind a panel, another screen, or another app. */
export function useCover({ view, panels }: Feed) {
  const isFocused = useIsFocused();
  const isBehindPanel = useStore(panels, isAnyOpen);
  const [isAway, setAway] = useState(false);
  useEffect(() => onAppState((state) => setAway(state === 'background')), []);
  const isCovered = !isFocused || isBehindPanel || isAway;
  useEffect(() => view.set({ isCovered }), [view, isCovered]);
}
