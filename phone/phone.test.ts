import assert from 'node:assert/strict';
import { test } from 'node:test';
import { account, start } from './start.ts';

const [ANNA, TOM] = [account('anna'), account('tom')];
const TO_ANNA = 'vaylo://chat?id=3&name=anna';
const TO_TOM = 'vaylo://chat?id=4&name=tom';

const demoFile = (name: string) => `backend/media/demo/${name}`;

test('a password and a PIN lead into the app, which stays open after a restart', async (t) => {
  const { open } = await start(t);
  const phone = await open();
  await phone.type('Enter your email', TOM.email);
  await phone.type('Enter your password', TOM.password);
  await phone.tap('Log In');
  for (const digit of TOM.pin) await phone.tap(digit);
  await phone.sees('Reals');

  const restarted = await open({ store: phone.store() });
  await restarted.sees('Reals');
});

test('texts, photos and voice messages reach the other phone at once', async (t) => {
  const { open } = await start(t);
  const anna = await open({ as: ANNA, link: TO_TOM });
  const tom = await open({ as: TOM, link: TO_ANNA });

  await anna.type('Type a message...', 'The boat leaves at nine');
  await anna.tap('Send');
  await tom.sees('The boat leaves at nine');
  await anna.sees('Read');

  anna.pick(demoFile('sunset.jpg'));
  await anna.tap('Attach');
  await anna.tap('Photo');
  await anna.tap('From gallery');
  await tom.sees('Photo');

  await tom.tap('Voice message');
  await tom.tap('Record');
  await tom.wait(3000);
  await tom.tap('Finish');
  await tom.tap('Send');
  await anna.tap('Play');
  await anna.sees('Pause');
});

test('a link finds the open app; back closes keyboard, menu and conversation', async (t) => {
  const { open } = await start(t);
  const phone = await open({ as: TOM });
  await phone.follow(TO_ANNA);
  await phone.tap('Attach');
  await phone.keyboard(300);
  await phone.back();
  await phone.sees('Document');
  await phone.back();
  await phone.losesSightOf('Document');
  await phone.sees('Type a message...');
  await phone.back();
  await phone.losesSightOf('Type a message...');
});

test('signing out leaves nothing of the person on the phone', async (t) => {
  const { open } = await start(t);
  const phone = await open({ as: TOM, language: 'de-CH' });
  await phone.tap('Erstellen');
  await phone.tap('Abmelden');
  await phone.sees('Abbrechen');
  await phone.tap('Abmelden');
  await phone.sees('Passwort vergessen?');
  assert.deepEqual(phone.store(), {});
});

test('a document keeps its name', async (t) => {
  const { open } = await start(t);
  const anna = await open({ as: ANNA, link: TO_TOM });
  anna.pick(demoFile('Weekend plan.pdf'));
  await anna.tap('Attach');
  await anna.tap('Document');
  await anna.sees('Weekend plan.pdf');
});

test('a voice message ends when its conversation is left', async (t) => {
  const { open } = await start(t);
  const lea = await open({ as: account('lea'), link: 'vaylo://chat?id=2&name=marco' });
  // The demo's reminder is due at once.
  await lea.tap('Close');
  await lea.tap('Play');
  await lea.sees('Pause');
  await lea.back();
  await lea.losesSightOf('Type a message...');
  assert.notDeepEqual(lea.calls(/^AudioPlayer.release/), []);
});
