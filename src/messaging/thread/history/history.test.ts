import type { ThreadMessage } from '../source';
import { type HistoryEvent, historyReducer, NEW_HISTORY, PAGE } from './history';

const message = (id: number, fields: Partial<ThreadMessage> = {}): ThreadMessage => ({
  id,
  sender: 2,
  message: `text ${id}`,
  date: '2027-01-01T08:00:00.000Z',
  is_mine: false,
  is_delivered: true,
  is_read: false,
  sender_name: 'marco',
  sender_photo_url: '',
  reactions: {},
  my_reaction: null,
  ...fields,
});
const own = (id: number, fields: Partial<ThreadMessage> = {}) =>
  message(id, { is_mine: true, is_delivered: false, ...fields });

/** The messages from one id to another. */
const run = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => message(from + index));

const asked: HistoryEvent = { type: 'asked' };
const loaded = (page: ThreadMessage[], keepsOlder = true): HistoryEvent => ({
  type: 'loaded',
  page,
  keepsOlder,
});
const older = (page: ThreadMessage[], before: number): HistoryEvent => ({
  type: 'olderLoaded',
  page,
  before,
});
const added = (id: number): HistoryEvent => ({ type: 'added', message: message(id) });

const after = (...events: HistoryEvent[]) => events.reduce(historyReducer, NEW_HISTORY);
const ids = (...events: HistoryEvent[]) => after(...events).messages.map(({ id }) => id);
const idsOf = (page: ThreadMessage[]) => page.map(({ id }) => id);

describe('no message is lost, doubled or out of order', () => {
  test.each<[string, HistoryEvent[], number[]]>([
    ['a frame that comes twice', [loaded([message(1)]), added(2), added(2)], [1, 2]],
    ['a frame that overtook an earlier one', [loaded([message(1)]), added(3), added(2)], [1, 2, 3]],
    ['a frame during the first load', [asked, added(3), loaded(run(1, 2))], [1, 2, 3]],
    ['a frame that the page has too', [asked, added(3), loaded(run(1, 3))], [1, 2, 3]],
    [
      'a deletion that an older page knows nothing of',
      [loaded(run(1, 3)), asked, { type: 'deleted', id: 2 }, loaded(run(1, 3))],
      [1, 3],
    ],
    [
      'a message that the contact deleted while nobody looked',
      [loaded(run(1, 3)), asked, loaded(run(1, 2))],
      [1, 2],
    ],
    ['an emptied conversation', [loaded(run(1, 3)), asked, loaded([])], []],
    [
      'a short cut of the connection while older messages are read',
      [loaded(run(101, 200)), older(run(1, 100), 101), asked, loaded(run(105, 204))],
      idsOf(run(1, 204)),
    ],
    [
      'a cut so long that a page does not reach back to what was held',
      [loaded(run(1, 100)), asked, loaded(run(301, 400))],
      idsOf(run(301, 400)),
    ],
    [
      'coming back to the screen',
      [loaded(run(101, 200)), older(run(1, 100), 101), asked, loaded(run(101, 200), false)],
      idsOf(run(101, 200)),
    ],
    [
      'an older page for messages that have been let go',
      [loaded(run(101, 200)), older(run(1, 50), 51)],
      idsOf(run(101, 200)),
    ],
  ])('%s', (_case, events, expected) => {
    expect(ids(...events)).toEqual(expected);
  });
});

test('memory stays the same however many messages arrive, and the older ones can be had again', () => {
  const state = after(loaded(run(1, PAGE)), ...run(PAGE + 1, 5000).map(({ id }) => added(id)));
  expect(state.messages.length).toBeLessThanOrEqual(300);
  expect(state.messages.at(-1)?.id).toBe(5000);
  expect(state.hasOlder).toBe(true);
});

test('a failed load shows only where there is nothing else to show', () => {
  const failed: HistoryEvent = { type: 'notLoaded' };
  expect(after(asked, failed).history).toBe('failed');
  expect(after(asked, failed, asked).history).toBe('loading');
  expect(after(asked, loaded([message(1)]), asked, failed)).toMatchObject({
    history: 'held',
    messages: [{ id: 1 }],
  });
});

test('receipts rise for own messages alone and never fall', () => {
  const read: HistoryEvent = { type: 'receipt', isRead: true };
  const delivered: HistoryEvent = { type: 'receipt', isRead: false };
  const first = loaded([message(1), own(2)]);
  const receiptOf = (...events: HistoryEvent[]) => {
    const [theirs, mine] = after(first, ...events).messages;
    expect(theirs?.is_read).toBe(false);
    return mine?.is_read ? 'read' : mine?.is_delivered ? 'delivered' : 'sent';
  };
  expect(receiptOf()).toBe('sent');
  expect(receiptOf(delivered)).toBe('delivered');
  expect(receiptOf(read)).toBe('read');
  expect(receiptOf(read, delivered, first)).toBe('read');

  const page = [own(2, { is_delivered: true }), own(9, { is_read: true })];
  const polled = after(first, { type: 'receiptsLoaded', page });
  expect(polled.messages).toMatchObject([{ id: 1 }, { id: 2, is_delivered: true, is_read: false }]);
  // What changes nothing must draw nothing.
  expect(historyReducer(polled, { type: 'receiptsLoaded', page })).toBe(polled);
});

test("a contact's reaction changes the counts and leaves one's own choice", () => {
  const state = after(
    loaded([message(1)]),
    { type: 'reacted', id: 1, counts: { love: 1 }, mine: 'love' },
    { type: 'reacted', id: 1, counts: { love: 1, wow: 1 } },
  );
  expect(state.messages[0]).toMatchObject({
    reactions: { love: 1, wow: 1 },
    my_reaction: 'love',
  });
});
