import type { LogFile } from '../../platform/facilities';
import { LogBuffer } from './LogBuffer';

const NOW = new Date('2027-01-02T03:04:05.678Z');
const STAMP = '2027-01-02T03:04:05.678Z';
const SESSION = `${STAMP} [SESSION] ================= app start =================\n`;

/** A file in memory that remembers what was done to it. */
function memoryFile(size: number, operations: string[] = []): LogFile {
  return {
    path: 'log',
    size: async () => size,
    empty: async () => void operations.push('empty'),
    append: async (text) => void operations.push(text),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['of exactly the largest size stays', 524_288, [SESSION]],
  ['one byte larger is emptied first', 524_289, ['empty', SESSION]],
])('a file %s', async (_case, size, expected) => {
  const done: string[] = [];
  await new LogBuffer(memoryFile(size, done), () => NOW).start();
  await jest.advanceTimersByTimeAsync(400);
  expect(done).toEqual(expected);
});

test('what is logged while the file is being trimmed is written after it', async () => {
  const done: string[] = [];
  let endTrimming = () => {};
  const file = memoryFile(1e6, done);
  file.empty = () =>
    new Promise((resolve) => {
      endTrimming = () => {
        done.push('empty');
        resolve();
      };
    });
  const log = new LogBuffer(file, () => NOW);
  void log.start();
  log.add('FATAL', ['early']);
  void log.write();
  await jest.advanceTimersByTimeAsync(1000);
  expect(done).toEqual([]);
  endTrimming();
  await jest.advanceTimersByTimeAsync(400);
  expect(done).toEqual(['empty', `${STAMP} [FATAL] early\n${SESSION}`]);
});

describe('after the start', () => {
  let done: string[];
  let log: LogBuffer;
  beforeEach(async () => {
    done = [];
    log = new LogBuffer(memoryFile(0, done), () => NOW);
    await log.start();
    await jest.advanceTimersByTimeAsync(400);
    done.length = 0;
  });

  test('a burst is one file operation, 400 ms after its first entry or at the 40th', async () => {
    for (let count = 0; count < 10; count += 1) log.add('WARN', [count]);
    await jest.advanceTimersByTimeAsync(399);
    expect(done).toHaveLength(0);
    await jest.advanceTimersByTimeAsync(1);
    expect(done).toHaveLength(1);
    for (let count = 0; count < 40; count += 1) log.add('WARN', [count]);
    await jest.advanceTimersByTimeAsync(0);
    expect(done[1]?.split('\n')).toHaveLength(41);
  });

  test('a failed append loses its own text only', async () => {
    const file = memoryFile(0, done);
    const { append } = file;
    file.append = async (text) => (text.includes('lost') ? Promise.reject() : append(text));
    const failing = new LogBuffer(file, () => NOW);
    await failing.start();
    failing.add('WARN', ['lost']);
    await failing.write();
    failing.add('WARN', ['kept']);
    await failing.write();
    expect(done).toEqual([`${STAMP} [WARN] kept\n`]);
  });

  test.each([
    [
      'an error',
      [Object.assign(new TypeError('no'), { stack: 'at x' }), 'b'],
      'TypeError: no\nat x b',
    ],
    ['missing values', [undefined, null], 'undefined null'],
    ['records', [{ a: [1] }, 2], '{"a":[1]} 2'],
    ['a function', [() => 1, 'x'], ' x'],
    ['a session token', ['sent Authorization: Bearer abc.def-1'], 'sent Authorization: Bearer …'],
    [
      'tokens in addresses and records',
      ['GET /a?temp_token=abc&x=1', { token: 'abc', id: 1 }],
      'GET /a?temp_token=…&x=1 {"token":"…","id":1}',
    ],
  ])('%s as text', async (_case, parts, text) => {
    log.add('ERROR', parts);
    await log.write();
    expect(done).toEqual([`${STAMP} [ERROR] ${text}\n`]);
  });
});
