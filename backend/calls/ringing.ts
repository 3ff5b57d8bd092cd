import { randomBytes } from 'node:crypto';
import type { CallFrame, CallPlatform } from '../../src/server/contracts/calls.ts';
import { areApart } from '../contacts/blocks.ts';
import { LiveSockets, type Socket } from '../core/liveSockets.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { findPerson, photoUrl } from '../profile/people.ts';
import { closeRoom, openRoomFor } from './callRooms.ts';

/**
 * A call between two people:
 *
 *     ringing -- accepted --> accepted -- either side ends it --> ended
 *        |-- declined, given up, or nobody answers in time --> declined, canceled, missed
 *
 * Each step is told to the phones that it concerns; a step from a state that has passed does
 * nothing, so that two answers at the same moment end in one.
 */
export const RINGS_FOR = 45_000;

export type Call = {
  room: string;
  caller_id: number;
  callee_id: number;
  media: 'audio' | 'video';
  camera_on: number;
  status: 'ringing' | 'accepted' | 'declined' | 'canceled' | 'missed' | 'ended';
  rings_until: number;
};

const lines = new WeakMap<Services, CallLines>();

/** The open call sockets, and on which kind of device each of them is. */
export class CallLines extends LiveSockets<CallFrame> {
  readonly #platforms = new Map<number, Map<Socket, CallPlatform>>();

  static of(services: Services): CallLines {
    const known = lines.get(services);
    if (known) return known;
    const made = new CallLines(services.sessions, services.now);
    lines.set(services, made);
    return made;
  }

  setPlatform(userId: number, socket: Socket, platform: CallPlatform) {
    const sockets = this.#platforms.get(userId) ?? new Map();
    this.#platforms.set(userId, sockets.set(socket, platform));
  }

  override remove(socket: Socket) {
    for (const [userId, sockets] of this.#platforms)
      if (sockets.delete(socket) && !sockets.size) this.#platforms.delete(userId);
    super.remove(socket);
  }

  platformsOf = (userId: number) => new Set(this.#platforms.get(userId)?.values());
}

export const findCall = ({ store }: Services, room: string) =>
  store.get<Call>('SELECT * FROM calls WHERE room = :room', { room });

/** Somebody's call that rings or runs, the latest one. */
export const currentCall = ({ store }: Services, userId: number) =>
  store.get<Call>(
    `SELECT * FROM calls WHERE status IN ('ringing', 'accepted')
       AND (caller_id = :userId OR callee_id = :userId)
     ORDER BY status = 'accepted' DESC, created_at DESC LIMIT 1`,
    { userId },
  );

/** Moves a call on from the states given; false when it was no longer in one of them. */
function step({ store }: Services, room: string, from: Call['status'], to: Call['status']) {
  return (
    store.run('UPDATE calls SET status = :to WHERE room = :room AND status = :from', {
      room,
      from,
      to,
    }).changes > 0
  );
}

export function ring(services: Services, call: Call, target_platform: CallPlatform | 'all' | '') {
  const caller = findPerson(services, call.caller_id);
  CallLines.of(services).send(call.callee_id, (origin) => ({
    action: 'incoming_call',
    call_room: call.room,
    from_id: call.caller_id,
    from_name: caller?.pseudo ?? '',
    from_avatar: photoUrl(origin, caller?.photo ?? ''),
    media: call.media,
    camera_on: call.camera_on === 1,
    target_platform,
    timeout_ms: Math.max(0, call.rings_until - services.now()),
  }));
}

export function startCall(
  services: Services,
  callerId: number,
  calleeId: number,
  media: Call['media'],
  isCameraOn: boolean,
): Call {
  const callee = findPerson(services, calleeId);
  if (!callee || callerId === calleeId || areApart(services, callerId, calleeId))
    throw new Refusal({ error: 'This person cannot be called' });
  // Whoever calls again has given up on the call before.
  const before = currentCall(services, callerId);
  if (before?.status === 'ringing' && before.caller_id === callerId)
    endCall(services, before, callerId);

  const call: Call = {
    room: `call_${randomBytes(12).toString('hex')}`,
    caller_id: callerId,
    callee_id: calleeId,
    media,
    camera_on: Number(isCameraOn),
    status: 'ringing',
    rings_until: services.now() + RINGS_FOR,
  };
  openRoomFor(services, call.room, [callerId, calleeId]);
  services.store.run(
    `INSERT INTO calls (room, caller_id, callee_id, media, camera_on, status, rings_until, created_at)
     VALUES (:room, :caller_id, :callee_id, :media, :camera_on, :status, :rings_until, :now)`,
    { ...call, now: services.now() },
  );
  return call;
}

export function answerCall(services: Services, call: Call, isAccepted: boolean) {
  if (!step(services, call.room, 'ringing', isAccepted ? 'accepted' : 'declined'))
    throw new Refusal({ error: 'This call has ended' });
  const sockets = CallLines.of(services);
  const call_room = call.room;
  sockets.send(call.caller_id, {
    action: isAccepted ? 'call_accepted' : 'call_declined',
    call_room,
  });
  // The phone that answered knows it; the person's others stop ringing.
  sockets.send(call.callee_id, { action: 'call_handled', call_room });
  if (!isAccepted) closeRoom(services, call.room);
}

/** One side hangs up, whatever the state; both hear of it when nobody did (`byWhom` is missing). */
export function endCall(services: Services, { room, caller_id, callee_id }: Call, byWhom?: number) {
  const sockets = CallLines.of(services);
  if (step(services, room, 'ringing', byWhom === undefined ? 'missed' : 'canceled')) {
    const action = byWhom === caller_id ? 'call_canceled' : 'call_ended';
    for (const person of [caller_id, callee_id])
      if (person !== byWhom) sockets.send(person, { action, call_room: room });
  } else if (step(services, room, 'accepted', 'ended')) {
    for (const person of [caller_id, callee_id])
      if (person !== byWhom) sockets.send(person, { action: 'call_ended', call_room: room });
  } else return;
  closeRoom(services, room);
}

/** Neither phone tells when nobody answers: the back end's clock ends the ringing for both. */
export function endUnanswered(services: Services) {
  const late = services.store.all<Call>(
    "SELECT * FROM calls WHERE status = 'ringing' AND rings_until <= :now",
    { now: services.now() },
  );
  for (const call of late) endCall(services, call);
}
