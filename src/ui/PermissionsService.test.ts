// biome-ignore lint/correctness/useReactNativePlatformComponents: stands in for the phone's system
import { PermissionsAndroid } from 'react-native';
import { keyValueStore } from '../platform/keyValueStore';
import { PermissionsService } from './PermissionsService';

const CAMERA = PermissionsAndroid.PERMISSIONS.CAMERA;
const MICROPHONE = PermissionsAndroid.PERMISSIONS.RECORD_AUDIO;

const check = jest.spyOn(PermissionsAndroid, 'check');
const ask = jest.spyOn(PermissionsAndroid, 'requestMultiple');

/** Starts the app anew with these stored switches, on a phone that grants what is named. */
async function start(switches: Record<string, string>, granted: string[]) {
  Object.assign(PermissionsService, { loaded: false, camEnabled: true, micEnabled: true });
  await keyValueStore.removeAll();
  for (const [key, value] of Object.entries(switches)) await keyValueStore.set(key, value);
  check.mockReset().mockResolvedValue(false);
  ask.mockReset().mockImplementation(async (names) => {
    const answers = names.map((name) => [name, granted.includes(name) ? 'granted' : 'denied']);
    return Object.fromEntries(answers);
  });
}

test.each([
  ['the system grants it', {}, [MICROPHONE], true, 1],
  ['the system refuses it', {}, [], false, 1],
  ['it is switched off in the app', { '@vaylo_perm_mic': '0' }, [MICROPHONE], false, 0],
  ['its switch holds something else', { '@vaylo_perm_mic': 'yes' }, [MICROPHONE], false, 0],
])('the microphone when %s', async (_case, switches, granted, expected, questions) => {
  await start(switches as Record<string, string>, granted);
  expect(await PermissionsService.ensureMic()).toBe(expected);
  expect(ask).toHaveBeenCalledTimes(questions);
});

test('a granted microphone is used without another question; a failing system refuses', async () => {
  await start({}, []);
  check.mockResolvedValue(true);
  expect(await PermissionsService.ensureMic()).toBe(true);
  expect(ask).not.toHaveBeenCalled();
  check.mockRejectedValue(new Error('no activity'));
  expect(await PermissionsService.ensureMic()).toBe(false);
});

const NO_CAMERA = { '@vaylo_perm_camera': '0' };
const NO_MICROPHONE = { '@vaylo_perm_mic': '0' };

test.each([
  ['a video call', {}, true, [MICROPHONE, CAMERA], { microphone: true, camera: true }],
  ['a call without picture', {}, false, [MICROPHONE], { microphone: true, camera: false }],
  ['a video call, camera off', NO_CAMERA, true, [MICROPHONE], { microphone: true, camera: false }],
  ['a call, microphone off', NO_MICROPHONE, false, undefined, { microphone: false, camera: false }],
])('%s asks for what is switched on', async (_case, switches, withCamera, asked, expected) => {
  await start(switches as Record<string, string>, [CAMERA, MICROPHONE]);
  expect(await PermissionsService.ensureCall(withCamera)).toEqual(expected);
  expect(ask.mock.calls[0]?.[0]).toEqual(asked);
});
