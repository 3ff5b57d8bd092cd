import type { LostPick } from '../platform/facilities';
import { newKey } from '../platform/newKey';
import { openRoute } from '../ui/navigation/navigate';
import { outboxOf } from './thread/writing/outboxes';

/**
 * Brings a photo or video back to the conversation that it was taken for, among what hasn't been
 * sent: whether it still should be, its person decides.
 */
export function returnLostPick({ place, file: { uri, name, type } }: LostPick) {
  const [kind, id] = place.split(':');
  const outbox = outboxOf(place);
  const key = newKey();
  const message = type.startsWith('video/')
    ? ({ kind: 'video', uri, name } as const)
    : ({ kind: 'image', uri } as const);
  outbox.change({ type: 'pressed', key, at: new Date().toISOString(), message });
  outbox.change({ type: 'unanswered', key });
  if (kind === 'group') openRoute('Talk', { screen: 'GroupChat', params: { groupId: Number(id) } });
  else openRoute('Talk', { screen: 'Conversation', params: { contactId: Number(id) } });
}
