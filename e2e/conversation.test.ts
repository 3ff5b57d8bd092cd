import { join } from 'node:path';
import type { Page, Route, WebSocketRoute } from '@playwright/test';
import { DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import { signIn as openSession } from '../backend/testing/signIn.ts';
import { expect, test } from './app.ts';

const [ANNA, TOM] = [
  { id: 3, name: 'anna' },
  { id: 4, name: 'tom' },
].map((person) => ({
  ...person,
  email: `${person.name}@vaylo.test`,
  password: DEMO_PASSWORD,
  pin: DEMO_PIN,
})) as [Person, Person];

type Person = { id: number; name: string; email: string; password: string; pin: string };

const demoFile = (name: string) => join('backend', 'media', 'demo', name);

/** Anna's and Tom's phones, each with the conversation with the other open. */
const phones = test.extend<{ anna: Page; tom: Page }>({
  anna: async ({ signIn }, use) => use(await openConversation(await signIn(ANNA), TOM)),
  tom: async ({ signIn }, use) => use(await openConversation(await signIn(TOM), ANNA)),
});

async function openConversation(page: Page, { id, name }: Person) {
  await page.goto(`/?link=${encodeURIComponent(`vaylo://chat?id=${id}&name=${name}`)}`);
  await expect(field(page)).toBeVisible();
  return page;
}

const field = (page: Page) => page.getByRole('textbox', { name: 'Type a message...' });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string) => button(page, name).click();

const voiceMessage = (page: Page) =>
  page.getByRole('group', { name: 'Voice message' }).getByRole('button', { name: 'Play' });

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await press(page, 'Send');
}

/** Chooses a file behind one of the buttons of the attachment menu. */
async function attach(page: Page, file: string, ...buttons: string[]) {
  await press(page, 'Attach');
  const chooser = page.waitForEvent('filechooser');
  for (const button of buttons) await press(page, button);
  await (await chooser).setFiles(demoFile(file));
}

async function openActions(page: Page, text: string) {
  await page.getByText(text).click({ delay: 500 });
  await expect(page.getByRole('dialog', { name: 'Message' })).toBeVisible();
}

phones(
  'texts, emoji, photos and files arrive on the other phone at once',
  async ({ anna, tom }) => {
    await field(anna).fill('Have a look at https://example.com/plan');
    // The microphone takes the place of "Send", and must not open at the second tap.
    await button(anna, 'Send').dblclick();
    await expect(tom.getByRole('link', { name: 'https://example.com/plan' })).toBeVisible();
    await expect(anna.getByRole('img', { name: 'Read' })).toBeVisible();

    await press(tom, 'Attach');
    await press(tom, 'Emoji');
    await press(tom, 'faces joy');
    await press(tom, 'Send');
    await expect(anna.locator('img[src*="faces-joy"]')).toBeVisible();

    await attach(anna, 'sunset.jpg', 'Photo', 'From gallery');
    await expect(button(tom, 'Photo')).toBeVisible();
    await attach(tom, 'Weekend plan.pdf', 'Document');
    await expect(anna.getByRole('link', { name: 'Weekend plan.pdf' })).toBeVisible();
  },
);

phones('a video and a voice message arrive, and are there later', async ({ anna, tom }) => {
  await attach(anna, 'paper-boat.mp4', 'Video', 'From gallery');
  await expect(button(tom, 'Video')).toBeVisible();

  await press(tom, 'Voice message');
  await press(tom, 'Record');
  await tom.waitForTimeout(1500);
  await press(tom, 'Finish');
  await press(tom, 'Send');
  for (const phone of [tom, anna]) await expect(voiceMessage(phone)).toBeEnabled();

  // The history tells the same as the frames did.
  await openConversation(anna, TOM);
  await expect(voiceMessage(anna)).toBeEnabled();
  await expect(button(anna, 'Video')).toBeVisible();
});

phones('a message gets a reaction, and is taken back on both phones', async ({ anna, tom }) => {
  await write(anna, 'Cake at four?');
  await write(anna, 'Wrong chat, sorry');

  await openActions(tom, 'Cake at four?');
  await press(tom, 'React');
  await tom.getByRole('radio', { name: 'Love' }).click();
  for (const phone of [tom, anna]) await expect(button(phone, 'React (1)')).toBeVisible();

  // A contact's message can only be cleared on one's own side.
  await openActions(tom, 'Cake at four?');
  await press(tom, 'Delete');
  await press(tom, 'Delete for everyone');
  await expect(tom.getByText('Cake at four?')).toBeHidden();

  await openActions(anna, 'Wrong chat, sorry');
  await press(anna, 'Delete');
  await press(anna, 'Delete for everyone');
  for (const phone of [tom, anna]) await expect(phone.getByText('Wrong chat, sorry')).toBeHidden();
  await expect(anna.getByText('Cake at four?')).toBeVisible();
});

phones('a message counts as read only while somebody can see it', async ({ anna, tom }) => {
  const show = (state: 'visible' | 'hidden') =>
    anna.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', {
        value: visibilityState,
        configurable: true,
      });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await show('hidden');
  await write(tom, 'Look out of the window');
  await expect(anna.getByText('Look out of the window')).toBeAttached();
  await expect(tom.getByRole('img', { name: 'Delivered' })).toBeVisible();
  await expect(tom.getByRole('img', { name: 'Read' })).toBeHidden();
  await show('visible');
  await expect(tom.getByRole('img', { name: 'Read' })).toBeVisible();
});

phones('the keyboard gets past the messages, into them and to their actions', async ({ anna }) => {
  for (const text of ['First', 'Second']) await write(anna, text);
  await expect(anna.getByRole('listitem')).toContainText(['First', 'Second']);
  await button(anna, 'Video call').focus();
  await anna.keyboard.press('Tab');
  await anna.keyboard.press('Tab');
  await expect(button(anna, 'Attach')).toBeFocused();

  await anna.keyboard.press('Shift+Tab');
  await anna.keyboard.press('ArrowUp');
  await anna.keyboard.press('Enter');
  const dialog = anna.getByRole('dialog', { name: 'Message' });
  await expect(dialog).toContainText('First');
  await anna.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
});

phones.describe('with somebody who blocked', () => {
  phones.use({ expectedErrors: [/Error sending message/] });
  phones('the text stays with its writer, who learns why', async ({ backend, anna }) => {
    const session = await openSession(backend, TOM);
    await backend.post('reals/ApiReals?action=block_creator', { user_id: ANNA.id }, session);
    await write(anna, 'Are you there?');
    const dialog = anna.getByRole('dialog', { name: 'This user has blocked you.' });
    await expect(dialog).toContainText('You cannot send this message');
    await press(anna, 'OK');
    await expect(field(anna)).toHaveValue('Are you there?');
    await expect(anna.getByRole('alert')).toBeHidden();
  });
});

/** A phone whose line loses what the test wants it to lose. */
async function unsteadyLine(page: Page) {
  const line = { isSilent: false, losesAnswers: false, hanging: [] as Route[] };
  await page.routeWebSocket(/./, (phone) => {
    const server = phone.connectToServer();
    let isDead = false;
    const passOn = (from: WebSocketRoute, to: WebSocketRoute) =>
      from.onMessage((frame) => {
        // What went silent stays so: only another socket gets through.
        isDead ||= line.isSilent;
        if (!isDead) to.send(frame);
      });
    passOn(phone, server);
    passOn(server, phone);
  });
  await page.route('**/ApiChat.php?action=send**', async (route) => {
    if (line.isSilent) return void line.hanging.push(route);
    if (!line.losesAnswers) return route.continue();
    await route.fetch();
    await route.abort('connectionreset');
  });
  return line;
}

phones.describe('on a line that comes and goes', () => {
  phones.use({
    expectedErrors: [/net::ERR|WebSocket|\[ChatWS\]|Error (sending|loading)/],
  });
  phones('nothing is lost, doubled or out of order', async ({ anna, tom }) => {
    const line = await unsteadyLine(anna);
    await openConversation(anna, TOM);
    const sendAgain = button(anna, 'Send again');

    // The back end has stored it, and says so on the live line when the answer is lost.
    line.losesAnswers = true;
    await write(anna, 'Entering the tunnel');
    await expect(tom.getByText('Entering the tunnel')).toBeVisible();
    await expect(anna.getByRole('img', { name: 'Read' })).toBeVisible();
    await expect(sendAgain).toBeHidden();

    line.losesAnswers = false;
    line.isSilent = true;
    await write(anna, 'Can you hear me?');
    await expect(anna.getByRole('img', { name: 'Sending…' })).toBeVisible();
    await write(tom, 'Did you see the lake?');
    // A text that hangs doesn't hold up the next one.
    line.isSilent = false;
    await write(anna, 'Out again!');
    await expect(tom.getByText('Out again!')).toBeVisible();

    // The live line died without a word; whoever finds a network again asks at once.
    await anna.evaluate(() => window.dispatchEvent(new Event('online')));
    await expect(anna.getByText('Did you see the lake?')).toBeVisible({ timeout: 12_000 });
    for (const request of line.hanging) await request.abort('timedout');
    await sendAgain.click();
    await expect(tom.getByText('Can you hear me?')).toBeVisible();
    await expect(sendAgain).toBeHidden();
    const all = ['Entering the tunnel', 'Did you see the lake?', 'Out again!', 'Can you hear me?'];
    for (const phone of [anna, tom])
      for (const text of all) await expect(phone.getByText(text)).toHaveCount(1);
  });

  phones('a text waits for its answer over leaving and reloading', async ({ anna, tom }) => {
    await anna.route('**/ApiChat.php?action=send', (route) => route.abort('internetdisconnected'));
    await write(anna, 'See you on Sunday');
    await expect(anna.getByText('Not sent')).toBeVisible();
    await field(anna).fill('And bring the');
    await anna.unroute('**/ApiChat.php?action=send');
    await openConversation(anna, TOM);
    await expect(field(anna)).toHaveValue('And bring the');
    await press(anna, 'Send again');
    await expect(tom.getByText('See you on Sunday')).toBeVisible();
    await expect(anna.getByText('Not sent')).toBeHidden();
  });
});

phones('a long conversation can be read back to its first message', async ({ backend, signIn }) => {
  const session = await openSession(backend, TOM);
  for (let number = 1; number <= 250; number++)
    await backend.post(
      'chat/ApiChat?action=send',
      { receiver_id: ANNA.id, message: `Day ${number} at sea` },
      session,
    );
  const anna = await openConversation(await signIn(ANNA), TOM);
  await expect(anna.getByText('Day 250 at sea')).toBeInViewport();

  // Older messages are there again for whoever comes back from another screen.
  await anna.getByText('Day 250 at sea').hover();
  await anna.mouse.wheel(0, -2500);
  await expect(button(anna, 'Newest message')).toBeVisible();
  await press(anna, 'Audio call');
  await expect(field(anna)).toBeHidden();
  await anna.goBack();

  const first = anna.getByText('Day 1 at sea', { exact: true });
  await anna.getByText('Day 250 at sea').hover();
  await expect(async () => {
    await anna.mouse.wheel(0, -4000);
    await expect(first).toBeInViewport({ timeout: 100 });
  }).toPass();
  await press(anna, 'Newest message');
  await expect(anna.getByText('Day 250 at sea')).toBeInViewport();
});

test.describe('a chat link', () => {
  // The conversation with nobody is noted in the log.
  test.use({ expectedErrors: [/Error loading messages/] });

  test('leads to the person of its id, whatever it calls them', async ({ signIn }) => {
    const anna = await signIn(ANNA);
    const follow = (link: string) => anna.goto(`/?link=${encodeURIComponent(link)}`);
    await follow(`vaylo://chat?id=${TOM.id}&name=Marco`);
    await expect(anna.getByRole('heading', { name: TOM.name })).toBeVisible();
    await follow('vaylo://chat?id=99999');
    await expect(anna.getByText('This person is no longer here')).toBeVisible();
  });
});
