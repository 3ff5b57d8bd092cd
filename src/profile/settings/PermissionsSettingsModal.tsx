import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { isAndroid } from '../../platform/device';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { InfoBubble } from '../../ui/layers/InfoBubble';
import { Sheet } from '../../ui/layers/Sheet';
import { PermissionsService, type SystemStatus } from '../../ui/PermissionsService';
import { SwitchRow } from '../../ui/rows/SwitchRow';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = { visible: boolean; onClose: () => void };

type Permissions = {
  camera: boolean;
  microphone: boolean;
  systemCamera: SystemStatus;
  systemMicrophone: SystemStatus;
  notifications: SystemStatus;
  background: boolean;
};

const UNREAD: Permissions = {
  camera: true,
  microphone: true,
  systemCamera: 'denied',
  systemMicrophone: 'denied',
  notifications: 'denied',
  background: true,
};

/** The system answers the request to work in the background a moment after it was made. */
const BATTERY_ANSWER_MS = 800;

function usePermissions(isOpen: boolean) {
  const [permissions, setPermissions] = useState(UNREAD);
  const show = (change: Partial<Permissions>) =>
    setPermissions((before) => ({ ...before, ...change }));

  const readSystem = async () => {
    show({ systemCamera: await PermissionsService.osStatus('camera') });
    show({ systemMicrophone: await PermissionsService.osStatus('microphone') });
  };
  const refresh = useEffectEvent(async () => {
    await PermissionsService.init();
    show({
      camera: PermissionsService.isCameraEnabled(),
      microphone: PermissionsService.isMicEnabled(),
    });
    await readSystem();
    show({ notifications: await PermissionsService.osStatusNotifications() });
    show({ background: await PermissionsService.isBatteryUnrestricted() });
  });
  useEffect(() => {
    if (isOpen) void refresh();
  }, [isOpen]);

  return {
    ...permissions,
    setMicrophone: async (microphone: boolean) => {
      show({ microphone });
      await PermissionsService.setMicEnabled(microphone);
      if (microphone) await PermissionsService.ensureMic();
      await readSystem();
    },
    setCamera: async (camera: boolean) => {
      show({ camera });
      await PermissionsService.setCameraEnabled(camera);
      if (camera) await PermissionsService.ensureCall(true);
      await readSystem();
    },
    askForNotifications: async () => {
      if (await PermissionsService.requestNotifications())
        return show({ notifications: 'granted' });
      show({ notifications: await PermissionsService.osStatusNotifications() });
      PermissionsService.openAppSettings();
    },
    askForBackground: async () => {
      await PermissionsService.requestBatteryUnrestricted();
      await new Promise((resolve) => setTimeout(resolve, BATTERY_ANSWER_MS));
      show({ background: await PermissionsService.isBatteryUnrestricted() });
    },
  };
}

/** What the app may use: its own switches, in front of what the system has granted. */
export function PermissionsSettingsModal({ visible, onClose }: Props) {
  const styles = usePermissionsStyles();
  const { t } = useI18n();
  const held = usePermissions(visible);
  const openSettings = {
    title: t('settings.permissions.openSettings'),
    onPress: PermissionsService.openAppSettings,
  };
  const authorize = (onPress: () => void) => ({
    title: t('settings.permissions.authorize'),
    onPress,
  });
  return (
    <Sheet visible={visible} onClose={onClose} title={t('settings.permissions.title')}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Text style={styles.text}>{t('settings.permissions.intro')}</Text>
        <View>
          <SwitchRow
            label={t('settings.permissions.microphone')}
            subtitle={t('settings.permissions.microphoneDesc')}
            isOn={held.microphone}
            onChange={held.setMicrophone}
          />
          {isAndroid && (
            <Status
              isGranted={held.systemMicrophone === 'granted'}
              link={held.microphone ? openSettings : undefined}
            />
          )}
        </View>
        <View>
          <SwitchRow
            label={t('settings.permissions.camera')}
            subtitle={t('settings.permissions.cameraDesc')}
            isOn={held.camera}
            onChange={held.setCamera}
          />
          {isAndroid && (
            <Status
              isGranted={held.systemCamera === 'granted'}
              link={held.camera ? openSettings : undefined}
            />
          )}
        </View>
        {/* Browsers ask for all of these by themselves and have no page for them. */}
        {isAndroid && (
          <>
            <ActionRow
              label={t('settings.permissions.notifications')}
              text={t('settings.permissions.notificationsDesc')}
            >
              <Status
                isGranted={held.notifications === 'granted'}
                link={authorize(held.askForNotifications)}
              />
            </ActionRow>
            <ActionRow
              label={t('settings.permissions.battery')}
              text={t('settings.permissions.batteryDesc')}
              info={
                <InfoBubble
                  title={t('settings.permissions.batteryInfoTitle')}
                  text={t('settings.permissions.batteryInfo')}
                />
              }
            >
              <Status isGranted={held.background} link={authorize(held.askForBackground)} />
            </ActionRow>
            <Button {...openSettings} kind="quiet" icon="settings-outline" />
            <Text style={styles.note}>{t('settings.permissions.note')}</Text>
          </>
        )}
      </ScrollView>
    </Sheet>
  );
}

type ActionRowProps = { label: string; text: string; info?: ReactNode; children: ReactNode };

function ActionRow({ label, text, info, children }: ActionRowProps) {
  const styles = usePermissionsStyles();
  return (
    <View>
      <View style={styles.line}>
        <Text style={styles.label}>{label}</Text>
        {info}
      </View>
      <Text style={styles.text}>{text}</Text>
      {children}
    </View>
  );
}

type StatusProps = { isGranted: boolean; link?: { title: string; onPress: () => void } };

/** What the system says, and the way to change it. */
function Status({ isGranted, link }: StatusProps) {
  const styles = usePermissionsStyles();
  const { t } = useI18n();
  const { color } = isGranted ? styles.granted : styles.denied;
  return (
    <View style={styles.status}>
      <View style={[styles.badge, isGranted && styles.grantedBadge]}>
        <Icon name={isGranted ? 'checkmark' : 'close'} size={14} color={color} />
        <Text style={[styles.badgeText, { color }]}>
          {t(isGranted ? 'settings.permissions.granted' : 'settings.permissions.denied')}
        </Text>
      </View>
      {!isGranted && link && (
        <Pressable
          onPress={link.onPress}
          role="button"
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={styles.linkText}>{link.title}</Text>
        </Pressable>
      )}
    </View>
  );
}

const createPermissionsStyles = ({
  isDark,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    scroll: { flexGrow: 0 },
    content: { gap: spacing.lg, paddingBottom: spacing.sm },
    text: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 19 },
    note: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 17 },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    label: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    status: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    badge: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.sm,
      paddingVertical: 4,
      borderRadius: borderRadius.full,
      backgroundColor: colors.surface2,
    },
    grantedBadge: { backgroundColor: colors.successAlpha(0.14) },
    badgeText: { fontSize: fontSize.sm, lineHeight: 16, fontWeight: fontWeight.semibold },
    granted: { color: isDark ? '#2ecc71' : colors.successDark },
    denied: { color: colors.textMuted },
    link: { minHeight: 44, justifyContent: 'center' },
    linkText: {
      color: colors.primary,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
    pressed: { opacity: 0.75 },
  });

const usePermissionsStyles = makeStyles(createPermissionsStyles);
