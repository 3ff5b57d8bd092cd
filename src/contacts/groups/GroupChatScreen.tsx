import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { useI18n } from '../../i18n';
import { Thread, TrollEffects, TrollPicker } from '../../messaging/groupTalk';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import type { GroupMember } from '../../server/contracts/groups';
import { openRoute } from '../../ui/navigation/navigate';
import type { TalkRoutes } from '../../ui/navigation/routes';
import { AccentTheme, useTheme } from '../../ui/theme';
import { parseGroupCallInvite } from './chat/callInvite';
import { GroupCallCard } from './chat/GroupCallCard';
import { GroupHeader } from './chat/GroupHeader';
import { groupSource } from './chat/groupSource';
import { MembersSheet } from './chat/MembersSheet';
import { useGroup } from './chat/useGroup';
import { useGroupCall } from './chat/useGroupCall';
import { useGroupTrolls } from './chat/useGroupTrolls';
import { accentOf } from './groupRules';

export function GroupChatScreen() {
  const { params } = useRoute<RouteProp<TalkRoutes, 'GroupChat'>>();
  const groupId = Number(params.groupId);
  const { group, members } = useGroup(groupId);
  return (
    <AccentTheme color={group ? accentOf(group) : params.groupAccentColor}>
      <GroupTalk
        key={groupId}
        groupId={groupId}
        name={group?.name ?? params.groupName ?? ''}
        members={members}
        isPublic={group?.is_private === false}
        mayModerate={!!group && group.my_role !== 'member'}
        picture={group?.theme_enabled ? getAbsoluteMediaUrl(group.theme_background) : null}
      />
    </AccentTheme>
  );
}

type Props = {
  groupId: number;
  name: string;
  members: readonly GroupMember[];
  isPublic: boolean;
  mayModerate: boolean;
  picture: string | null;
};

function GroupTalk({ groupId, name, members, isPublic, mayModerate, picture }: Props) {
  const { t } = useI18n();
  const { theme } = useTheme();
  const { user } = useAuth();
  const me = Number(user?.id_utilisateur ?? user?.user_id) || 0;
  const [source] = useState(() => groupSource(groupId, t('screens.groupChat.unknown')));
  const [shows, setShows] = useState<'members' | GroupMember | null>(null);
  const call = useGroupCall(groupId, name, me);
  const { playing, end } = useGroupTrolls(members);
  const target = typeof shows === 'object' ? shows : null;
  const ground = picture ? theme.colors.primaryAlpha(0.3) : undefined;

  const actions = [
    ...(mayModerate
      ? [
          {
            icon: 'settings-outline' as const,
            label: t('screens.groupModeration.title'),
            onPress: () => openRoute('GroupModeration', { groupId, groupName: name }),
          },
        ]
      : []),
    ...(isPublic
      ? []
      : [
          {
            icon: 'call-outline' as const,
            label: t('screens.call.audio'),
            onPress: () => call('audio'),
          },
          {
            icon: 'videocam-outline' as const,
            label: t('screens.call.video'),
            onPress: () => call('video'),
          },
        ]),
    {
      icon: 'people-outline' as const,
      label: t('screens.groupChat.members'),
      onPress: () => setShows('members'),
    },
  ];

  return (
    <>
      <Thread
        source={source}
        header={<GroupHeader title={name} actions={actions} ground={ground} />}
        backdrop={picture && <Backdrop picture={picture} />}
        barGround={ground}
        emptyText={t('screens.groupChat.emptyDesc')}
        drawText={(text, isMine) => {
          const invite = parseGroupCallInvite(text, name);
          return invite && <GroupCallCard invite={invite} isMine={isMine} />;
        }}
      />
      <MembersSheet
        visible={shows === 'members'}
        onClose={() => setShows(null)}
        members={members}
        me={me}
        onTroll={setShows}
      />
      {target && (
        <TrollPicker
          visible
          targetUserId={target.id_utilisateur}
          targetUserName={target.pseudo_utilisateur}
          onClose={() => setShows(null)}
          onSent={(item) => console.log('Troll sent:', item)}
        />
      )}
      {playing && (
        <TrollEffects
          key={playing.key}
          effect={playing.client_effect ?? 'shake'}
          effectParams={playing.effect_params}
          title={playing.title}
          senderName={playing.senderName}
          onComplete={end}
        />
      )}
    </>
  );
}

/** The group's own picture, under a veil that keeps the messages readable. */
function Backdrop({ picture }: { picture: string }) {
  return (
    <View style={styles.fill}>
      <Image source={{ uri: picture }} resizeMode="cover" style={styles.fill} />
      <View style={[styles.fill, styles.veil]} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.42)' },
});
