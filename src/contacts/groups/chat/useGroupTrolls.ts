import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  chatWS,
  isSameId,
  type TrollFields,
  type TrollFrame,
  trollFields,
} from '../../../messaging/groupTalk';
import type { GroupMember } from '../../../server/contracts/groups';

type PlayingTroll = TrollFields & { key: number; senderName: string };

/** Plays the effects that anybody sends to the person while the group is in view. */
export function useGroupTrolls(members: readonly GroupMember[]) {
  const [playing, setPlaying] = useState<PlayingTroll | null>(null);
  const isFocused = useIsFocused();

  const hear = useEffectEvent((frame: TrollFrame) => {
    if (!isSameId(frame.receiverId ?? frame.to, chatWS.getCurrentUserId())) return;
    const from = frame.fromUserId ?? frame.from;
    const sender = members.find(({ id_utilisateur }) => isSameId(id_utilisateur, from));
    // Whoever isn't in the group has no name here.
    const senderName = sender?.pseudo_utilisateur ?? 'Someone';
    const { client_effect, effect_params, title } = trollFields(frame);
    setPlaying((last) => ({
      client_effect,
      effect_params,
      title,
      senderName,
      key: (last?.key ?? 0) + 1,
    }));
  });
  useEffect(() => {
    if (isFocused) return chatWS.on('troll_inbox_new', (frame) => hear(frame));
  }, [isFocused]);

  return { playing, end: () => setPlaying(null) };
}
