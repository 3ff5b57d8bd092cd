import assert from 'node:assert/strict';
import { test } from 'node:test';
import { account, start } from './start.ts';

test('a call rings aloud on both phones until it is declined', async (t) => {
  const { open } = await start(t);
  const anna = await open({ as: account('anna') });
  const tom = await open({ as: account('tom'), link: 'vaylo://chat?id=3&name=anna' });
  await tom.tap('Video call');
  await tom.sees('Ringing...');
  await anna.sees('Incoming video call...');
  for (const phone of [anna, tom]) assert.equal(phone.calls(/^AudioPlayer\.play/).length, 1);
  assert.equal(anna.calls(/^Vibration\.vibrate/).length, 1);

  await anna.tap('Decline');
  await tom.sees('Call ended');
  await tom.sees('Type a message...');
  for (const phone of [anna, tom]) assert.equal(phone.calls(/^AudioPlayer\.pause/).length, 1);
  assert.equal(anna.calls(/^Vibration\.cancel/).length, 1);
});
