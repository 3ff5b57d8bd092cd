import {
  memo,
  startTransition,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { useI18n } from '../../../i18n';
import { wantsLessMotion } from '../../../platform/lessMotion';
import { MessageRow } from './MessageRow';
import { OlderMessages } from './OlderMessages';
import { moveByKey } from './rowKeys.web';
import { LONGEST_RIDE, type RowListProps } from './rowList';
import type { Row } from './rows';
import { windowBetween } from './rowWindow';
import { useKeptPlace } from './useKeptPlace.web';

/** Rows are drawn anew each time the view has moved by this much. */
const STEP = 300;
/** How far beyond the view rows are drawn. */
const AHEAD = 1000;
/** Older messages are asked for while this many screens of held ones are left. */
const SCREENS_LEFT = 2;

/**
 * In the browser the rows stand in the page in their order, so that people who listen, search or
 * press Tab meet them as those who look do. The frame is filled from its lower edge: it opens at the
 * newest message, and older ones come in above without moving anything. Only the rows near the view
 * are in the page; the others are kept by their heights.
 */
export function RowList({ ref, rows, older, onLoadOlder, onMove }: RowListProps) {
  const { t } = useI18n();
  const frame = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const end = useRef<HTMLDivElement>(null);
  const { keepPlace, ride } = useKeptPlace(frame, list);
  const [heights] = useState(() => new Map<string, number>());
  const [distance, setDistance] = useState(0);
  const shown = windowBetween(
    rows.map(({ key }) => key),
    heights,
    distance - AHEAD,
    distance + window.innerHeight + AHEAD,
  );

  const [measure] = useState(() => {
    const keys = new WeakMap<Element, string>();
    const observer = new ResizeObserver((entries) => {
      for (const { target, borderBoxSize } of entries)
        heights.set(keys.get(target) ?? '', borderBoxSize[0]?.blockSize ?? 0);
      keepPlace();
    });
    return { keys, observer };
  });

  const look = () => {
    const { current } = frame;
    if (!current) return;
    const fromEnd = -current.scrollTop;
    onMove(fromEnd);
    const next = Math.round(fromEnd / STEP) * STEP;
    if (next !== distance) startTransition(() => setDistance(next));
    const left = current.scrollHeight - fromEnd - current.clientHeight;
    if (left < SCREENS_LEFT * current.clientHeight) onLoadOlder();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a short page may leave room for the next one
  useEffect(look, [rows.length]);

  useImperativeHandle(ref, () => ({
    scrollToNewest: (isAnimated) => {
      const { current } = frame;
      if (!current) return;
      // What lies at the end is drawn before the view gets there.
      setDistance(0);
      if (isAnimated && -current.scrollTop > LONGEST_RIDE) current.scrollTop = -LONGEST_RIDE;
      ride(isAnimated && !wantsLessMotion() ? 'smooth' : 'instant');
    },
  }));

  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for fields
    <div
      ref={frame}
      role="group"
      aria-label={t('screens.talk.settingsPanel.tabs.messages')}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: whoever has no mouse scrolls by keys
      tabIndex={0}
      onScroll={look}
      onKeyDown={({ nativeEvent }) => moveByKey(nativeEvent, frame.current, end.current)}
      style={FRAME}
    >
      <div style={CONTENT}>
        <OlderMessages page={older} onLoad={onLoadOlder} />
        <div style={{ height: shown.above }} />
        <ul ref={list} style={LIST}>
          {rows.slice(shown.first, shown.end).map((row) => (
            <Measured key={row.key} row={row} {...measure} />
          ))}
        </ul>
        <div style={{ height: shown.below }} />
        <div ref={end} tabIndex={-1} />
      </div>
    </div>
  );
}

type MeasuredProps = { row: Row; keys: WeakMap<Element, string>; observer: ResizeObserver };

const Measured = memo(function Measured({ row, keys, observer }: MeasuredProps) {
  const { key } = row;
  const watch = useCallback(
    (element: HTMLElement | null) => {
      if (!element) return;
      keys.set(element, key);
      observer.observe(element);
      return () => observer.unobserve(element);
    },
    [key, keys, observer],
  );
  return (
    <li ref={watch} style={ROW}>
      <MessageRow row={row} />
    </li>
  );
});

const FRAME = {
  position: 'relative',
  flex: 1,
  minHeight: 0,
  display: 'flex',
  flexDirection: 'column-reverse',
  overflowX: 'hidden',
  overflowY: 'auto',
  overflowAnchor: 'none',
  scrollbarWidth: 'none',
} as const;

const CONTENT = { flexShrink: 0, padding: '96px 12px 16px' } as const;
/** What happens inside one row changes no other. */
const ROW = { contain: 'layout style' } as const;
const LIST = { margin: 0, padding: 0, listStyle: 'none' } as const;
