import { NoAnswerError } from '../../../platform/http';
import { ApiError } from '../../../server/client';
import type { Outgoing, Sending, Stored } from '../source';
import { Outbox } from './Outbox';

const text = (words: string): Outgoing => ({ kind: 'text', text: words });
const recording: Outgoing = { kind: 'audio', uri: 'file:///voice.m4a' };
const stored: Stored = { id: 7, media: {} };

const refused = (message = '', blocked = false) => new ApiError(message, { blocked });
const unanswered = () => {
  const error = new ApiError('No connection');
  error.cause = new NoAnswerError('network');
  return error;
};

/** A back end that answers when the test says so. */
function backEnd() {
  const asked: { message: Outgoing; key: string }[] = [];
  const answers: { give: (answer: Stored) => void; fail: (error: Error) => void }[] = [];
  const post = (message: Outgoing, { key, signal }: Sending) =>
    new Promise<Stored>((give, fail) => {
      asked.push({ message, key });
      answers.push({ give, fail });
      signal.addEventListener('abort', () => fail(unanswered()));
    });
  return { asked, answers, post };
}

let kept: Map<string, string>;
const store = {
  get: async (key: string) => kept.get(key) ?? null,
  set: async (key: string, value: string) => void kept.set(key, value),
  remove: async (key: string) => void kept.delete(key),
  removeAll: async () => kept.clear(),
};
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  kept = new Map();
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a text that was refused is back in front of what was typed since, over a restart too', async () => {
  const outbox = new Outbox('user:3', store);
  await pass();
  const { post, answers } = backEnd();
  outbox.change({ type: 'typed', text: 'First' });
  void outbox.send(text('First'), post);
  expect(outbox.read()).toMatchObject({ draft: '', waiting: [{ progress: 0 }] });
  outbox.change({ type: 'typed', text: 'Second' });
  await pass();
  answers[0]?.fail(refused('Too many messages'));
  await pass();
  expect(outbox.read()).toMatchObject({
    draft: 'First\nSecond',
    waiting: [],
    refusal: { text: 'Too many messages', isBlocked: false },
  });

  const next = new Outbox('user:3', store);
  next.change({ type: 'typed', text: 'Third' });
  await pass();
  expect(next.read().draft).toBe('First\nSecond\nThird');
});

test('what got no answer stays, and is the same press when it is sent again', async () => {
  const outbox = new Outbox('user:3', store);
  await pass();
  const { post, asked, answers } = backEnd();
  void outbox.send(text('Hello?'), post);
  await pass(20_000);
  const [lost] = outbox.read().waiting;
  expect(lost).toMatchObject({ message: text('Hello?'), progress: null });

  // The app ends; its next run offers the message again.
  const next = new Outbox('user:3', store);
  await pass();
  expect(next.read().waiting).toEqual([lost]);
  void next.send(text('Hello?'), post, lost?.key);
  await pass();
  expect(asked.map(({ key }) => key)).toEqual([lost?.key, lost?.key]);
  answers[1]?.give(stored);
  await pass();
  expect(next.read().waiting).toEqual([]);
  expect(kept.size).toBe(0);
});

test('a hanging text holds the next one up for a moment only, and order holds otherwise', async () => {
  const outbox = new Outbox('user:3', store);
  const { post, asked, answers } = backEnd();
  for (const words of ['1', '2', '3']) void outbox.send(text(words), post);
  const sent = () => asked.map(({ message }) => message.kind === 'text' && message.text);
  await pass();
  expect(sent()).toEqual(['1']);
  answers[0]?.give(stored);
  await pass();
  expect(sent()).toEqual(['1', '2']);
  await pass(3000);
  expect(sent()).toEqual(['1', '2', '3']);
});

test('a recording is never lost; the live line can tell of it before the answer does', async () => {
  const outbox = new Outbox('user:3', store);
  const { post, asked, answers } = backEnd();
  void outbox.send(recording, post);
  await pass();
  answers[0]?.fail(refused('', true));
  await pass();
  expect(outbox.read()).toMatchObject({
    waiting: [{ message: recording, progress: null }],
    refusal: { isBlocked: true },
  });

  const key = asked[0]?.key ?? '';
  void outbox.send(recording, post, key);
  await pass();
  outbox.change({ type: 'stored', keys: [key] });
  answers[1]?.fail(unanswered());
  await pass();
  expect(outbox.read().waiting).toEqual([]);
});

test('nothing of a person who signed out is kept', async () => {
  const outbox = new Outbox('user:3', store);
  const { post, answers } = backEnd();
  void outbox.send(text('Private'), post);
  await pass();
  outbox.close();
  kept.clear();
  answers[0]?.fail(refused());
  await pass();
  expect(kept.size).toBe(0);
});
