const MARK = '[VAY_GROUP_CALL]';

export type CallMode = 'audio' | 'video';

/** An invitation into a group's call, which travels as the text of a message. */
export type GroupCallInvite = { mode: CallMode; roomCode: string; title: string };

export const buildGroupCallInvite = ({ mode, roomCode, title }: GroupCallInvite) =>
  [MARK, mode, roomCode, encodeURIComponent(title)].join('|');

function decode(name: string) {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

/** Nothing for every other text. Invitations without a name get that of the open group. */
export function parseGroupCallInvite(text: string, groupName = ''): GroupCallInvite | undefined {
  const [mark, mode, roomCode, ...name] = text.split('|');
  if (mark !== MARK || !name.length || !roomCode) return undefined;
  if (mode !== 'audio' && mode !== 'video') return undefined;
  const joined = name.join('|');
  return { mode, roomCode, title: joined ? decode(joined) : groupName };
}

/** Names a new room after its group, who opened it and when. */
export const newRoomCode = (groupId: number, mode: CallMode, userId: number, now: number) =>
  `grp_${groupId}_${mode}_u${userId}_${now.toString(36)}`;
