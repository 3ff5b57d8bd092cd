import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const write = async (page: Page, text: string) => {
  await page.getByRole('textbox', { name: 'Type a message...' }).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
};

test.use({ expectedErrors: [/net::ERR|WebSocket|\[ChatWS\]|Error (sending|loading)|No answer/] });

test('when everything breaks at once, a conversation goes on where it stood', async ({
  signIn,
  newLine,
}) => {
  const line = await newLine();
  const anna = await signIn('anna', { line, link: 'vaylo://chat?id=4&name=tom' });
  const tom = await signIn('tom', { link: 'vaylo://chat?id=3&name=anna' });
  await write(anna, 'Before the tunnel');
  await expect(tom.getByText('Before the tunnel')).toBeVisible();

  line.loseAnswers();
  await write(anna, 'At the entrance');
  await expect(tom.getByText('At the entrance')).toBeVisible();

  line.cut();
  await write(tom, 'Did you see the lake?');
  await write(anna, 'In the tunnel');
  await expect(anna.getByText('Not sent').first()).toBeVisible();

  line.mend();
  await expect(anna.getByText('Did you see the lake?')).toBeVisible();
  const sendAgain = anna.getByRole('button', { name: 'Send again' });
  await expect(async () => {
    if (await sendAgain.count()) await sendAgain.first().click({ timeout: 1000 });
    await expect(sendAgain).toHaveCount(0, { timeout: 2000 });
  }).toPass();
  const all = ['Before the tunnel', 'At the entrance', 'Did you see the lake?', 'In the tunnel'];
  for (const phone of [anna, tom])
    for (const text of all) await expect(phone.getByText(text)).toHaveCount(1);
});
