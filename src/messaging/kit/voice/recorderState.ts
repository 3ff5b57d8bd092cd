/** What the recording sheet is at; times in milliseconds. */
export type RecorderState =
  | { phase: 'idle' | 'starting' }
  | { phase: 'recording' | 'stopping'; recordedMs: number }
  | { phase: 'recorded'; recordedMs: number; uri: string }
  | { phase: 'playing'; recordedMs: number; uri: string; playedMs: number };

export type RecorderEvent =
  | { type: 'opened' | 'startAsked' | 'started' | 'notStarted' | 'stopAsked' }
  | { type: 'progress'; ms: number }
  /** Without an address the recorder has failed. */
  | { type: 'stopped'; uri: string | null }
  | { type: 'listen' | 'silent' | 'discarded' }
  | { type: 'heard'; ms: number };

export const IDLE: RecorderState = { phase: 'idle' };

/** An event that doesn't fit the phase comes too late, or a second time: it changes nothing. */
export function recorderReducer(state: RecorderState, event: RecorderEvent): RecorderState {
  if (event.type === 'opened') return IDLE;
  switch (state.phase) {
    case 'idle':
    case 'starting':
      if (event.type === 'startAsked') return { phase: 'starting' };
      if (event.type === 'started') return { phase: 'recording', recordedMs: 0 };
      return event.type === 'notStarted' ? IDLE : state;
    case 'recording':
    case 'stopping': {
      const { recordedMs } = state;
      if (event.type === 'progress') return { ...state, recordedMs: event.ms };
      if (event.type === 'stopAsked') return { phase: 'stopping', recordedMs };
      if (event.type !== 'stopped') return state;
      return event.uri ? { phase: 'recorded', recordedMs, uri: event.uri } : IDLE;
    }
    case 'recorded':
      if (event.type === 'listen') return { ...state, phase: 'playing', playedMs: 0 };
      return event.type === 'discarded' ? IDLE : state;
    case 'playing': {
      const { recordedMs, uri } = state;
      if (event.type === 'heard') return { ...state, playedMs: event.ms };
      if (event.type === 'silent') return { phase: 'recorded', recordedMs, uri };
      return event.type === 'discarded' ? IDLE : state;
    }
  }
}
