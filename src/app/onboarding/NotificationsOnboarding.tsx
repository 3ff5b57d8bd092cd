import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { loadScreenTexts, useI18n } from '../../i18n';
import { keyValueStore } from '../../platform/keyValueStore';
import { pushModule } from '../../platform/nativeModules';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { InfoBubble } from '../../ui/layers/InfoBubble';
import { Layer } from '../../ui/layers/Layer';
import { PermissionsService } from '../../ui/PermissionsService';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

const DONE_KEY = '@vay_notif_onboarding_done';

const markDone = () => keyValueStore.set(DONE_KEY, '1').catch(() => {});

/** Whether to ask, with the texts for it at hand: it may show before anybody has signed in. */
async function isNeeded(): Promise<boolean> {
  // Nothing could keep the promise, and a later build that can will ask.
  if (!pushModule || (await keyValueStore.get(DONE_KEY)) === '1') return false;
  const status = await PermissionsService.osStatusNotifications();
  if (status === 'granted' && (await PermissionsService.isBatteryUnrestricted())) {
    await markDone();
    return false;
  }
  await loadScreenTexts();
  return true;
}

/** Asks once for what messages need to reach a closed app. */
export function NotificationsOnboarding() {
  const styles = useNotificationsOnboardingStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [isVisible, setVisible] = useState(false);
  const [isBusy, setBusy] = useState(false);

  useEffect(() => {
    // When the check fails it is made again at the next start.
    isNeeded().then(setVisible, () => {});
  }, []);

  const finish = () => {
    void markDone();
    setVisible(false);
  };

  const enable = async () => {
    setBusy(true);
    await PermissionsService.requestNotifications();
    await PermissionsService.requestBatteryUnrestricted();
    setBusy(false);
    finish();
  };

  const title = t('settings.permissions.onboardTitle');
  const later = t('settings.permissions.onboardLater');
  return (
    <Layer visible={isVisible} onClose={finish} label={title}>
      <View style={styles.layer}>
        <View style={styles.card}>
          <View style={styles.header}>
            <View style={styles.bell}>
              <Icon name="notifications" size={24} color={theme.colors.primary} />
            </View>
            <Text style={styles.title} role="heading">
              {title}
            </Text>
          </View>
          <View style={styles.body}>
            <Text style={styles.message}>{t('settings.permissions.onboardMessage')}</Text>
            <InfoBubble
              title={t('settings.permissions.batteryInfoTitle')}
              text={t('settings.permissions.batteryInfo')}
              size={20}
            />
          </View>
          <Button
            title={t('settings.permissions.onboardEnable')}
            icon="checkmark-circle"
            busy={isBusy}
            onPress={enable}
          />
          <Pressable
            style={({ pressed }) => [styles.later, pressed && styles.pressed]}
            onPress={finish}
            disabled={isBusy}
            role="button"
            aria-label={later}
            aria-disabled={isBusy}
          >
            <Text style={styles.laterLabel}>{later}</Text>
          </Pressable>
        </View>
      </View>
    </Layer>
  );
}

const createNotificationsOnboardingStyles = ({
  colors,
  spacing,
  fontSize,
  fontWeight,
  borderRadius,
  shadows,
  isDark,
}: Theme) =>
  StyleSheet.create({
    layer: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.xl,
      backgroundColor: isDark ? 'rgba(0, 0, 0, 0.72)' : 'rgba(0, 0, 0, 0.5)',
    },
    card: {
      width: '100%',
      maxWidth: 420,
      padding: spacing.xl,
      paddingBottom: spacing.md,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgCard,
      ...shadows.xl,
    },
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    bell: {
      width: 48,
      height: 48,
      borderRadius: borderRadius.lg,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.14),
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.xl,
      fontWeight: fontWeight.bold,
    },
    body: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      gap: spacing.sm,
      marginVertical: spacing.lg,
    },
    message: { flex: 1, color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 21 },
    later: { minHeight: 44, marginTop: spacing.xs, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },
    laterLabel: { color: colors.textMuted, fontSize: fontSize.md, fontWeight: fontWeight.medium },
  });

const useNotificationsOnboardingStyles = makeStyles(createNotificationsOnboardingStyles);
