import { useEffect, useState } from 'react';
import { CallApi } from '../../calls/CallApi';
import { useI18n } from '../../i18n';
import { isAndroid } from '../../platform/device';
import { SectionCard } from '../../ui/rows/SectionCard';
import { SwitchRow } from '../../ui/rows/SwitchRow';
import { usePersistedSwitch } from '../../ui/usePersistedSwitch';

/** What reaches the person while the app is closed. */
export function NotificationsCard() {
  const { t } = useI18n();
  // Push delivery reads it whenever the app comes to the front.
  const [isPush, onTogglePush] = usePersistedSwitch('@vaylo_notif_push');
  const [isEmail, onToggleEmail] = usePersistedSwitch('@vaylo_notif_email');
  const [isRinging, setRinging] = useState<boolean | null>(null);
  useEffect(() => {
    // A switch flipped before the stored value came stays as flipped.
    void CallApi.getRingFallback().then((stored) => setRinging((current) => current ?? stored));
  }, []);
  const onToggleRingFallback = async (isOn: boolean) => {
    setRinging(isOn);
    if (!(await CallApi.setRingFallback(isOn))) setRinging(!isOn);
  };
  return (
    <SectionCard title={t('settings.notifications.title')} icon="notifications-outline">
      {isAndroid && (
        <SwitchRow label={t('settings.notifications.push')} isOn={isPush} onChange={onTogglePush} />
      )}
      <SwitchRow
        label={t('settings.devices.ringFallback')}
        isOn={isRinging ?? true}
        onChange={onToggleRingFallback}
      />
      <SwitchRow
        label={t('settings.notifications.email')}
        isOn={isEmail}
        onChange={onToggleEmail}
      />
    </SectionCard>
  );
}
