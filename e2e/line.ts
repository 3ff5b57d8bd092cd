import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

/** Everything gets through; answers get lost; nothing gets through, and nobody is told; no line. */
type State = 'open' | 'deaf' | 'silent' | 'cut';

type Connection = { end: () => void; hasLost: boolean };

/** The way from a phone to the back end, for requests and sockets alike. */
export type Line = Awaited<ReturnType<typeof openLine>>;

export async function openLine(backend: string) {
  const { hostname, port } = new URL(backend);
  let state: State = 'open';
  const connections = new Set<Connection>();
  const breakThose = (isBroken: (connection: Connection) => boolean) => {
    for (const connection of connections) if (isBroken(connection)) connection.end();
  };

  const server = createServer((phone) => {
    if (state === 'cut') return phone.destroy();
    const host = connect(Number(port), hostname);
    const connection: Connection = {
      hasLost: false,
      end: () => {
        connections.delete(connection);
        phone.destroy();
        host.destroy();
      },
    };
    connections.add(connection);
    const carry = (from: Socket, to: Socket, isPassing: () => boolean) => {
      const pass = (work: () => void) => {
        if (isPassing()) work();
        else connection.hasLost = true;
      };
      from.on('data', (data) => pass(() => to.write(data)));
      from.on('close', () => pass(connection.end));
      from.on('error', () => {});
    };
    carry(phone, host, () => state === 'open' || state === 'deaf');
    carry(host, phone, () => state === 'open');
  });
  await new Promise<void>((resolve) => void server.listen(0, '127.0.0.1', resolve));

  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    /** What the phone sends arrives, but no answer does. */
    loseAnswers: () => {
      state = 'deaf';
    },
    /** Nothing gets through any more, and neither side is told. */
    fallSilent: () => {
      state = 'silent';
    },
    /** Connections break at once, and new ones fail. */
    cut: () => {
      state = 'cut';
      breakThose(() => true);
    },
    /** New connections get through; those that lost something on the way break now. */
    mend: () => {
      state = 'open';
      breakThose(({ hasLost }) => hasLost);
    },
    close: () => {
      server.close();
      breakThose(() => true);
    },
  };
}
