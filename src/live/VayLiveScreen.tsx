import { useCallback, useState } from 'react';
import {
  Alert,
  RefreshControl,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useI18n } from '../i18n';
import type { LiveRoom } from '../server/contracts/live.ts';
import { ContentState } from '../ui/loading/ContentState';
import { openRoute } from '../ui/navigation/navigate';
import { Page } from '../ui/page/Page';
import { useRoomBelow } from '../ui/page/roomBelow';
import { SearchField } from '../ui/SearchField';
import { useTheme } from '../ui/theme';
import { Hero } from './discover/Hero';
import { PasswordDialog } from './discover/PasswordDialog';
import { RoomCard } from './discover/RoomCard';
import { RoomRow } from './discover/RoomRow';
import { StreamerStrip } from './discover/StreamerStrip';
import { useLives } from './discover/useLives';
import { ImmersiveLiveFeed } from './watch/ImmersiveLiveFeed';
import { isEvent, isOpen, searchRooms } from './watch/rooms';

const SIDE = 16;
const GAP = 12;

/** Finds the lives that are on now and opens them. */
export function VayLiveScreen() {
  const { t } = useI18n();
  const { theme } = useTheme();
  const { width } = useWindowDimensions();
  const below = useRoomBelow();
  const { lives, hasFailed, isRefreshing, refresh } = useLives();
  const [search, setSearch] = useState('');
  const [watched, setWatched] = useState<string | null>(null);
  const [asked, setAsked] = useState<LiveRoom | null>(null);

  const unlock = useCallback(
    (room: LiveRoom) => {
      if (isEvent(room)) Alert.alert(t('vayLive.feed.eventTitle'), t('vayLive.feed.eventMsg'));
      else setAsked(room);
    },
    [t],
  );
  const open = (room: LiveRoom) => (isOpen(room) ? setWatched(room.room_code) : unlock(room));
  const goLive = () => openRoute('GoLive');
  const close = useCallback(() => setWatched(null), []);

  const rooms = lives?.rooms ?? [];
  const hero = lives?.featured[0] ?? rooms[0];
  const top = (lives?.top ?? []).flatMap((code) => rooms.filter((one) => one.room_code === code));
  const found = searchRooms(rooms, search);

  const content = !lives ? (
    hasFailed ? (
      <ContentState
        state="failed"
        title={t('common.errors.noConnection')}
        action={{ title: t('common.labels.tryAgain'), onPress: () => void refresh() }}
      />
    ) : (
      <ContentState state="loading" />
    )
  ) : search ? (
    found.length ? (
      <View style={styles.grid}>
        {found.map((room) => (
          <RoomCard
            key={room.room_code}
            room={room}
            width={Math.floor((width - 2 * SIDE - GAP) / 2)}
            onPress={open}
          />
        ))}
      </View>
    ) : (
      <ContentState state="empty" icon="videocam-off-outline" title={t('vayLive.noResults')} />
    )
  ) : !hero ? (
    <ContentState
      state="empty"
      icon="radio-outline"
      title={t('vayLive.noLive')}
      action={{ title: t('vayLive.goLive'), onPress: goLive }}
    />
  ) : (
    <>
      <Hero room={hero} onPress={open} />
      <StreamerStrip rooms={rooms} onPress={open} onGoLive={goLive} />
      <RoomRow
        icon="flash"
        color={theme.colors.primary}
        title={t('vayLive.liveNow')}
        rooms={rooms.filter((room) => !isEvent(room))}
        onPress={open}
      />
      <RoomRow
        icon="ticket"
        color="#8b5cf6"
        title={t('vayLive.discover.eventsRow')}
        rooms={rooms.filter(isEvent)}
        onPress={open}
      />
      <RoomRow
        icon="trophy"
        color="#d4a017"
        title={t('vayLive.discover.topRow')}
        rooms={top}
        onPress={open}
      />
    </>
  );

  return (
    <Page
      title="VAY · LIVE"
      isList
      rightOverride={{ icon: 'radio', label: t('vayLive.goLive'), onPress: goLive }}
      head={
        <View style={styles.search}>
          <SearchField
            placeholder={t('vayLive.searchPlaceholder')}
            value={search}
            onChangeText={setSearch}
          />
        </View>
      }
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <RefreshControl refreshing={isRefreshing} onRefresh={() => void refresh()} />
        }
        contentContainerStyle={{ flexGrow: 1, paddingBottom: below + SIDE }}
      >
        {content}
      </ScrollView>
      <PasswordDialog
        room={asked}
        onClose={() => setAsked(null)}
        onJoined={async (room) => {
          await refresh();
          setWatched(room.room_code);
        }}
      />
      <ImmersiveLiveFeed first={watched} rooms={rooms} onUnlock={unlock} onClose={close} />
    </Page>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: SIDE, paddingBottom: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, padding: SIDE },
});
