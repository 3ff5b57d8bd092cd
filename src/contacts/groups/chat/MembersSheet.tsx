import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getPhotoUrl } from '../../../platform/mediaAddress';
import type { GroupMember } from '../../../server/contracts/groups';
import { Avatar } from '../../../ui/Avatar';
import { Sheet } from '../../../ui/layers/Sheet';
import { RoundButton } from '../../../ui/RoundButton';
import { makeStyles, type Theme } from '../../../ui/theme';
import { RoleBadge } from '../RoleBadge';

type Props = {
  visible: boolean;
  onClose: () => void;
  members: readonly GroupMember[];
  /** Nobody plays effects on themselves. */
  me: number;
  onTroll: (member: GroupMember) => void;
};

/** Who is in the group. */
export function MembersSheet({ visible, onClose, members, me, onTroll }: Props) {
  const { t } = useI18n();
  return (
    <Sheet visible={visible} onClose={onClose} title={t('screens.groupChat.members')} isTall>
      <View style={{ flex: 1 }}>
        <FlashList
          data={members}
          keyExtractor={({ id_utilisateur }) => String(id_utilisateur)}
          renderItem={({ item }) => (
            <MemberRow
              member={item}
              onTroll={item.id_utilisateur === me ? undefined : () => onTroll(item)}
            />
          )}
          showsVerticalScrollIndicator={false}
        />
      </View>
    </Sheet>
  );
}

function MemberRow({
  member,
  onTroll,
}: {
  member: GroupMember;
  onTroll: (() => void) | undefined;
}) {
  const styles = useMemberStyles();
  const { t } = useI18n();
  const { pseudo_utilisateur: name, is_online, is_owner, role } = member;
  return (
    <View style={styles.row}>
      <Avatar
        photo={getPhotoUrl(member.profile_photo_url)}
        size={44}
        isOnline={is_online}
        showsOffline
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
          {is_owner && <RoleBadge rank="owner" text={t('screens.groupChat.owner')} />}
          {!is_owner && role === 'admin' && (
            <RoleBadge rank="admin" text={t('screens.groupChat.admin')} />
          )}
        </View>
        <Text style={styles.state}>
          {t(is_online ? 'screens.talk.online' : 'screens.talk.offline')}
        </Text>
      </View>
      {onTroll && (
        <RoundButton icon="flash-outline" label={`Troll: ${name}`} onPress={onTroll} size={40} />
      )}
    </View>
  );
}

const createMemberStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 64 },
    texts: { flex: 1, minWidth: 0, gap: 2 },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    name: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.base,
      fontWeight: fontWeight.semibold,
    },
    state: { color: colors.textSecondary, fontSize: 13 },
  });

const useMemberStyles = makeStyles(createMemberStyles);
