import { formatTime } from '../../../ui/formatTime';
import { IDLE, type RecorderEvent, recorderReducer } from './recorderState';

test.each([
  [0, '0:00'],
  [59_999, '0:59'],
  [65_400, '1:05'],
  [600_000, '10:00'],
  [3_600_000, '60:00'],
])('%i ms are %s', (ms, text) => expect(formatTime(ms)).toBe(text));

const uri = 'file:///voice.m4a';
const recorded: RecorderEvent[] = [
  { type: 'startAsked' },
  { type: 'started' },
  { type: 'progress', ms: 1100 },
  { type: 'stopAsked' },
  { type: 'progress', ms: 1200 },
  { type: 'stopped', uri },
];

test.each<[what: string, events: RecorderEvent[], state: object]>([
  [
    'a refused microphone leaves the sheet ready',
    [{ type: 'startAsked' }, { type: 'notStarted' }],
    IDLE,
  ],
  [
    'a recording runs on while it is being stopped',
    recorded,
    { phase: 'recorded', recordedMs: 1200, uri },
  ],
  [
    'a second stop keeps the recording',
    [...recorded, { type: 'stopAsked' }, { type: 'stopped', uri: null }],
    { phase: 'recorded', recordedMs: 1200, uri },
  ],
  [
    'a recorder that failed gives nothing to send',
    [...recorded.slice(0, 4), { type: 'stopped', uri: null }],
    IDLE,
  ],
  [
    'listening to the end keeps the recording, and late reports change nothing',
    [
      ...recorded,
      { type: 'listen' },
      { type: 'heard', ms: 700 },
      { type: 'silent' },
      { type: 'heard', ms: 800 },
    ],
    { phase: 'recorded', recordedMs: 1200, uri },
  ],
  ['a discarded recording is gone', [...recorded, { type: 'listen' }, { type: 'discarded' }], IDLE],
  [
    'a start that comes late, after the sheet was opened anew, still shows its recording',
    [{ type: 'startAsked' }, { type: 'opened' }, { type: 'notStarted' }, { type: 'started' }],
    { phase: 'recording', recordedMs: 0 },
  ],
])('%s', (_, events, state) => expect(events.reduce(recorderReducer, IDLE)).toEqual(state));
