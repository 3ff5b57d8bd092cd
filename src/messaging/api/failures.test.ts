import { ContactsApi } from '../../contacts/ContactsApi';
import { answerRequests, type Reply } from '../../platform/testing/answerRequests';
import { ProfileApi } from '../../profile/ProfileApi';
import type { ApiError } from '../../server/client';
import { ChatApi } from '../ChatApi';
import { GroupsApi } from '../GroupsApi';

const NETWORK = 'Network error - please check your connection';
const NO_PROFILE = 'Failed to fetch profile';

const send = () => ChatApi.sendMessage(9, 'Hello');
const list = () => ContactsApi.getContacts();
const sendToGroup = () => GroupsApi.sendGroupMessage(5, 'Hello');
const profile = () => ProfileApi.getProfile();

const page = '<html>Bad gateway</html>';
const refusal = { success: false, message: 'Not now', blocked: true };

test.each<[string, () => Promise<unknown>, Reply, { message: string; blocked?: true }]>([
  ['a refusal with its text', list, { body: { success: false, message: 'No' } }, { message: 'No' }],
  ['a refusal without one', list, { body: { success: false, error: 'code' } }, { message: '' }],
  ['a blocked sender', send, { body: refusal }, { message: 'Not now', blocked: true }],
  ['a refusal in a group', sendToGroup, { body: refusal }, { message: 'Not now' }],
  ['HTTP 403', list, { status: 403, body: refusal }, { message: 'Not now', blocked: true }],
  ['HTTP 502 with a page', list, { status: 502, body: page }, { message: 'API error' }],
  [
    'HTTP 401 with a code',
    profile,
    { status: 401, body: { error: 'x' } },
    { message: 'API error' },
  ],
  ['a page that claims success', list, { body: page }, { message: '' }],
  ['no network', send, 'network', { message: NETWORK }],
  ['no answer in time', profile, 'timeout', { message: NETWORK }],
  ['a refused profile', profile, { body: { status: 401, error: 'No' } }, { message: 'No' }],
  ['a profile without status', profile, { body: { success: true } }, { message: NO_PROFILE }],
  ['a status in text', profile, { body: { status: '200' } }, { message: NO_PROFILE }],
])('what the screen can show after %s', async (_case, ask, reply, shown) => {
  answerRequests(() => reply);
  const { message, blocked } = (await ask().catch((reason: unknown) => reason)) as ApiError;
  expect({ message, blocked }).toEqual(shown);
});
