import { useI18n } from '../../../i18n';
import type { ChatSettings } from '../../../server/contracts/chat';
import { SectionCard } from '../../../ui/rows/SectionCard';
import { SwitchRow } from '../../../ui/rows/SwitchRow';
import { isSwitchOn } from '../../chatSettings';
import { stopTrollEffects } from '../../kit/trolls/TrollEffects';

export type SettingsTabProps = {
  settings: ChatSettings;
  isSaving: boolean;
  onChange: (change: Partial<ChatSettings>) => void;
};

const OPTIONS = [
  ['option_notification_sound', 'screens.talk.settingsPanel.options.notificationSound'],
  ['option_call_sound', 'screens.talk.settingsPanel.options.callSound'],
  ['option_troll_effects', 'screens.talk.settingsPanel.options.trollEffects'],
] as const;

export function OptionsTab({ settings, isSaving, onChange }: SettingsTabProps) {
  const { t } = useI18n();
  const flip = (field: (typeof OPTIONS)[number][0], isOn: boolean) => {
    // Whoever switches them off is most likely being teased right now.
    if (field === 'option_troll_effects' && !isOn) stopTrollEffects();
    onChange({ [field]: isOn ? 1 : 0 });
  };
  return (
    <SectionCard>
      {OPTIONS.map(([field, label]) => (
        <SwitchRow
          key={field}
          label={t(label)}
          isOn={isSwitchOn(settings[field])}
          onChange={(isOn) => flip(field, isOn)}
          disabled={isSaving}
        />
      ))}
    </SectionCard>
  );
}
