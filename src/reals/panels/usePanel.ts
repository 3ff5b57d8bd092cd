import { useLastValue } from '../../ui/useLastValue';
import { useFeed } from '../feed/feed';
import { useStore } from '../store';
import type { Panels } from './panels';

export type PanelProps = { visible: boolean; onClose: () => void };

type Held = {
  [Name in keyof Panels]: Panels[Name] extends object | null ? Name : never;
}[keyof Panels];

/** What a panel was opened with; it stays while the panel slides away. */
export function usePanel<Name extends Held>(name: Name): Panels[Name] {
  const { panels } = useFeed();
  return useLastValue(useStore(panels, (state) => state[name]) as object | null) as Panels[Name];
}
