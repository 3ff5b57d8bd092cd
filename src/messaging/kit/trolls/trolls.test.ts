import { answerRequests, type Reply } from '../../../platform/testing/answerRequests';
import { DEFAULT_TROLLS } from './catalogue';
import { parseEffectParams } from './effectParams';
import { composeScene, resolveNudgeKind } from './scene';
import { TrollApi } from './TrollApi';

test('parameters of an effect are read, whatever is wrong with some', () => {
  expect(parseEffectParams('duration_ms=3000;emoji=heart; count = 50 ;a=b=c;=1;x;y=')).toEqual({
    duration_ms: 3000,
    emoji: 'heart',
    count: 50,
    a: 'b',
  });
  expect(parseEffectParams(undefined)).toEqual({});
});

const compose = (effect: string, params = '', hasPicture = false) =>
  composeScene({ effect, params: parseEffectParams(params), hasPicture }, { width: 400 });

test.each([
  ['shake', 'duration_ms=1900', 1900],
  ['SHAKE', 'duration_ms=0', 1000],
  ['shake', 'duration_ms=Infinity', 1000],
  ['confetti', 'duration_ms=60000', 12_600],
  ['halloween', 'duration_ms=5000', 5600],
  ['nudge_voice', '', 2600],
  ['sprite_walk_bottom', 'duration_ms=5200', 5400],
  ['sprite_walk_bottom', 'duration_ms=100', 1800],
  ['sprite_peek_wink', 'enter_ms=500;hold_ms=1800;exit_ms=100', 2500],
  ['visual_overlay', 'visual_duration_ms=1000', 2200],
  ['something new', '', 2000],
])('%s with "%s" plays for %i ms', (effect, params, ms) =>
  expect(compose(effect, params).ms).toBeCloseTo(ms),
);

test('an effect of unknown kind shows its picture, confetti stays within bounds', () => {
  expect(compose('something new', '', true).picture?.place).toBe('centre');
  const counts = ['count=50', 'count=100', 'count=500', ''].map(
    (params) => compose('confetti', params).confetti?.length,
  );
  expect(counts).toEqual([80, 100, 180, 180]);
});

test.each([
  ['', 'applause.wav', 'applaudissements'],
  ['', '/troll/sounds/BELL.mp3', 'clochette'],
  ['variant= Coq ', 'bell.wav', 'coq'],
  ['nudge=kazoo', 'bell.wav', 'kazoo'],
  ['', '', 'cri'],
])('a nudge with "%s" and the sound "%s" is "%s"', (params, audio, kind) =>
  expect(resolveNudgeKind(parseEffectParams(params), audio)).toBe(kind),
);

test.each<[what: string, Reply]>([
  ['an HTTP error', { status: 500, body: { success: true, categories: [] } }],
  ['an empty answer', { body: ' ' }],
  ['a page', { body: '<html>' }],
  ['a refusal', { body: { success: false, error: 'Closed' } }],
  ['no network', 'network'],
])('after %s the built-in effects are offered, and sending one fails', async (_, reply) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  answerRequests(() => reply);
  expect(await TrollApi.getCatalog('de')).toBe(DEFAULT_TROLLS);
  await expect(TrollApi.sendTroll(2, 1)).rejects.toThrow();
});
