import { type DirectCallEvent, type DirectCallState, nextCallState } from './callState';

const after = (...events: DirectCallEvent[]) =>
  events.reduce(nextCallState, { phase: 'idle' } as DirectCallState);

const RINGING: DirectCallEvent[] = [{ type: 'initiating' }, { type: 'ringing', room: 'a' }];
const known = { type: 'asked', call: { room_code: 'a', status: 'ringing' } } as const;
const gone = { type: 'asked', call: null } as const;
const accepted = { type: 'accepted', room: 'a' } as const;

test.each<[string, DirectCallEvent[], Partial<DirectCallState>]>([
  ['an accepted call connects', [accepted], { phase: 'connecting' }],
  ['another call was accepted', [{ type: 'accepted', room: 'b' }], { phase: 'ringing' }],
  [
    'the back end knows of the answer first',
    [{ type: 'asked', call: { room_code: 'a', status: 'accepted' } }],
    { phase: 'connecting' },
  ],
  ['the back end never knew the call', [gone, gone, gone], { phase: 'ringing' }],
  ['one answer without the call', [known, gone, known, gone], { phase: 'ringing' }],
  ['two answers without the call', [known, gone, gone], { phase: 'ended' }],
  ['a late answer to the question', [accepted, known, gone, gone], { phase: 'connecting' }],
  ['another call has ended', [accepted, { type: 'over', room: 'b' }], { phase: 'connecting' }],
  ['hung up, then accepted', [{ type: 'over' }, accepted], { phase: 'ended' }],
  ['failed, then ended', [{ type: 'failed' }, { type: 'over', room: 'a' }], { phase: 'failed' }],
  ['nobody else rings', [{ type: 'escalated', room: 'a', platforms: [] }], { escalated: [] }],
  [
    'a reconnection keeps the clock',
    [accepted, { type: 'connected', now: 5 }, { type: 'connected', now: 9 }],
    { phase: 'connected', since: 5 },
  ],
])('%s', (_, events, expected) => {
  expect(after(...RINGING, ...events)).toMatchObject(expected);
});
