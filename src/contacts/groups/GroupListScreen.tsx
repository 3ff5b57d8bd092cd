import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { RefreshControl, View } from 'react-native';
import { useI18n } from '../../i18n';
import { GroupsApi } from '../../messaging/GroupsApi';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import type { GroupRecord } from '../../server/contracts/groups';
import { ContentState } from '../../ui/loading/ContentState';
import { ListLoadState } from '../../ui/loading/ListLoadState';
import { useListLoad } from '../../ui/loading/useListLoad';
import type { TalkRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { CardRow } from '../../ui/rows/CardRow';
import { GroupRow } from './GroupRow';
import { accentOf } from './groupRules';

/** The person's groups, the one with the latest message first. */
export function GroupListScreen() {
  const { t } = useI18n();
  const navigation = useNavigation<NativeStackNavigationProp<TalkRoutes, 'GroupList'>>();
  const room = useRoomBelow();
  const {
    data: groups,
    error,
    isRefreshing,
    refresh,
    reload,
  } = useListLoad(GroupsApi.getGroups, {
    name: 'groups',
    failedText: t('screens.groups.failed'),
  });

  const openGroup = (group: GroupRecord) =>
    navigation.navigate('GroupChat', {
      groupId: group.id,
      groupName: group.name,
      groupPhoto: getAbsoluteMediaUrl(group.group_photo_url) ?? '',
      groupAccentColor: accentOf(group),
    });
  const create = () => navigation.navigate('CreateGroup', {});

  return (
    <Page title={t('screens.groups.myGroups')} isList>
      {error || !groups ? (
        <ListLoadState error={error} retryTitle={t('screens.groups.retry')} onRetry={reload} />
      ) : (
        <FlashList
          data={groups}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <GroupRow group={item} onOpen={openGroup} />}
          ListHeaderComponent={
            <View style={{ paddingHorizontal: 16, paddingBottom: 12 }}>
              <CardRow
                icon="add-circle"
                title={t('screens.groups.createNew')}
                onPress={create}
                opens
              />
            </View>
          }
          ListEmptyComponent={
            <ContentState
              state="empty"
              icon="people-circle-outline"
              title={t('screens.groups.empty')}
              text={t('screens.groups.emptyDesc')}
              action={{ title: t('screens.groups.create'), icon: 'add', onPress: create }}
            />
          }
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: 8, paddingBottom: room + 16 }}
        />
      )}
    </Page>
  );
}
