import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import type { NotificationFilter } from '../../server/contracts/notifications';
import { ChipRow } from '../../ui/ChipRow';
import { Icon } from '../../ui/icons/Icon';
import { ActionSheet } from '../../ui/layers/ActionSheet';
import { ContentState } from '../../ui/loading/ContentState';
import { openRoute } from '../../ui/navigation/navigate';
import { Page } from '../../ui/page/Page';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { NotificationCard } from './NotificationCard';
import { composeText, groupRows, lookOf, type NotificationRow, timeAgo } from './rows';
import { useNotifications } from './useNotifications';

/** What others did that concerns the person, and the way to each of it. */
export function NotificationsScreen() {
  const styles = useNotificationsStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const room = useRoomBelow();
  const [filter, setFilter] = useState<NotificationFilter>('all');
  const [menu, setMenu] = useState<NotificationRow | null>(null);
  const { items, loading, refresh, loadMore, markRead, markAllRead, mute } =
    useNotifications(filter);

  const markAllTitle = t('screens.notifications.markAllRead');
  // Long languages leave no room for the words beside the title of a small phone.
  const isTight = useWindowDimensions().width < 400 && markAllTitle.length > 16;

  const handlePress = (row: NotificationRow) => {
    markRead(row.members);
    const target = lookOf(row.type).open(row.actor.id);
    if (target) openRoute(...target);
  };

  const list = () => {
    if (loading === 'first') return <ContentState state="loading" />;
    if (items.length === 0)
      return (
        <ContentState
          state="empty"
          icon="notifications-off-outline"
          title={t('screens.notifications.empty')}
        />
      );
    const now = Date.now();
    return (
      <FlashList
        data={groupRows(items)}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <NotificationCard
            actorName={item.actor.name}
            actorPhotoUrl={getPhotoUrl(item.actor.photo_url)}
            actionText={composeText(item, t)}
            preview={item.preview}
            timeText={timeAgo(item.created_at, now, t)}
            isRead={!!item.is_read}
            iconName={lookOf(item.type).icon}
            onPress={() => handlePress(item)}
            onMenu={() => setMenu(item)}
          />
        )}
        contentContainerStyle={{ paddingBottom: room + 16 }}
        refreshing={loading === 'refresh'}
        onRefresh={refresh}
        onEndReached={loadMore}
        onEndReachedThreshold={0.4}
        ListFooterComponent={
          loading === 'more' ? (
            <ActivityIndicator color={theme.colors.primary} style={styles.more} />
          ) : null
        }
      />
    );
  };

  return (
    <Page
      title={t('screens.notifications.title')}
      isList
      end={
        <View style={styles.end}>
          <Pressable
            onPress={markAllRead}
            role="button"
            aria-label={markAllTitle}
            style={({ pressed }) => [
              isTight ? styles.settings : styles.markAll,
              pressed && styles.pressed,
            ]}
          >
            {isTight ? (
              <Icon name="checkmark-done" size={22} color={theme.colors.primary} />
            ) : (
              <Text style={styles.markAllText} numberOfLines={2}>
                {markAllTitle}
              </Text>
            )}
          </Pressable>
          <Pressable
            onPress={() => openRoute('NotificationPrefs')}
            role="button"
            aria-label={t('screens.notifPrefs.title')}
            style={({ pressed }) => [styles.settings, pressed && styles.pressed]}
          >
            <Icon name="settings-outline" size={22} color={theme.colors.textMuted} />
          </Pressable>
        </View>
      }
      head={
        <View style={styles.filters}>
          <ChipRow
            chips={[
              { value: 'all', label: t('screens.notifications.filters.all') },
              { value: 'my_posts', label: t('screens.notifications.filters.myPosts') },
              { value: 'mentions', label: t('screens.notifications.filters.mentions') },
            ]}
            selected={filter}
            onSelect={setFilter}
          />
        </View>
      }
    >
      {list()}
      <RowMenu row={menu} onClose={() => setMenu(null)} onMute={mute} onRead={markRead} />
    </Page>
  );
}

type MenuProps = {
  row: NotificationRow | null;
  onClose: () => void;
  onMute: (actor: number) => void;
  onRead: (members: NotificationRow['members']) => void;
};

function RowMenu({ row, onClose, onMute, onRead }: MenuProps) {
  const { t } = useI18n();
  const shown = useLastValue(row);
  if (!shown) return null;
  const { actor, is_read, members } = shown;
  return (
    <ActionSheet
      visible={row !== null}
      onClose={onClose}
      title={`${actor.name} ${composeText(shown, t)}`}
      actions={[
        ...(actor.id
          ? [
              {
                icon: 'volume-mute-outline',
                title: t('screens.notifications.mute'),
                onPress: () => onMute(Number(actor.id)),
              } as const,
            ]
          : []),
        ...(is_read
          ? []
          : [
              {
                icon: 'checkmark-done',
                title: t('screens.notifications.markThisRead'),
                onPress: () => onRead(members),
              } as const,
            ]),
        { icon: 'close', title: t('common.cancel'), onPress: () => {} },
      ]}
    />
  );
}

const createNotificationsStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    filters: { paddingBottom: spacing.sm },
    end: { flexDirection: 'row', alignItems: 'center' },
    // The first to give way in long languages.
    markAll: { maxWidth: 112, minHeight: 44, justifyContent: 'center' },
    markAllText: {
      color: colors.primary,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
      textAlign: 'right',
    },
    settings: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.75 },
    more: { margin: spacing.lg },
  });

const useNotificationsStyles = makeStyles(createNotificationsStyles);
