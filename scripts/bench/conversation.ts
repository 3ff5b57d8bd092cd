import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { Browser, Locator } from '@playwright/test';
import { chatWith } from '../../backend/chat/chats.ts';
import { addLongConversation } from '../../backend/chat/longConversation.ts';
import { addMessage } from '../../backend/chat/messages.ts';
import type { Services } from '../../backend/core/services.ts';
import { ACCOUNTS } from '../../backend/demo/accounts.ts';
import { findPersonByPseudo } from '../../backend/profile/people.ts';
import { createServer } from '../../backend/server.ts';
import { signInState } from '../../e2e/signInState.ts';
import { type Figure, openPhone, type Phone } from './phone.ts';

const LENGTH = 10_000;
const SWIPES = 40;
const ARRIVING = 1000;
const TEXTS = 100;

/** What two people notice of a conversation that has been going on for months. */
export async function measureConversation(browser: Browser): Promise<Figure[]> {
  const dataDir = await mkdtemp(join(tmpdir(), 'vaylo-bench-'));
  const { server, services } = await createServer({ dataDir, appDir: resolve('dist/web') });
  try {
    const address = await server.listen({ port: 0, host: '127.0.0.1' });
    const [anna = 0, marco = 0] = ['anna', 'marco'].map(
      (pseudo) => findPersonByPseudo(services, pseudo)?.id,
    );
    addLongConversation(services, [anna, marco], LENGTH);

    const account = { ...ACCOUNTS.marco, email: 'anna@vaylo.test' };
    const phone = await openPhone(browser, address, await signInState(address, account));
    await phone.page.goto('/');
    await phone.page.getByRole('tab', { name: 'Messages' }).tap();
    await phone.page.getByRole('button', { name: 'Contacts' }).tap();
    const contact = phone.page.getByRole('button', { name: /^marco/ });
    const figures = [
      {
        name: 'Long conversation: opens in',
        value: await timeFromTap(phone, contact, `${LENGTH}. `),
        unit: 'ms',
      },
      ...(await scroll(phone)),
      await receive(phone, services, anna, marco),
    ];

    const other = await openPhone(browser, address, await signInState(address, ACCOUNTS.marco));
    await other.page.goto(`/?link=${encodeURIComponent(`vaylo://chat?id=${anna}&name=anna`)}`);
    await other.page.getByPlaceholder('Type a message...').waitFor();
    for (const { slowDown } of [phone, other]) await slowDown(1);
    figures.push(await chat(phone, other));
    await phone.close();
    await other.close();
    return figures;
  } finally {
    await server.close();
    await rm(dataDir, { recursive: true, force: true });
  }
}

/** How many milliseconds after a tap a text was drawn, on the same phone or on another one. */
async function timeFromTap({ page }: Phone, button: Locator, text: string, seenOn = page) {
  await button.waitFor();
  await page.evaluate(`addEventListener(
    'pointerdown', () => { globalThis.tappedAt = Date.now(); }, { capture: true, once: true })`);
  const drawn = seenOn.evaluate<number>(`new Promise((resolve) => {
    const look = () => requestAnimationFrame(
      document.body.textContent.includes(${JSON.stringify(text)}) ? () => resolve(Date.now()) : look,
    );
    look();
  })`);
  await button.tap();
  return (await drawn) - (await page.evaluate<number>('tappedAt'));
}

/** Flicks back through the messages, with the older ones coming in on the way. */
async function scroll({ swipe, watchFrames, framesSoFar }: Phone): Promise<Figure[]> {
  await watchFrames();
  for (let count = 0; count < SWIPES; count++) await swipe(200, 800);
  const { longest, slow, all } = await framesSoFar();
  return [
    { name: 'Long conversation: longest frame', value: longest, unit: 'ms', target: 50 },
    { name: `Long conversation: slow of ${all} frames`, value: slow, unit: '' },
  ];
}

/** How much memory stays taken by messages that arrive while the conversation is open. */
async function receive(phone: Phone, services: Services, me: number, sender: number) {
  const chats = [chatWith(services, me, sender), chatWith(services, sender, me)];
  const arrive = async (count: number) => {
    for (let number = 1; number <= count; number++) {
      const text = `${count}: message ${number}`;
      const message_id = addMessage(services, chats, { sender_id: sender, text }, me);
      const frame = { sender_id: sender, message_id, message: text };
      services.sockets.send(me, { action: 'new_message_user', ...frame });
      if (number % 20 === 0) await phone.page.getByText(text, { exact: true }).waitFor();
    }
    return phone.heapInMegabytes();
  };
  // The first ones fill what the later ones use again.
  const before = await arrive(ARRIVING / 2);
  const value = Math.max(0, (await arrive(ARRIVING)) - before);
  return { name: `Memory for ${ARRIVING} new messages`, value, unit: 'MB', target: 1 };
}

/** The time from a tap on "Send" to the message on the other phone, for 95 of 100 messages. */
async function chat(sender: Phone, { page }: Phone): Promise<Figure> {
  const field = sender.page.getByPlaceholder('Type a message...');
  const send = sender.page.getByRole('button', { name: 'Send', exact: true });
  const times: number[] = [];
  for (let number = 1; number <= TEXTS; number++) {
    const text = `Text ${number}.`;
    await field.fill(text);
    times.push(await timeFromTap(sender, send, text, page));
  }
  times.sort((one, other) => one - other);
  const value = times[Math.ceil(TEXTS * 0.95) - 1] ?? 0;
  return { name: 'Message on the other phone after', value, unit: 'ms', target: 100 };
}
