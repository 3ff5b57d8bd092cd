import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useRetention } from '../retention/useRetention';
import type { SoundKind } from './soundGroups';
import { useChatSettings } from './useChatSettings';
import { useSoundPreview } from './useSoundPreview';

export type SettingsTab = 'options' | 'audio' | 'messages';

/** The panel's state outlives its closing: what it shows is there at once the next time. */
export function useChatSettingsPanel() {
  const [panelOpen, setPanelOpen] = useState(false);
  const [activeTab, setActiveTab] = useState<SettingsTab>('options');
  const [openSoundGroup, setOpenSoundGroup] = useState<SoundKind | null>('received');
  const chatSettings = useChatSettings();
  const preview = useSoundPreview();
  const retention = useRetention();

  const close = () => {
    setPanelOpen(false);
    retention.leave();
    preview.stopPreview();
  };
  // A link may lead elsewhere meanwhile; the panel would cover that screen.
  const isFocused = useIsFocused();
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (!isFocused) leave();
  }, [isFocused]);

  const openChatSettings = () => {
    setPanelOpen(true);
    setActiveTab('options');
    retention.enter();
    void chatSettings.load();
  };
  const openTab = (tab: SettingsTab) => {
    setActiveTab(tab);
    if (tab === 'messages') retention.openRetentionTab();
  };
  return {
    panelOpen,
    activeTab,
    openSoundGroup,
    chatSettings,
    preview,
    retention,
    openChatSettings,
    openTab,
    setOpenSoundGroup,
    close,
  };
}

export type ChatSettingsPanelState = ReturnType<typeof useChatSettingsPanel>;
