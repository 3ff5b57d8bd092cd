import { type CallSocket, VideoCallService } from './VideoCallService';

/** A socket whose other end is the test. */
class TestSocket implements CallSocket {
  onopen: CallSocket['onopen'] = null;
  onmessage: CallSocket['onmessage'] = null;
  onerror: CallSocket['onerror'] = null;
  onclose: CallSocket['onclose'] = null;
  readonly sent: Record<string, unknown>[] = [];
  isClosed = false;

  send = (text: unknown) => void this.sent.push(JSON.parse(String(text)));
  close = () => {
    this.isClosed = true;
  };
  open = () => this.onopen?.call(this as never, {} as Event);
  drop = () => this.onclose?.call(this as never, {} as CloseEvent);
  receive = (frame: object) =>
    this.onmessage?.call(this as never, { data: JSON.stringify(frame) } as MessageEvent);
}

let sockets: TestSocket[];
let hasToken: boolean;
let service: VideoCallService;
/** Events as "name room". */
let heard: string[];

const latest = () => sockets.at(-1) as TestSocket;
const ring = (call_room: string, target_platform = '') =>
  latest().receive({ action: 'incoming_call', call_room, from_id: 2, target_platform });

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  sockets = [];
  hasToken = true;
  heard = [];
  service = new VideoCallService({
    getSocketToken: async () => {
      if (!hasToken) throw new Error('No answer');
      return { wsUrl: 'ws://calls', token: 'a+b', userId: 7, peerId: 'peer' };
    },
    answerCall: async () => {},
    openSocket: (address) => {
      expect(address).toBe('ws://calls?token=a%2Bb');
      sockets.push(new TestSocket());
      return latest();
    },
  });
  service.on('incomingCall', ({ call_room }) => heard.push(`rings ${call_room}`));
  for (const event of ['callAccepted', 'callDeclined', 'callCanceled', 'callEnded'] as const)
    service.on(event, (room) => heard.push(`${event} ${room}`));
  await service.connect();
  latest().open();
});
afterEach(() => {
  service.disconnect();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('it joins as a phone, answers pings, and comes back when the line was lost or fell silent', async () => {
  expect(latest().sent).toEqual([
    { action: 'join', room: 'user_lobby_7', peer_id: 'peer', platform: 'android' },
  ]);
  latest().receive({ type: 'ping', id: 7 });
  expect(latest().sent.at(-1)).toEqual({ action: 'pong', id: 7 });

  latest().drop();
  await jest.advanceTimersByTimeAsync(5000);
  expect(sockets).toHaveLength(2);
  latest().open();
  await jest.advanceTimersByTimeAsync(55_000);
  expect(sockets.map(({ isClosed }) => isClosed)).toEqual([true, true, false]);
});

test('without a token it waits for the network, and after sign-out for nothing', async () => {
  hasToken = false;
  latest().drop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sockets).toHaveLength(1);
  hasToken = true;
  service.connectAgain();
  await jest.advanceTimersByTimeAsync(0);
  expect(sockets).toHaveLength(2);

  service.disconnect();
  const late = service.connect();
  service.disconnect();
  expect(await late).toBe(false);
  service.connectAgain();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sockets).toHaveLength(2);
});

test('calls for other kinds of device stay silent; another device that answers ends the ringing', async () => {
  ring('a', 'web');
  ring('b', 'all');
  latest().receive({ action: 'call_handled', call_room: 'b' });
  ring('c', 'android');
  await service.answerCall('c', true);
  latest().receive({ action: 'call_handled', call_room: 'c' });
  expect(heard).toEqual(['rings b', 'callCanceled b', 'rings c']);
});

test('a call that rings meanwhile keeps nothing from the one that has a screen', () => {
  const free = service.holdRoom('mine');
  ring('other');
  latest().receive({ action: 'call_ended', call_room: 'mine' });
  latest().receive({ action: 'call_ended', call_room: 'third' });
  expect(heard).toEqual(['rings other', 'callEnded mine']);
  free();

  // Once the ringing screen has closed, nothing is left of its call.
  service.holdRoom('other')();
  expect(service.getCallState()).toEqual({ status: 'idle', room: null });
});
