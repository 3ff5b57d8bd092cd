import type { TextKey } from '../../../i18n';
import type { ChatSettings, ChatSound } from '../../../server/contracts/chat';
import type { IconName } from '../../../ui/icons/Icon';

export type SoundKind = 'received' | 'sent' | 'call';

type SoundGroup = {
  kind: SoundKind;
  title: TextKey;
  icon: IconName;
  field: `sound_${SoundKind}`;
  list: 'notification_sounds' | 'call_sounds';
};

export const SOUND_GROUPS: readonly SoundGroup[] = [
  {
    kind: 'received',
    title: 'screens.talk.settingsPanel.audio.receivedTitle',
    icon: 'mail-unread',
    field: 'sound_received',
    list: 'notification_sounds',
  },
  {
    kind: 'sent',
    title: 'screens.talk.settingsPanel.audio.sentTitle',
    icon: 'send',
    field: 'sound_sent',
    list: 'notification_sounds',
  },
  {
    kind: 'call',
    title: 'screens.talk.settingsPanel.audio.callTitle',
    icon: 'call',
    field: 'sound_call',
    list: 'call_sounds',
  },
];

/** A server without a list leaves the sound that was chosen, which can't be played here. */
export function soundChoices(settings: ChatSettings, { list }: SoundGroup): ChatSound[] {
  if (settings[list].length) return settings[list];
  const name = settings[list === 'call_sounds' ? 'sound_call' : 'sound_received'];
  return [{ name, label: name, url: '' }];
}
