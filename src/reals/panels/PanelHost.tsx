import { useMemo } from 'react';
import { useFeed } from '../feed/feed';
import { useStore } from '../store';
import { lazyPanel } from './lazyPanel';
import type { Panels } from './panels';

/** Each panel in its own file; they lie over each other in the order in which they were opened. */
const PANELS = {
  filters: lazyPanel(() => import('./filters/FiltersSheet'), 'FiltersSheet'),
  terms: lazyPanel(() => import('./TermsModal'), 'TermsModal'),
  comments: lazyPanel(() => import('./comments/CommentsSheet'), 'CommentsSheet'),
  share: lazyPanel(() => import('./ShareSheet'), 'ShareSheet'),
  donation: lazyPanel(() => import('./donation/DonationDialog'), 'DonationDialog'),
  pending: lazyPanel(() => import('./PendingPreviewModal'), 'PendingPreview'),
  more: lazyPanel(() => import('./MoreMenu'), 'MoreMenu'),
  zoom: lazyPanel(() => import('./viewers/ImageViewer'), 'ImageViewer'),
  reader: lazyPanel(() => import('./viewers/TextReader'), 'TextReader'),
  focus: lazyPanel(() => import('./viewers/FocusMode'), 'FocusMode'),
  youTube: lazyPanel(() => import('./viewers/YouTubePlayer'), 'YouTubePlayer'),
  blocked: lazyPanel(() => import('./BlockedNotice'), 'BlockedNotice'),
} satisfies Record<keyof Panels, ReturnType<typeof lazyPanel>>;

export function PanelHost() {
  return (Object.keys(PANELS) as (keyof Panels)[]).map((name) => <Opened key={name} name={name} />);
}

function Opened({ name }: { name: keyof Panels }) {
  const { panels } = useFeed();
  const isOpen = useStore(panels, (state) => !!state[name]);
  const close = useMemo(() => () => panels.close(name), [panels, name]);
  const Panel = PANELS[name];
  return <Panel visible={isOpen} onClose={close} />;
}
