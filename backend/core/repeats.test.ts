/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { ask } from '../testing/ask.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
let lea: string;
let marco: string;

beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
  marco = await signIn(backend, ACCOUNTS.marco);
});
afterAll(() => backend?.stop());

/** Sends a message as a phone does that names its presses. */
async function write(token: string, receiver_id: number, message: string, key: string) {
  const { status, content } = await ask(`${backend.address}/api/chat/ApiChat.php?action=send`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      authorization: `Bearer ${token}`,
      'idempotency-key': key,
    },
    body: JSON.stringify({ receiver_id, message }),
  });
  return { status, ...JSON.parse(content.toString()) };
}

test('a repeated request gets its first answer and does nothing a second time', async () => {
  const [first, atOnce] = await Promise.all([
    write(lea, 2, 'Once', 'press 1'),
    write(lea, 2, 'Once', 'press 1'),
  ]);
  const later = await write(lea, 2, 'Once', 'press 1');
  expect([atOnce, later]).toEqual([first, first]);
  expect(first).toMatchObject({ status: 200, success: true });
  const next = await write(lea, 2, 'Once', 'press 2');
  expect(next.message_id).toBeGreaterThan(first.message_id);

  // A refusal is an answer too, and somebody else's key is none of one's own.
  const refused = await write(marco, 999, 'Nobody there', 'press 1');
  expect(refused.success).toBe(false);
  expect(await write(marco, 999, 'Nobody there', 'press 1')).toEqual(refused);

  const { messages } = (await backend.get('chat/ApiChat?action=messages&user_id=2', lea)).body;
  const texts = messages.map(({ message }: { message: string }) => message);
  expect(texts.filter((text: string) => text === 'Once')).toHaveLength(2);
});
