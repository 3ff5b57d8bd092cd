import type { IncomingCallData } from '../../ui/navigation/routes';

const STEPS = {
  call_accepted: 'callAccepted',
  call_declined: 'callDeclined',
  call_canceled: 'callCanceled',
  call_ended: 'callEnded',
  call_handled: 'callHandled',
} as const;

export type CallStep = (typeof STEPS)[keyof typeof STEPS];

export type ReadFrame =
  | { kind: 'ping'; id: unknown }
  | { kind: 'incoming'; call: IncomingCallData }
  | { kind: 'step'; step: CallStep; room: string }
  | { kind: 'nothing' };

const text = (value: unknown) => (typeof value === 'string' ? value : '');

/** What a text from the call socket says. Throws when it is no frame. */
export function readFrame(data: unknown): ReadFrame {
  const frame = JSON.parse(String(data)) as Record<string, unknown>;
  const action = text(frame.action);
  if (action === 'ping' || frame.type === 'ping') return { kind: 'ping', id: frame.id };
  const room = text(frame.call_room);
  if (action === 'incoming_call' && room)
    return {
      kind: 'incoming',
      call: {
        call_room: room,
        from_id: Number(frame.from_id),
        from_name: text(frame.from_name),
        from_avatar: text(frame.from_avatar),
        media: frame.media === 'audio' ? 'audio' : 'video',
        camera_on: frame.camera_on !== false,
        target_platform: text(frame.target_platform),
        ...(Number(frame.timeout_ms) > 0 && { timeout_ms: Number(frame.timeout_ms) }),
      },
    };
  if (Object.hasOwn(STEPS, action))
    return { kind: 'step', step: STEPS[action as keyof typeof STEPS], room };
  return { kind: 'nothing' };
}
