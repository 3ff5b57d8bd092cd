import type { Backend } from './startBackend.ts';

// biome-ignore lint/suspicious/noExplicitAny: tests compare whatever came.
type Frame = Record<string, any>;

export type ChatPhone = {
  say: (frame: Frame) => void;
  /** The next frame of this action, also one that came before; each is given once. */
  hears: (action: string) => Promise<Frame>;
  /** Every frame since the start but those already given, once the server has answered a ping. */
  rest: () => Promise<Frame[]>;
  close: () => void;
};

/** Opens a chat connection as the app does; with a token of one's own also one that is refused. */
export async function openChat(
  { get }: Backend,
  session: string,
  socketToken?: string,
): Promise<ChatPhone> {
  const { wsUrl, token } = (await get('chat/ApiWebSocketToken', session)).body;
  const socket = new WebSocket(`${wsUrl}&token=${socketToken ?? token}`);
  const frames: Frame[] = [];
  let heard = () => {};
  socket.addEventListener('message', ({ data }) => {
    frames.push(JSON.parse(String(data)));
    heard();
  });
  await new Promise((resolve, reject) => {
    socket.addEventListener('open', resolve);
    socket.addEventListener('error', reject);
  });

  const say = (frame: Frame) => socket.send(JSON.stringify(frame));
  const hears = async (action: string): Promise<Frame> => {
    const place = frames.findIndex((frame) => frame.action === action);
    const [found] = place < 0 ? [] : frames.splice(place, 1);
    if (found) return found;
    await new Promise<void>((resolve) => {
      heard = resolve;
    });
    return hears(action);
  };
  return {
    say,
    hears,
    rest: async () => {
      say({ action: 'ping' });
      await hears('pong');
      return frames.splice(0);
    },
    close: () => socket.close(),
  };
}
