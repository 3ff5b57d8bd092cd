import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { isSwitchOn } from '../chatSettings';
import { chatWS } from '../socket/chatWS';
import type { TrollFields, TrollFrame } from '../socket/frames';
import { isSameId, trollFields } from '../socket/readFrame';
import { MessageSoundService } from '../sounds/MessageSoundService';
import type { Contact } from './frameMessage';

/** One effect over the whole screen; `key` tells the next one from it. */
export type PlayingTroll = TrollFields & { key: number; senderName: string };

const areOn = () => isSwitchOn(MessageSoundService.getSettings()?.option_troll_effects);

/** Plays the contact's troll effects while the conversation is in view, and the user's own. */
export function useTrolls(contact: Contact) {
  const [playing, setPlaying] = useState<PlayingTroll | null>(null);
  const isFocused = useIsFocused();

  const play = (effect: TrollFields, senderName: string) =>
    setPlaying((last) => ({ ...effect, senderName, key: (last?.key ?? 0) + 1 }));

  const hear = useEffectEvent((frame: TrollFrame) => {
    if (isSameId(frame.fromUserId ?? frame.from, contact.id) && areOn())
      play(trollFields(frame), contact.name);
  });
  useEffect(() => {
    if (isFocused) return chatWS.on('troll_inbox_new', (frame) => hear(frame));
  }, [isFocused]);

  return { playing, play, end: () => setPlaying(null) };
}
