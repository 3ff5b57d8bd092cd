import type { ChatSocket, SocketToken } from './ChatConnection';
import { ChatWebSocketService } from './ChatWebSocketService';

/** A socket whose other end is the test. */
class TestSocket implements ChatSocket {
  readyState = 0;
  onopen: ChatSocket['onopen'] = null;
  onmessage: ChatSocket['onmessage'] = null;
  onerror: ChatSocket['onerror'] = null;
  onclose: ChatSocket['onclose'] = null;
  readonly sent: Record<string, unknown>[] = [];
  closedWith?: [code?: number, reason?: string];

  constructor(readonly address: string) {}

  send(text: unknown) {
    this.sent.push(JSON.parse(String(text)));
  }
  close(code?: number, reason?: string) {
    this.readyState = 2;
    this.closedWith = [code, reason];
  }

  open() {
    this.readyState = 1;
    this.onopen?.call(this as never, {} as Event);
  }
  receive(frame: unknown) {
    const data = typeof frame === 'string' ? frame : JSON.stringify(frame);
    this.onmessage?.call(this as never, { data } as MessageEvent);
  }
  drop(code = 1006, reason = '') {
    this.readyState = 3;
    this.onclose?.call(this as never, { code, reason } as CloseEvent);
  }
}

let sockets: TestSocket[];
let session: string | null;
/** What the back end answers to the next token requests. */
let tokenFor: (session: string) => SocketToken | undefined | Promise<SocketToken | undefined>;
let tokenRequests: number;
let chat: ChatWebSocketService;

const SECOND = 1000;
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const latest = () => sockets[sockets.length - 1] as TestSocket;
const tokenOf = (uid: number | string): SocketToken => ({
  wsUrl: 'wss://chat.test/?v=1',
  token: `a+b/${uid}`,
  uid,
});

/** Connects and lets the back end welcome the person. */
async function connected() {
  const answer = chat.connect();
  await pass(0);
  latest().open();
  latest().receive({ action: 'welcome' });
  expect(await answer).toBe(true);
  return latest();
}

beforeEach(() => {
  jest.useFakeTimers();
  for (const level of ['log', 'warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {});
  sockets = [];
  session = 'lea';
  tokenRequests = 0;
  tokenFor = () => tokenOf(7);
  chat = new ChatWebSocketService({
    readSessionToken: async () => session,
    fetchWebSocketToken: async (token) => {
      tokenRequests++;
      return tokenFor(token);
    },
    openSocket: (address) => {
      sockets.push(new TestSocket(address));
      return latest();
    },
  });
});
afterEach(() => {
  chat.disconnect();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a welcomed line joins the own room, answers pings and keeps itself alive', async () => {
  expect(chat.getCurrentUserId()).toBeNull();
  expect(chat.sendDirectMessage(9, 'too early', 1)).toBe(false);

  const first = chat.connect();
  expect(await chat.connect()).toBe(false);
  await pass(0);
  const socket = latest();
  expect(socket.address).toBe('wss://chat.test/?v=1&token=a%2Bb%2F7');
  socket.open();
  expect(chat.isConnected()).toBe(false);
  socket.receive({ action: 'welcome' });
  expect(await first).toBe(true);
  expect(chat.isConnected()).toBe(true);

  socket.receive({ action: 'ping', id: 3 });
  socket.receive({ action: 'ping' });
  await pass(30 * SECOND);
  expect(socket.sent).toEqual([
    { action: 'join', type: 'user', id: 7 },
    { action: 'pong', id: 3 },
    { action: 'pong' },
    { action: 'ping' },
  ]);
});

test('lost lines come back after growing waits, ten times, and start over when somebody returns', async () => {
  await connected();
  latest().drop();
  const waits = [1, 2, 4, 8, 16, 30, 30, 30, 30, 30];
  for (const [index, seconds] of waits.entries()) {
    await pass(seconds * SECOND - 1);
    expect(sockets).toHaveLength(index + 1);
    await pass(1);
    expect(sockets).toHaveLength(index + 2);
    latest().drop();
  }
  await pass(600 * SECOND);
  expect(sockets).toHaveLength(11);

  chat.startNewSeries();
  await pass(0);
  expect(sockets).toHaveLength(12);
  latest().drop();
  await pass(SECOND);
  expect(sockets).toHaveLength(13);
});

test('a failed token request is tried again like a lost line', async () => {
  await connected();
  tokenFor = () => undefined;
  latest().drop();
  await pass((1 + 2 + 4) * SECOND);
  expect(tokenRequests).toBe(4);

  // The network comes back before the next wait is over.
  tokenFor = () => tokenOf(7);
  chat.startNewSeries();
  await pass(0);
  latest().open();
  latest().receive({ action: 'authenticated' });
  expect(chat.isConnected()).toBe(true);
  expect(tokenRequests).toBe(5);
});

test('a line that died without a word is noticed by its next ping, and replaced', async () => {
  const socket = await connected();
  await pass(30 * SECOND);
  expect(socket.sent.at(-1)).toEqual({ action: 'ping' });
  socket.receive({ action: 'pong' });
  await pass(20 * SECOND);
  expect(sockets).toHaveLength(1);

  // Whoever comes back to the app, or into a network, asks at once.
  chat.startNewSeries();
  expect(socket.sent).toHaveLength(3);
  await pass(5 * SECOND);
  expect(socket.closedWith).toBeDefined();
  await pass(SECOND);
  expect(sockets).toHaveLength(2);

  // A socket that never lets anybody in is no better.
  await pass((20 + 2) * SECOND);
  expect(sockets).toHaveLength(3);
});

test('only a line that somebody wants comes back', async () => {
  session = null;
  expect(await chat.connect()).toBe(false);
  chat.startNewSeries();
  await pass(60 * SECOND);
  expect(tokenRequests).toBe(0);

  session = 'lea';
  await connected();
  latest().drop(1000);
  chat.startNewSeries();
  await pass(60 * SECOND);
  expect(sockets).toHaveLength(1);
});

test('a server that asks for less gets a minute of silence', async () => {
  await connected();
  latest().drop(1013, 'TOO MANY REQUESTS');
  await pass(30 * SECOND);
  chat.startNewSeries();
  await pass(30 * SECOND - 1);
  expect(sockets).toHaveLength(1);
  await pass(1);
  expect(sockets).toHaveLength(2);
});

test('a refused token is replaced three times, then the line is given up', async () => {
  const socket = await connected();
  const failed = jest.fn();
  chat.on('auth_failed', failed);
  const requests = [
    { action: 'need_auth' },
    { action: 'error', error: 'not_authenticated' },
    { action: 'new_message', reason: 'bad_token' },
  ];
  for (const request of requests) {
    socket.receive(request);
    await pass(0);
  }
  expect(socket.sent.slice(1)).toEqual(Array(3).fill({ action: 'auth', token: 'a+b/7' }));
  expect(failed).not.toHaveBeenCalled();
  socket.receive({ action: 'need_auth' });
  expect(failed).toHaveBeenCalledWith({ message: 'Authentication failed' });
  expect(socket.closedWith).toEqual([1000, 'User disconnect']);
  await pass(60 * SECOND);
  expect(sockets).toHaveLength(1);
});

test('signing out during a token request opens nothing, and the next person starts clean', async () => {
  await connected();
  chat.joinGroupRoom(5);
  chat.disconnect();

  let answerLate = (_token: SocketToken) => {};
  tokenFor = () => new Promise((resolve) => (answerLate = resolve));
  const abandoned = chat.connect();
  await pass(0);
  chat.disconnect();

  session = 'marco';
  tokenFor = () => tokenOf('8');
  const socket = await connected();
  answerLate(tokenOf(7));
  expect(await abandoned).toBe(false);
  expect(sockets).toHaveLength(2);
  expect(chat.getCurrentUserId()).toBe('8');
  expect(socket.sent).toEqual([{ action: 'join', type: 'user', id: '8' }]);
});

test('rooms outlive a lost line, also those that were asked for while it was down', async () => {
  await connected();
  latest().drop();
  chat.joinGroupRoom('12');
  chat.joinGroupRoom(12);
  chat.joinGroupRoom(13);
  chat.leaveGroupRoom(13);
  await pass(SECOND);
  latest().open();
  latest().receive({ action: 'welcome' });
  expect(latest().sent).toEqual([
    { action: 'join', type: 'user', id: 7 },
    { action: 'join', type: 'group', id: 12 },
  ]);
});

test('a socket that hangs while it opens is replaced and can no longer disturb', async () => {
  const answer = chat.connect();
  await pass(10 * SECOND);
  expect(await answer).toBe(false);
  const hanging = latest();
  const socket = await connected();
  expect(hanging.closedWith).toBeDefined();
  hanging.open();
  hanging.receive({ action: 'need_auth' });
  hanging.drop();
  await pass(SECOND);
  expect(chat.isConnected()).toBe(true);
  expect(sockets).toEqual([hanging, socket]);
});

test('each frame becomes the one event that it means; a broken one disturbs nobody', async () => {
  const socket = await connected();
  const heard: string[] = [];
  const events = [
    'new_message',
    'call_room_ended',
    'troll_inbox_new',
    'server_error',
    'message_read',
    'user_online',
  ] as const;
  for (const event of events)
    chat.on(event, () => {
      heard.push(event);
      throw new Error('A screen fails');
    });
  const frames = [
    [{ action: 'new_message', message: 'Hi', sender_id: '9', call_ended: 'true' }, 'new_message'],
    [{ action: 'new_message_user', type: 'call_missed', room_code: 'r' }, 'call_room_ended'],
    [{ action: 'new_message', call_ended: true }, 'call_room_ended'],
    [{ action: 'error', type: 'troll' }, 'troll_inbox_new'],
    [{ action: 'error', message: 'No' }, 'server_error'],
    [{ action: 'message_read', reader_id: 9 }, 'message_read'],
    [{ action: 'user_status', status: 'online' }, 'user_online'],
    ['{ not JSON', undefined],
    ['null', undefined],
    [{ action: 'new_message', message: { text: 'Hi' } }, undefined],
    [{ action: 'toString' }, undefined],
  ] as const;
  for (const [frame, event] of frames) {
    heard.length = 0;
    socket.receive(frame);
    expect([frame, ...heard]).toEqual(event ? [frame, event] : [frame]);
  }
  expect(chat.isConnected()).toBe(true);
});

test('announced messages carry who sent them, and what came with them', async () => {
  const socket = await connected();
  chat.sendDirectMessage('9', '', 31, { file_url: '/media/serve_file/a', file_name: 'a.pdf' });
  chat.sendGroupMessage(5, 'Hello', 32);
  chat.reactDirectMessage(9, 31, 'love');
  chat.deleteDirectMessage(9, 31);
  const mine = { senderId: 7, sender_id: 7, sent_at: expect.stringMatching(/^.{23}Z$/) };
  expect(socket.sent.slice(1)).toEqual([
    {
      ...mine,
      action: 'new_message_user',
      receiverId: '9',
      message: '',
      message_id: 31,
      file_url: '/media/serve_file/a',
      file_name: 'a.pdf',
    },
    {
      ...mine,
      action: 'new_group_message',
      groupId: 5,
      group_id: 5,
      message: 'Hello',
      message_id: 32,
    },
    {
      ...mine,
      action: 'message_reaction',
      receiverId: 9,
      message_id: 31,
      reaction: 'love',
      counts: null,
      my_reaction: null,
    },
    { ...mine, action: 'message_deleted', receiverId: 9, message_id: 31 },
  ]);
});
