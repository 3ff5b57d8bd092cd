const STOPS = 'a[href], button, [tabindex="0"]';

/**
 * The keyboard in a list of messages: arrows lead from message to message, Tab through what one
 * message holds and then out of the list. Else it would take dozens of presses to reach the field.
 */
export function moveByKey(event: KeyboardEvent, list: HTMLElement | null, end: HTMLElement | null) {
  const { key, target, shiftKey } = event;
  if (!list || !end || !(target instanceof HTMLElement)) return;
  const row = target.closest<HTMLElement>('li');
  const stops = [...(row?.querySelectorAll<HTMLElement>(STOPS) ?? [])];

  if (key === 'Tab') {
    // The browser goes on from where the focus is put here.
    if (shiftKey && row && target === stops[0]) {
      event.preventDefault();
      list.focus({ preventScroll: true });
    } else if (!shiftKey && target === (stops.at(-1) ?? list)) end.focus({ preventScroll: true });
    return;
  }
  if ((key !== 'ArrowUp' && key !== 'ArrowDown') || target.role === 'slider') return;
  const rows = [...list.querySelectorAll<HTMLElement>('li')];
  const step = key === 'ArrowUp' ? -1 : 1;
  const next = row ? rows[rows.indexOf(row) + step] : step < 0 ? rows.at(-1) : undefined;
  const stop = next?.querySelector<HTMLElement>(STOPS);
  if (!stop) return;
  event.preventDefault();
  stop.focus({ preventScroll: true });
  next?.scrollIntoView({ block: 'nearest' });
}
