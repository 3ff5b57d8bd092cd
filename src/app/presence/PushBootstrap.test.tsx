import { render } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { keyValueStore } from '../../platform/keyValueStore';
import { TOKEN_KEY } from '../../platform/session';
import { answerRequests } from '../../platform/testing/answerRequests';
import { PushBootstrap } from './PushBootstrap';

jest.mock('expo-application', () => ({ getAndroidId: () => 'phone-1' }));

afterEach(() => jest.useRealTimers());

test('a signed-in person counts as there every minute while the app is in front', async () => {
  jest.useFakeTimers();
  let turn = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    turn = listener as typeof turn;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  const sent = answerRequests(() => ({}));
  /** The notices of the time that passes. */
  const noticesWithin = async (seconds: number) => {
    sent.length = 0;
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return sent
      .filter(({ path }) => path === '/profile/ApiPresence.php')
      .map(({ json }) => (json as { action: string }).action);
  };

  await render(<PushBootstrap />);
  expect(await noticesWithin(59)).toEqual([]);
  await keyValueStore.set(TOKEN_KEY, 't1');
  expect(await noticesWithin(61)).toEqual(['ping', 'ping']);
  turn('background');
  expect(await noticesWithin(300)).toEqual(['offline']);
  turn('active');
  expect(await noticesWithin(59)).toEqual(['ping']);
  expect(await noticesWithin(1)).toEqual(['ping']);
});
