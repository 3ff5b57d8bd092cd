import { type RouteProp, useRoute } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { type ReactElement, useState } from 'react';
import { Alert, RefreshControl, StyleSheet, Text, View } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import { GroupsApi } from '../../messaging/GroupsApi';
import type { ModerationMember } from '../../server/contracts/groups';
import type { IconName } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { ListLoadState } from '../../ui/loading/ListLoadState';
import type { MainRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { Segments } from '../../ui/Segments';
import { makeStyles, type Theme } from '../../ui/theme';
import { ActionDialog, type DialogAction } from './moderation/ActionDialog';
import { type MemberAction, MemberCard } from './moderation/MemberCard';
import { BanCard, RequestCard } from './moderation/OutsiderCards';
import { useModeration } from './moderation/useModeration';

type Tab = 'members' | 'pending' | 'banned';

const EMPTY: Record<Tab, { icon: IconName; text: TextKey }> = {
  members: { icon: 'people-outline', text: 'screens.groupModeration.noMembers' },
  pending: { icon: 'time-outline', text: 'screens.groupModeration.noPending' },
  banned: { icon: 'ban-outline', text: 'screens.groupModeration.noBanned' },
};

/** Where those who look after a group keep it in order. */
export function GroupModerationScreen() {
  const styles = useGroupModerationStyles();
  const { t } = useI18n();
  const { params } = useRoute<RouteProp<MainRoutes, 'GroupModeration'>>();
  const { groupName = '' } = params;
  const groupId = Number(params.groupId);
  const moderation = useModeration(groupId);
  const { data, error, act, busy } = moderation;
  const [tab, setTab] = useState<Tab>('members');
  const [asked, setAsked] = useState<{
    member: ModerationMember;
    action: DialogAction;
    key: number;
  }>();
  const [isAsking, setAsking] = useState(false);

  const confirm = (what: 'demote' | 'kick' | 'reject' | 'unban', name: string, step: () => void) =>
    Alert.alert(
      t(`screens.groupModeration.${what}Title`),
      t(`screens.groupModeration.${what}Confirm`, { name }),
      [
        { text: t('common.buttons.cancel'), style: 'cancel' },
        { text: t('common.buttons.confirm'), style: 'destructive', onPress: step },
      ],
    );

  const actOn = (member: ModerationMember, action: MemberAction) => {
    const { id_utilisateur: id, pseudo_utilisateur: name } = member;
    switch (action) {
      case 'promote':
        return act(id, action, async (key) => {
          const { new_role: role } = await GroupsApi.promoteMember(groupId, id, { key });
          return t('screens.groupModeration.promoted', { role });
        });
      case 'demote':
        return confirm(action, name, () =>
          act(id, action, async (key) => {
            const { new_role: role } = await GroupsApi.demoteMember(groupId, id, { key });
            return t('screens.groupModeration.demoted', { role });
          }),
        );
      case 'lift':
        return act(id, action, async (key) => {
          await GroupsApi.unsuspendMember(groupId, id, { key });
          return t('screens.groupModeration.unsuspended');
        });
      case 'kick':
        return confirm(action, name, () =>
          act(id, action, async (key) => {
            await GroupsApi.kickMember(groupId, id, { key });
            return t('screens.groupModeration.kicked');
          }),
        );
      default:
        // Each opening starts with an empty reason.
        setAsked((before) => ({ member, action, key: (before?.key ?? 0) + 1 }));
        setAsking(true);
    }
  };

  const renderList = <Entry,>(
    entries: readonly Entry[] = [],
    keyOf: (entry: Entry) => number,
    render: (entry: Entry) => ReactElement,
  ) => (
    <PeopleList
      key={tab}
      entries={entries}
      keyOf={keyOf}
      render={render}
      empty={EMPTY[tab]}
      isRefreshing={moderation.isRefreshing}
      onRefresh={moderation.refresh}
    />
  );
  const list = () => {
    if (!data)
      return (
        <ListLoadState
          error={error}
          retryTitle={t('common.labels.tryAgain')}
          onRetry={moderation.reload}
        />
      );
    if (tab === 'members')
      return renderList(
        data.members,
        ({ id_utilisateur }) => id_utilisateur,
        (member) => (
          <MemberCard
            member={member}
            myRole={data.myRole}
            isBusy={busy.includes(member.id_utilisateur)}
            onAct={actOn}
          />
        ),
      );
    if (tab === 'pending')
      return renderList(
        data.pending,
        ({ id }) => id,
        (request) => (
          <RequestCard
            request={request}
            isBusy={busy.includes(request.user_id)}
            onApprove={() =>
              act(request.user_id, 'approve', async (key) => {
                await GroupsApi.approveJoinRequest(groupId, request.user_id, { key });
                return t('screens.groupModeration.approved');
              })
            }
            onReject={() =>
              confirm('reject', request.pseudo_utilisateur, () =>
                act(request.user_id, 'reject', async (key) => {
                  await GroupsApi.rejectJoinRequest(groupId, request.user_id, { key });
                  return undefined;
                }),
              )
            }
          />
        ),
      );
    return renderList(
      data.banned,
      ({ id }) => id,
      (ban) => (
        <BanCard
          ban={ban}
          isBusy={busy.includes(ban.user_id)}
          onUnban={() =>
            confirm('unban', ban.pseudo_utilisateur, () =>
              act(ban.user_id, 'unban', async (key) => {
                await GroupsApi.unbanMember(groupId, ban.user_id, { key });
                return t('screens.groupModeration.unbanned');
              }),
            )
          }
        />
      ),
    );
  };

  const count = (name: Tab) => data?.counts?.[name] ?? 0;
  return (
    <Page
      title={t('screens.groupModeration.title')}
      end={null}
      isList
      head={
        <View style={styles.head}>
          <Text style={styles.name} numberOfLines={1}>
            {groupName}
          </Text>
          <Segments
            segments={[
              {
                value: 'members',
                label: `${t('screens.groupModeration.members')} ${count('members')}`,
              },
              {
                value: 'pending',
                label: `${t('screens.groupModeration.pending')} ${count('pending')}`,
              },
              {
                value: 'banned',
                label: `${t('screens.groupModeration.tabBanned')} ${count('banned')}`,
              },
            ]}
            selected={tab}
            onSelect={setTab}
          />
        </View>
      }
    >
      {list()}
      {asked && (
        <ActionDialog
          {...asked}
          key={asked.key}
          groupId={groupId}
          visible={isAsking}
          onClose={() => setAsking(false)}
          perform={moderation.perform}
        />
      )}
    </Page>
  );
}

type ListProps<Entry> = {
  entries: readonly Entry[];
  keyOf: (entry: Entry) => number;
  render: (entry: Entry) => ReactElement;
  empty: { icon: IconName; text: TextKey };
  isRefreshing: boolean;
  onRefresh: () => void;
};

function PeopleList<Entry>({
  entries,
  keyOf,
  render,
  empty,
  isRefreshing,
  onRefresh,
}: ListProps<Entry>) {
  const { t } = useI18n();
  const room = useRoomBelow();
  return (
    <FlashList
      data={entries}
      keyExtractor={(entry) => String(keyOf(entry))}
      renderItem={({ item }) => render(item)}
      ListEmptyComponent={<ContentState state="empty" icon={empty.icon} title={t(empty.text)} />}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: 12, paddingBottom: room + 16 }}
    />
  );
}

const createGroupModerationStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    head: { gap: spacing.md, paddingHorizontal: spacing.lg },
    name: { color: colors.textMuted, fontSize: fontSize.md, textAlign: 'center' },
  });

const useGroupModerationStyles = makeStyles(createGroupModerationStyles);
