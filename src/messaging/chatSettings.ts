import type { ChatSettings } from '../server/contracts/chat';

export const DEFAULT_CHAT_SETTINGS: ChatSettings = {
  option_notification_sound: 1,
  option_call_sound: 1,
  option_troll_effects: 1,
  sound_received: 'message_received.mp3',
  sound_sent: 'message_sent.mp3',
  sound_call: 'ringtone_1.mp3',
  notification_sounds: [],
  call_sounds: [],
};

/** Servers write a switch as a number or as text; one that was never set is on. */
export const isSwitchOn = (option: unknown): boolean =>
  option === undefined || Number(option) !== 0;
