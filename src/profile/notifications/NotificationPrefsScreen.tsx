import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import type {
  NotificationChannel,
  NotificationPreferences,
} from '../../server/contracts/notifications';
import { ContentState } from '../../ui/loading/ContentState';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { Segments } from '../../ui/Segments';
import { makeStyles, type Theme } from '../../ui/theme';
import { NotificationsApi } from '../NotificationsApi';

const TYPES = [
  'real_post',
  'live_start',
  'event_created',
  'reaction',
  'comment',
  'reply',
  'follow',
  'contact_accepted',
] as const;

const CHANNELS = ['push', 'inapp', 'off'] as const;

/** How each kind of news reaches the person. The back end keeps and obeys it. */
export function NotificationPrefsScreen() {
  const styles = useNotificationPrefsStyles();
  const { t } = useI18n();
  const isFocused = useIsFocused();
  const [prefs, setPrefs] = useState<NotificationPreferences | null>(null);
  useEffect(() => {
    if (!isFocused) return;
    let isCurrent = true;
    void NotificationsApi.getPrefs().then((stored) => isCurrent && setPrefs(stored));
    return () => {
      isCurrent = false;
      setPrefs(null);
    };
  }, [isFocused]);

  const setChannel = (type: (typeof TYPES)[number], channel: NotificationChannel) => {
    setPrefs((before) => ({ ...before, [type]: channel }));
    void NotificationsApi.setPref(type, channel);
  };

  return (
    <Page title={t('screens.notifPrefs.title')} end={null} isList={!prefs}>
      {prefs ? (
        <>
          <Text style={styles.hint}>{t('screens.notifPrefs.hint')}</Text>
          {TYPES.map((type) => (
            <Card key={type}>
              <Text style={styles.title} role="heading" aria-level={2}>
                {t(`screens.notifPrefs.type.${type}`)}
              </Text>
              <Segments
                label={t(`screens.notifPrefs.type.${type}`)}
                segments={CHANNELS.map((value) => ({
                  value,
                  label: t(`screens.notifPrefs.${value}`),
                }))}
                selected={prefs[type] || 'push'}
                onSelect={(channel) => setChannel(type, channel)}
              />
            </Card>
          ))}
        </>
      ) : (
        <ContentState state="loading" />
      )}
    </Page>
  );
}

const createNotificationPrefsStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    hint: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    title: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
  });

const useNotificationPrefsStyles = makeStyles(createNotificationPrefsStyles);
