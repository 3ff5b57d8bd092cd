/**
 * The rules of the shortcut slots. A slot holds the key of an action, or the empty text. A key that
 * names no action any more still takes its slot.
 */
export type Slots = readonly string[];

export const MAX_SLOTS = 6;
const MIN_SLOTS = 3;

export function parseSlots(stored: string | null): Slots {
  let keys: unknown;
  try {
    keys = JSON.parse(stored ?? '');
  } catch {
    return [];
  }
  if (!Array.isArray(keys)) return [];
  const length = Math.min(Math.max(keys.length, MIN_SLOTS), MAX_SLOTS);
  return Array.from({ length }, (_, slot) => (typeof keys[slot] === 'string' ? keys[slot] : ''));
}

export const freeSlotCount = (slots: Slots) => MAX_SLOTS - slots.filter(Boolean).length;

/** The slot that the next shortcut goes to, and the slots with it; nothing when all are taken. */
export function openSlot(slots: Slots): { slots: Slots; slot: number } | null {
  if (freeSlotCount(slots) === 0) return null;
  const empty = slots.indexOf('');
  if (empty >= 0) return { slots, slot: empty };
  return { slots: [...slots, ''], slot: slots.length };
}

/** Puts an action into a slot and takes it out of any other; the empty key clears the slot. */
export const fillSlot = (slots: Slots, slot: number, key: string): Slots =>
  slots.map((held, index) => {
    if (index === slot) return key;
    return held === key ? '' : held;
  });

/** The actions that a slot can take: its own one and those that no other slot holds. */
export const choicesFor = <Action extends { key: string }>(
  actions: readonly Action[],
  slots: Slots,
  slot: number,
): Action[] => actions.filter(({ key }) => key === slots[slot] || !slots.includes(key));

/** Keys of the actions that suit what the person is looking at, less those in a slot. */
export function suggestedKeys(tab: string | undefined, screen: string | undefined, slots: Slots) {
  const keys: string[] = [];
  if (tab === 'Talk' && (screen === 'TalkHub' || screen === 'ContactList'))
    keys.push('add-contact');
  if (tab === 'Reals') keys.push('create-real', 'create-multi-real');
  if (tab === 'Profile' && screen === 'ProfileMain') keys.push('scan-qr', 'create-qr');
  return keys.filter((key) => !slots.includes(key));
}
