import { createServer, type Socket } from 'node:net';

/** What a publisher sends. Times in milliseconds; `data` as in an FLV tag's body. */
export type Publication = {
  video(data: Buffer, time: number): void;
  audio(data: Buffer, time: number): void;
  metadata(values: Record<string, unknown>): void;
  end(): void;
};

type Message = {
  type: number;
  stream: number;
  time: number;
  length: number;
  body: Buffer[];
  have: number;
  delta: number;
  extended: boolean;
};

/** Receives RTMP from phones and encoders. `accept` gets the last part of the address, the key, and may refuse. */
export function serveRtmp(accept: (key: string, app: string) => Publication | undefined) {
  return createServer((socket) => {
    socket.setNoDelay(true);
    // A phone that lost its network says nothing more.
    socket.setTimeout(15_000, () => socket.destroy());
    const session = receive(socket, accept);
    session.next();
    let rest = Buffer.alloc(0);
    let wanted = 1;
    socket.on('data', (data) => {
      rest = rest.length ? Buffer.concat([rest, data]) : data;
      try {
        while (rest.length >= wanted) {
          const piece = rest.subarray(0, wanted);
          rest = rest.subarray(wanted);
          wanted = session.next(piece).value ?? 0;
          if (!wanted) return socket.destroy();
        }
      } catch (error) {
        console.error('RTMP:', error);
        socket.destroy();
      }
    });
    socket.on('error', () => {});
    socket.on('close', () => session.return(undefined));
  });
}

/** Reads the connection in order: each `yield n` waits for the next n bytes. */
function* receive(
  socket: Socket,
  accept: (key: string, app: string) => Publication | undefined,
): Generator<number, undefined, Buffer> {
  let publication: Publication | undefined;
  try {
    yield 1;
    const hello = yield 1536;
    socket.write(Buffer.concat([Buffer.from([3]), Buffer.alloc(1536), hello]));
    yield 1536;

    let chunkSize = 128;
    let app = '';
    let received = 0;
    let acknowledged = 0;
    const channels = new Map<number, Message>();
    for (;;) {
      const first = (yield 1).readUInt8();
      let channel = first & 63;
      if (channel === 0) channel = 64 + (yield 1).readUInt8();
      else if (channel === 1) channel = 64 + (yield 2).readUInt16LE();
      const form = first >> 6;
      const message: Message = channels.get(channel) ?? {
        type: 0,
        stream: 0,
        time: 0,
        length: 0,
        body: [],
        have: 0,
        delta: 0,
        extended: false,
      };
      channels.set(channel, message);
      const header = form < 3 ? yield [11, 7, 3][form] ?? 0 : undefined;
      let time = header?.readUIntBE(0, 3) ?? 0;
      if (header) message.extended = time === 0xffffff;
      if (message.extended) {
        const long = (yield 4).readUInt32BE();
        if (header) time = long;
      }
      if (header && form < 2) {
        message.length = header.readUIntBE(3, 3);
        message.type = header.readUInt8(6);
      }
      if (header && form === 0) message.stream = header.readUInt32LE(7);
      if (!message.have) {
        if (header) message.delta = time;
        message.time = form === 0 ? time : message.time + message.delta;
        if (form === 0) message.delta = 0;
      }
      const size = Math.min(chunkSize, message.length - message.have);
      if (size) message.body.push(Buffer.from(yield size));
      message.have += size;
      received += size + 12;
      if (received - acknowledged > 1_000_000) {
        acknowledged = received;
        send(socket, 2, 3, 0, uint32(received >>> 0));
      }
      if (message.have < message.length) continue;
      const body = Buffer.concat(message.body);
      message.body = [];
      message.have = 0;

      if (message.type === 1) chunkSize = body.readUInt32BE() & 0x7fffffff;
      else if (message.type === 8) publication?.audio(body, message.time);
      else if (message.type === 9) publication?.video(body, message.time);
      else if (message.type === 18) {
        const values = readAmf(body).findLast((value) => value && typeof value === 'object');
        if (values) publication?.metadata(values as Record<string, unknown>);
      } else if (message.type === 20 || message.type === 17) {
        const [command, transaction, details, name] = readAmf(
          message.type === 17 ? body.subarray(1) : body,
        );
        if (command === 'connect') {
          app = String((details as Record<string, unknown>).app ?? '');
          send(socket, 2, 5, 0, uint32(2_500_000));
          send(socket, 2, 6, 0, Buffer.concat([uint32(2_500_000), Buffer.from([2])]));
          reply(
            socket,
            0,
            '_result',
            transaction,
            { fmsVer: 'FMS/3,0,1,123', capabilities: 31 },
            {
              level: 'status',
              code: 'NetConnection.Connect.Success',
              description: 'Connected',
              objectEncoding: 0,
            },
          );
        } else if (command === 'createStream') reply(socket, 0, '_result', transaction, null, 1);
        else if (command === 'publish') {
          publication = accept(String(name).replace(/\?.*$/, ''), app);
          const code = publication ? 'NetStream.Publish.Start' : 'NetStream.Publish.BadName';
          reply(socket, 1, 'onStatus', 0, null, {
            level: publication ? 'status' : 'error',
            code,
            description: code,
          });
          if (!publication) return void socket.end();
        } else if (command === 'FCUnpublish') {
          publication?.end();
          publication = undefined;
        } else if (command === 'deleteStream') return void socket.end();
        else if (transaction) reply(socket, 0, '_result', transaction, null, undefined);
      }
    }
  } finally {
    publication?.end();
  }
}

const uint32 = (value: number) => {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
};

function send(socket: Socket, channel: number, type: number, stream: number, body: Buffer) {
  const header = Buffer.alloc(12);
  header[0] = channel;
  header.writeUIntBE(body.length, 4, 3);
  header[7] = type;
  header.writeUInt32LE(stream, 8);
  const parts: Buffer[] = [header];
  for (let at = 0; at < body.length; at += 128) {
    if (at) parts.push(Buffer.from([0xc0 | channel]));
    parts.push(body.subarray(at, at + 128));
  }
  socket.write(Buffer.concat(parts));
}

const reply = (socket: Socket, stream: number, ...values: unknown[]) =>
  send(socket, 3, 20, stream, Buffer.concat(values.map(writeAmf)));

export function readAmf(bytes: Buffer) {
  let at = 0;
  const text = (size: 2 | 4) => {
    const length = bytes.readUIntBE(at, size);
    at += size + length;
    return bytes.toString('utf8', at - length, at);
  };
  const fields = () => {
    const found: Record<string, unknown> = {};
    for (;;) {
      const name = text(2);
      if (bytes[at] === 9) break;
      found[name] = value();
    }
    at += 1;
    return found;
  };
  /** Moves on and tells where it was. */
  const skip = (size: number) => {
    at += size;
    return at - size;
  };
  const value = (): unknown => {
    const type = bytes[at++];
    if (type === 0) return bytes.readDoubleBE(skip(8));
    if (type === 1) return bytes[at++] !== 0;
    if (type === 2) return text(2);
    if (type === 3) return fields();
    if (type === 5 || type === 6) return null;
    if (type === 8) {
      skip(4);
      return fields();
    }
    if (type === 10) return Array.from({ length: bytes.readUInt32BE(skip(4)) }, value);
    if (type === 11) return bytes.readDoubleBE(skip(10));
    if (type === 12) return text(4);
    throw new Error(`AMF type ${type}`);
  };
  const values: unknown[] = [];
  while (at < bytes.length) values.push(value());
  return values;
}

export function writeAmf(value: unknown): Buffer {
  if (value === null || value === undefined) return Buffer.from([5]);
  if (typeof value === 'boolean') return Buffer.from([1, Number(value)]);
  if (typeof value === 'number') {
    const bytes = Buffer.alloc(9);
    bytes.writeDoubleBE(value, 1);
    return bytes;
  }
  const text = (words: string) => {
    const bytes = Buffer.from(words);
    return Buffer.concat([Buffer.from([bytes.length >> 8, bytes.length & 255]), bytes]);
  };
  if (typeof value === 'string') return Buffer.concat([Buffer.from([2]), text(value)]);
  return Buffer.concat([
    Buffer.from([3]),
    ...Object.entries(value).flatMap(([name, field]) => [text(name), writeAmf(field)]),
    Buffer.from([0, 0, 9]),
  ]);
}
