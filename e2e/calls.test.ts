import type { Page } from '@playwright/test';
import sharp from 'sharp';
import { ACCOUNTS } from '../backend/demo/accounts.ts';
import { signIn } from '../backend/testing/signIn.ts';
import { expect, hearsAndSees, received, test } from './calls.ts';

const CHAT_WITH_LEA = 'vaylo://chat?id=1';
const CHAT_WITH_MARCO = 'vaylo://chat?id=2';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const rings = (page: Page) =>
  expect(page.getByRole('button', { name: 'Accept', exact: true })).toBeVisible();
/** Back in the conversation from which the call was placed. */
const isBack = (page: Page) => expect(page.getByRole('textbox')).toBeVisible();

/** How bright the middle of the screen is, from 0 to 255. */
async function brightness(page: Page) {
  const clip = { x: 180, y: 400, width: 16, height: 16 };
  const { channels } = await sharp(await page.screenshot({ clip })).stats();
  return Math.max(...channels.slice(0, 3).map(({ mean }) => mean));
}

test('what is off while it rings stays off; then two people see and hear each other until one hangs up', async ({
  open,
}) => {
  const [lea, marco] = await Promise.all([open('lea', CHAT_WITH_MARCO), open('marco')]);
  await press(lea, 'Video call');
  await rings(marco);
  await expect(lea.getByText('Ringing...')).toBeVisible();
  await press(lea, 'Mute');
  await press(lea, 'Camera Off');
  await press(marco, 'Accept');
  await hearsAndSees(lea);
  await expect.poll(async () => (await received(marco)).frames).toBeGreaterThan(2);
  const { energy } = await received(marco);
  expect(await brightness(marco)).toBeLessThan(20);
  expect((await received(marco)).energy).toBeCloseTo(energy, 4);

  await press(lea, 'Unmute');
  await press(lea, 'Camera On');
  await hearsAndSees(marco);
  await expect.poll(() => brightness(marco)).toBeGreaterThan(100);

  await press(marco, 'Hang up');
  await expect(lea.getByText('Call ended')).toBeVisible();
  await isBack(lea);
});

test('the device that answers silences the other; calls are declined, given up and missed', async ({
  open,
  backend,
}) => {
  const [lea, marco, tablet] = await Promise.all([
    open('lea', CHAT_WITH_MARCO),
    open('marco'),
    open('marco'),
  ]);
  await press(lea, 'Audio call');
  await Promise.all([rings(marco), rings(tablet)]);
  await press(tablet, 'Accept');
  const accept = marco.getByRole('button', { name: 'Accept', exact: true });
  await expect(accept).toBeHidden();
  await hearsAndSees(tablet, { picture: false });
  await press(lea, 'Hang up');
  await expect(tablet.getByText('Call ended')).toBeVisible();

  await isBack(lea);
  await press(lea, 'Audio call');
  await rings(marco);
  await press(marco, 'Decline');
  await expect(lea.getByText('Call ended')).toBeVisible();

  await isBack(lea);
  await press(lea, 'Video call');
  await rings(marco);
  await press(lea, 'Back');
  await expect(accept).toBeHidden();

  await isBack(lea);
  await press(lea, 'Video call');
  await rings(marco);
  await backend.moveClock(60_000);
  await expect(lea.getByText('Call ended')).toBeVisible();
  await expect(accept).toBeHidden();
});

test('the caller chooses a device; when it stays silent, the others ring', async ({
  open,
  backend,
}) => {
  const session = await signIn(backend, ACCOUNTS.marco);
  const { body } = await backend.get('live/ApiVideoCall?action=ws_token', session);
  const computer = new WebSocket(`${body.wsUrl}?token=${body.token}`);
  await new Promise((resolve) => computer.addEventListener('message', resolve, { once: true }));
  computer.send(JSON.stringify({ action: 'join', platform: 'desktop' }));

  const [lea, marco] = await Promise.all([open('lea', CHAT_WITH_MARCO), open('marco')]);
  await lea.clock.install();
  await press(lea, 'Audio call');
  await lea.getByRole('button', { name: 'Computer' }).click();
  await expect(lea.getByText('Ringing...')).toBeVisible();
  await expect(marco.getByRole('button', { name: 'Accept', exact: true })).toBeHidden();
  await lea.clock.fastForward(15_000);
  await expect(lea.getByText('No answer, trying Phone…')).toBeVisible();
  await rings(marco);
  computer.close();
});

test('a link answers at once only a call that rings for this person', async ({ open }) => {
  const answer = (room: string) =>
    `vaylo://call?room=${room}&from_id=1&from_name=lea&media=audio&cta=accept`;
  const lea = await open('lea', CHAT_WITH_MARCO);
  const created = lea.waitForResponse(/create_call/);
  await press(lea, 'Audio call');
  const { call_room } = await (await created).json();

  const marco = await open('marco', answer('call_invented'));
  await rings(marco);
  await marco.goto(`/?link=${encodeURIComponent(answer(call_room))}`);
  await hearsAndSees(marco, { picture: false });
});

test('a line cut for five seconds comes back; a closed page ends the call', async ({ open }) => {
  const [lea, marco] = await Promise.all([open('lea', CHAT_WITH_MARCO), open('marco')]);
  let isCut = false;
  const lines: { close: () => Promise<void> }[] = [];
  await marco.routeWebSocket(/\/rtc/, (line) => {
    if (isCut) return void line.close();
    lines.push(line, line.connectToServer());
  });
  await press(lea, 'Video call');
  await press(marco, 'Accept');
  await Promise.all([hearsAndSees(lea), hearsAndSees(marco)]);

  isCut = true;
  for (const line of lines) await line.close();
  await expect(marco.getByText('Reconnecting...')).toBeVisible();
  await marco.waitForTimeout(5000);
  isCut = false;
  await expect(marco.getByText('Reconnecting...')).toBeHidden();
  await Promise.all([hearsAndSees(lea), hearsAndSees(marco)]);

  await marco.close();
  await expect(lea.getByText('Call ended')).toBeVisible();
  await isBack(lea);
});

test('three people meet; a raised hand and a muted microphone show, also to who comes later', async ({
  open,
}) => {
  const room = 'vaylo://meeting?room=demo-open';
  const [lea, marco] = await Promise.all([open('lea', room), open('marco', room)]);
  await Promise.all([hearsAndSees(lea), hearsAndSees(marco)]);
  await press(marco, 'Mute');
  const anna = await open('anna', room);
  await Promise.all([hearsAndSees(lea), hearsAndSees(anna)]);
  await expect(anna.getByLabel('marco, muted')).toBeVisible();
  await press(marco, 'More');
  await press(marco, 'Raise hand');
  for (const page of [lea, anna])
    await expect(page.getByLabel('marco, hand raised, muted')).toBeVisible();

  await press(lea, 'Hang up');
  await expect(anna.getByLabel('lea', { exact: true })).toBeHidden();
  await expect(lea.getByRole('tab', { name: 'Messages' })).toBeVisible();
});

/** `JOINS=20` tries it as often as it takes to trust it. */
test('an invitation leads both into the room at the same moment, again and again', async ({
  open,
  backend,
}) => {
  const joins = Number(process.env.JOINS ?? 2);
  test.setTimeout(60_000 + joins * 20_000);
  const both = await Promise.all([open('lea', CHAT_WITH_MARCO), open('marco', CHAT_WITH_LEA)]);
  const [lea] = both;
  await lea.getByRole('textbox').fill(`${backend.address}/index.php?pages=attesa&room=demo-open`);
  await press(lea, 'Send');
  for (let join = 0; join < joins; join++) {
    await Promise.all(both.map((page) => press(page, 'Join call')));
    await Promise.all(both.map((page) => hearsAndSees(page)));
    await Promise.all(both.map((page) => press(page, 'Hang up')));
  }
});
