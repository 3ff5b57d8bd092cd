/** Who in the room has raised a hand, or is muted; nobody else is named. */
export type Flags = Readonly<Record<string, boolean>>;

export const NO_FLAGS: Flags = {};

/** The same record when nothing changes, so that whoever draws it needn't. */
export function withFlag(flags: Flags, identity: string, isOn: boolean): Flags {
  if (!identity.trim() || (flags[identity] ?? false) === isOn) return flags;
  return { ...flags, [identity]: isOn };
}

export function withoutFlag(flags: Flags, identity: string): Flags {
  if (!Object.hasOwn(flags, identity)) return flags;
  const { [identity]: _gone, ...others } = flags;
  return others;
}

export type HandStateMessage = {
  type: 'hand_state';
  participantId: string;
  raised: boolean;
  /** When it was sent, in milliseconds. */
  ts: number;
};

/** The hand that a message raises or lowers; people speak for their own hand alone. */
export function readHand(payload: Uint8Array, sender: string | undefined): boolean | undefined {
  try {
    const message = JSON.parse(new TextDecoder().decode(payload)) as Partial<HandStateMessage>;
    if (message?.type !== 'hand_state' || !sender || message.participantId !== sender)
      return undefined;
    return message.raised === true;
  } catch {
    return undefined;
  }
}
