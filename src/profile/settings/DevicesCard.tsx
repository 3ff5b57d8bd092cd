import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import type { LinkedDevice } from '../../server/contracts/devices';
import { Button } from '../../ui/Button';
import type { IconName } from '../../ui/icons/Icon';
import { WorkDialog } from '../../ui/layers/WorkDialog';
import { usePoller } from '../../ui/loading/usePoller';
import { openRoute } from '../../ui/navigation/navigate';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { makeStyles, type Theme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { listDevices, revokeDevice } from '../devices/DeviceLink';

const ASK_EVERY_MS = 4000;

const ICONS: Record<string, IconName> = {
  orvin: 'hardware-chip-outline',
  desktop: 'laptop-outline',
};

/** Other devices that are signed in with this account. */
export function DevicesCard() {
  const styles = useDevicesCardStyles();
  const { t } = useI18n();
  const [devices, setDevices] = useState<LinkedDevice[]>([]);
  const [revoked, setRevoked] = useState<LinkedDevice | null>(null);
  const shown = useLastValue(revoked);
  const nameOf = (device: LinkedDevice | null) =>
    device?.device_name || t('settings.devices.unknownDevice');

  usePoller(
    async (isCurrent) => {
      const latest = await listDevices();
      if (latest && isCurrent()) setDevices(latest);
    },
    ASK_EVERY_MS,
    useIsFocused(),
  );

  const handleRevokeDevice = async () => {
    if (!revoked) return;
    const { device_id } = revoked;
    const result = await revokeDevice(device_id);
    if (result.ok) return setDevices((all) => all.filter((one) => one.device_id !== device_id));
    if (result.error === 'unauthorized') throw new Error(t('screens.addDevice.errAuth'));
    const network = t('screens.addDevice.errNet');
    throw new Error(result.error === 'network_error' ? network : `${network} (${result.error})`);
  };

  return (
    <SectionCard title={t('settings.devices.title')} icon="phone-portrait-outline">
      <ListRow
        title={t('settings.devices.addDevice')}
        onPress={() => openRoute('AddDevice')}
        opens
      />
      <ListRow
        title={t('settings.devices.addOrvin')}
        onPress={() => openRoute('AddDevice', { deviceHint: 'orvin' })}
        opens
      />
      {devices.length === 0 && <Text style={styles.none}>{t('settings.devices.none')}</Text>}
      {devices.map((device) => (
        <ListRow
          key={device.device_id}
          icon={ICONS[device.platform] ?? 'phone-portrait-outline'}
          title={nameOf(device)}
          action={
            <Button
              title={t('settings.devices.revoke')}
              label={`${t('settings.devices.revoke')}: ${nameOf(device)}`}
              kind="danger"
              isSmall
              onPress={() => setRevoked(device)}
            />
          }
        />
      ))}
      <WorkDialog
        visible={revoked !== null}
        onClose={() => setRevoked(null)}
        title={t('settings.devices.revokeTitle')}
        text={t('settings.devices.revokeText').replace('{name}', nameOf(shown))}
        action={{
          title: t('settings.devices.revoke'),
          kind: 'danger',
          onPress: handleRevokeDevice,
        }}
      />
    </SectionCard>
  );
}

const createDevicesCardStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    none: {
      marginHorizontal: spacing.lg,
      paddingVertical: spacing.lg,
      borderTopWidth: 1,
      borderTopColor: colors.hairline,
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 20,
    },
  });

const useDevicesCardStyles = makeStyles(createDevicesCardStyles);
