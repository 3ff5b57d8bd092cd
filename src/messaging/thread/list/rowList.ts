import type { Ref } from 'react';
import type { OlderPage } from '../history/useHistory';
import type { Row } from './rows';

export type RowListHandle = { scrollToNewest: (isAnimated: boolean) => void };

/** A list of messages that opens at its newest one and loads older ones on the way up. */
export type RowListProps = {
  ref: Ref<RowListHandle>;
  /** The oldest first. */
  rows: readonly Row[];
  older: OlderPage;
  onLoadOlder: () => void;
  /** How far the view is from the newest end. */
  onMove: (distance: number) => void;
};

/** A longer way back is shortened: drawing every message on it would take seconds. */
export const LONGEST_RIDE = 1500;
