import { act, renderHook, waitFor } from '@testing-library/react-native';
import { keyValueStore } from '../platform/keyValueStore';
import { onSessionEnd, TOKEN_KEY, USER_KEY } from '../platform/session';
import { readStartValues } from '../platform/startValues';
import { answerRequests, type Reply } from '../platform/testing/answerRequests';
import { AuthProvider, useAuth } from './AuthProvider';

const LEA = { id_utilisateur: 1, pseudo: 'lea' };
const SIGNED_IN = { isAuthenticated: true, token: 't1', user: LEA };
const SIGNED_OUT = { isAuthenticated: false, token: null, user: null };

let errors: jest.SpyInstance;
beforeEach(() => {
  errors = jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

/** Starts the app with what is stored on the device, and waits until it shows something. */
async function start(stored: Record<string, string>) {
  await keyValueStore.removeAll();
  for (const [key, value] of Object.entries(stored)) await keyValueStore.set(key, value);
  await readStartValues?.([TOKEN_KEY]);
  const { result } = await renderHook(useAuth, { wrapper: AuthProvider });
  await waitFor(() => expect(result.current).toBeTruthy());
  return result;
}

const STORED = { [TOKEN_KEY]: 't1', [USER_KEY]: JSON.stringify(LEA), other: 'kept' };

test.each<[string, Reply, boolean]>([
  ['knows it', { body: { status: 200 } }, true],
  ['accepts it', { body: { success: true } }, true],
  ['refuses it politely', { body: { success: false } }, false],
  ['says 200 as a text', { body: { status: '200' } }, false],
  ['answers with a page', { body: '<html>' }, false],
  ['says 401', { status: 401 }, false],
  ['fails', { status: 500 }, true],
  ['is too slow', 'timeout', true],
  ['can’t be reached', 'network', true],
])('of a stored session when the back end %s', async (_case, reply, stays) => {
  const sent = answerRequests(() => reply);
  const { current } = await start(STORED);
  expect(current).toMatchObject(stays ? SIGNED_IN : SIGNED_OUT);
  expect(sent[0]).toMatchObject({
    path: '/profile/ApiProfile.php?action=info',
    headers: { Authorization: 'Bearer t1' },
  });
  expect(await keyValueStore.get(TOKEN_KEY)).toBe(stays ? 't1' : null);
  expect(await keyValueStore.get('other')).toBe('kept');
});

test('a first start asks nobody; a damaged record keeps the session', async () => {
  const sent = answerRequests(() => ({ body: { success: true } }));
  expect((await start({})).current).toMatchObject(SIGNED_OUT);
  expect(sent).toEqual([]);
  expect((await start({ ...STORED, [USER_KEY]: '{' })).current).toMatchObject({
    ...SIGNED_IN,
    user: null,
  });
  expect(errors).toHaveBeenCalledWith('Error fetching user data:', expect.any(SyntaxError));
});

test('signing in is kept for the next start; what can’t be stored signs nobody in', async () => {
  answerRequests(() => ({}));
  const result = await start({});
  const failing = jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('full'));
  await act(() => result.current.signIn('t1', LEA));
  expect(result.current).toMatchObject(SIGNED_OUT);
  failing.mockRestore();
  await act(() => result.current.signIn('t1', LEA));
  expect(result.current).toMatchObject(SIGNED_IN);
  expect(await keyValueStore.get(USER_KEY)).toBe(JSON.stringify(LEA));
});

test('signing out removes everything although every step before fails', async () => {
  const sent = answerRequests(({ path }) =>
    path.includes('ApiProfile') ? { body: { success: true } } : 'network',
  );
  const result = await start(STORED);
  onSessionEnd(() => Promise.reject(new Error('socket')));
  const closed = jest.fn();
  onSessionEnd(closed);
  jest.spyOn(keyValueStore, 'remove').mockRejectedValue(new Error('busy'));
  await act(() => result.current.signOut());
  expect(result.current).toMatchObject(SIGNED_OUT);
  expect(sent.at(-1)).toMatchObject({
    path: '/auth/ApiLogin.php',
    headers: { Authorization: 'Bearer t1' },
    json: {},
  });
  expect(closed).toHaveBeenCalled();
  for (const key of Object.keys(STORED)) expect(await keyValueStore.get(key)).toBeNull();
});
