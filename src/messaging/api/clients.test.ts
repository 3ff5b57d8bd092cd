/** @jest-environment node */
import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ACCOUNTS } from '../../../backend/demo/accounts';
import { ask } from '../../../backend/testing/ask';
import { signIn } from '../../../backend/testing/signIn';
import { type Backend, startBackend } from '../../../backend/testing/startBackend';
import { ContactsApi } from '../../contacts/ContactsApi';
import { keyValueStore } from '../../platform/keyValueStore';
import { TOKEN_KEY } from '../../platform/session';
import { sendRequestsTo } from '../../platform/testing/sendRequests';
import { ProfileApi } from '../../profile/ProfileApi';
import { ChatApi } from '../ChatApi';
import { GroupsApi } from '../GroupsApi';
import { ChatWebSocketService } from '../socket/ChatWebSocketService';
import type { ChatEvents } from '../socket/frames';
import { fetchWebSocketToken } from '../socket/socketToken';
import { getRetentionMap, setRetention } from './messageRetention';

type Person = { id: number; token: string; chat: ChatWebSocketService };

const PICTURE = resolve('backend/media/demo/sunset.jpg');

let backend: Backend;
let lea: Person;
let marco: Person;

/** The requests that follow are this person's. */
const as = ({ token }: { token: string }) => keyValueStore.set(TOKEN_KEY, token);

async function enter(account: (typeof ACCOUNTS)['lea']): Promise<Person> {
  const token = await signIn(backend, account);
  await as({ token });
  const { id } = await ProfileApi.getProfile();
  const chat = new ChatWebSocketService({
    readSessionToken: async () => token,
    fetchWebSocketToken,
    openSocket: (address) => new WebSocket(address),
  });
  expect(await chat.connect()).toBe(true);
  return { id, token, chat };
}

/** The next event of this name on somebody's phone. */
const heard = <Name extends keyof ChatEvents>({ chat }: Person, event: Name) =>
  new Promise<ChatEvents[Name]>((found) => {
    const stop = chat.on(event, (frame) => {
      stop();
      found(frame);
    });
  });

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  backend = await startBackend();
  sendRequestsTo(backend.address);
  lea = await enter(ACCOUNTS.lea);
  marco = await enter(ACCOUNTS.marco);
});
afterAll(async () => {
  lea?.chat.disconnect();
  marco?.chat.disconnect();
  await backend?.stop();
});

test('what one person sends, the other sees at once and finds again later', async () => {
  await as(lea);
  const contacts = await ContactsApi.getContacts();
  expect(contacts.find(({ id_utilisateur }) => id_utilisateur === marco.id)).toBeDefined();

  const text = 'Été & <b>œufs</b> + 1?';
  const sent = await ChatApi.sendMessage(marco.id, text);
  const arrival = heard(marco, 'new_message');
  lea.chat.sendDirectMessage(marco.id, text, sent.message_id);
  expect(await arrival).toMatchObject({ message: text, message_id: sent.message_id });

  const photo = await ChatApi.sendImageMessage(marco.id, pathToFileURL(PICTURE).href);
  expect((await ask(photo.image_url)).content).toEqual(await readFile(PICTURE));

  await as(marco);
  const [first, second] = (await ChatApi.getMessages(lea.id, 2)) as [object, object];
  expect(first).toMatchObject({ id: sent.message_id, message: text, is_mine: false });
  expect(second).toMatchObject({ id: photo.message_id, message: '', image_url: photo.image_url });

  const receipt = heard(lea, 'message_read');
  expect(await ChatApi.markMessagesRead(lea.id)).toBeGreaterThanOrEqual(2);
  await receipt;
  const { counts } = await ChatApi.reactToMessage(sent.message_id, 'love');
  expect(counts).toEqual({ love: 1 });

  await as(lea);
  const deleted = await ChatApi.deleteMessage(photo.message_id, 'both');
  expect(deleted).toMatchObject({ option: 'both', other_user_id: marco.id });
  expect(await ChatApi.getMessages(marco.id, 1)).toMatchObject([
    { id: sent.message_id, is_read: true, reactions: { love: 1 } },
  ]);
});

test('a group keeps its photo and theme, and its live messages reach those who look at it', async () => {
  await as(lea);
  const picture = { uri: pathToFileURL(PICTURE).href, name: 'sunset.jpg' };
  const { group_id } = await GroupsApi.createGroup({
    name: 'Sunsets',
    typeCercleId: 1,
    memberIds: [marco.id],
    groupPhoto: picture,
    groupTheme: { enabled: true, primary: '#ff8800', blur: 0, background: picture },
  });
  marco.chat.joinGroupRoom(group_id);
  const { message_id } = await GroupsApi.sendGroupMessage(group_id, 'Look west');
  const arrival = heard(marco, 'new_group_message');
  lea.chat.sendGroupMessage(group_id, 'Look west', message_id);
  expect(await arrival).toMatchObject({ message: 'Look west', pseudo_utilisateur: 'lea' });

  await as(marco);
  const group = (await GroupsApi.getGroups()).find(({ id }) => id === group_id);
  expect(group).toMatchObject({
    name: 'Sunsets',
    my_role: 'member',
    group_photo_url: expect.stringContaining('serve_image'),
    theme_primary: '#ff8800',
    theme_blur: 0,
    unread_count: 1,
  });
  await expect(GroupsApi.kickMember(group_id, lea.id)).rejects.toThrow(/./);
});

test('a choice of how long messages stay comes back for both sides', async () => {
  await as(lea);
  expect(await setRetention('chat', marco.id, '7d')).toBe('7d');
  await as(marco);
  const { chats } = await getRetentionMap();
  expect(chats[lea.id]).toEqual({ setting: 'off', peer_setting: '7d' });
});
