import { MessageSoundService } from './sounds/MessageSoundService';

/** Lets the chat's sounds follow settings that were changed on another device. */
export const refreshMessageSounds = () => MessageSoundService.load(true);
