import type { Real } from '../records';
import { createStore, type Store } from '../store';

/** What lies above the feed. Several may be open: the player over the reading view, a notice over all. */
export type Panels = {
  filters: boolean;
  terms: boolean;
  /** The post whose comments show. */
  comments: number | null;
  zoom: { address: string } | null;
  reader: { title: string; text: string } | null;
  share: Pick<Real, 'id_real' | 'titre_real'> | null;
  donation: { id: number; name: string } | null;
  pending: Real | null;
  focus: Real | null;
  more: Real | null;
  youTube: { id: string } | null;
  /** Why a press did nothing: the author has blocked the reader. */
  blocked: { message: string } | null;
};

const ALL_CLOSED: Panels = {
  filters: false,
  terms: false,
  comments: null,
  zoom: null,
  reader: null,
  share: null,
  donation: null,
  pending: null,
  focus: null,
  more: null,
  youTube: null,
  blocked: null,
};

export type PanelStore = Store<Panels> & { close: (panel: keyof Panels) => void };

export function createPanels(): PanelStore {
  const store = createStore(ALL_CLOSED);
  return { ...store, close: (panel) => store.set({ [panel]: ALL_CLOSED[panel] }) };
}

export const isAnyOpen = (panels: Panels) => Object.values(panels).some(Boolean);
