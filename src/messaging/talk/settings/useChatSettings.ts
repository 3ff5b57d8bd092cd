import { useState } from 'react';
import type { ChatSettings } from '../../../server/contracts/chat';
import { useLatest } from '../../../ui/loading/useLatest';
import { ChatApi } from '../../ChatApi';
import { DEFAULT_CHAT_SETTINGS } from '../../chatSettings';
import { MessageSoundService } from '../../sounds/MessageSoundService';

type State = {
  /** Nothing until the account's own were read: saving others would overwrite them. */
  settings: ChatSettings | null;
  busy: 'loading' | 'saving' | null;
  error: 'load' | 'save' | null;
};

/** The account's chat settings; each change is saved at once. */
export function useChatSettings() {
  const latest = useLatest();
  const [state, setState] = useState<State>({ settings: null, busy: null, error: null });
  const { settings, busy } = state;

  /** The message sounds follow what the server holds. */
  const take = (reply: ChatSettings | undefined) => {
    MessageSoundService.setSettings(reply);
    setState({ settings: { ...DEFAULT_CHAT_SETTINGS, ...reply }, busy: null, error: null });
  };

  const load = async () => {
    // The answer to the save is newer than what a load would read.
    if (busy === 'saving') return;
    const isCurrent = latest.begin();
    setState({ settings, busy: 'loading', error: null });
    try {
      const reply = await ChatApi.getChatSettings();
      if (isCurrent()) take(reply);
    } catch {
      if (isCurrent()) setState({ settings, busy: null, error: 'load' });
    }
  };

  const updateSetting = async (change: Partial<ChatSettings>) => {
    if (!settings || busy) return;
    const changed = { ...settings, ...change };
    setState({ settings: changed, busy: 'saving', error: null });
    try {
      take(await ChatApi.updateChatSettings(changed));
    } catch {
      setState({ settings: changed, busy: null, error: 'save' });
    }
  };

  return { ...state, load, updateSetting };
}
