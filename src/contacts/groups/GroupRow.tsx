import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import type { GroupRecord } from '../../server/contracts/groups';
import { Avatar } from '../../ui/Avatar';
import { CountBadge } from '../../ui/CountBadge';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { circleNameLabel } from '../circles';
import { PressableCard } from '../PersonRow';
import { lastMessageDate, lastMessageText } from './groupRules';
import { RoleBadge } from './RoleBadge';

type Props = { group: GroupRecord; onOpen: (group: GroupRecord) => void };

/** A group with its last message, and how much of it hasn't been read. */
export const GroupRow = memo(function GroupRow({ group, onOpen }: Props) {
  const styles = useGroupRowStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const circle = group.type_cercle && circleNameLabel(t, group.type_cercle);
  return (
    <PressableCard onPress={() => onOpen(group)}>
      <View style={styles.row}>
        <Avatar photo={getAbsoluteMediaUrl(group.group_photo_url)} size={56} isGroup />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text style={styles.name} numberOfLines={1}>
              {group.name}
            </Text>
            <RoleBadge rank={group.my_role} />
          </View>
          <Text style={styles.preview} numberOfLines={1}>
            {lastMessageText(group, t)}
          </Text>
          <View style={styles.line}>
            <Icon name="people-outline" size={14} color={theme.colors.textSecondary} />
            <Text style={styles.note} numberOfLines={1}>
              {t('screens.groups.members', { count: group.member_count })}
              {!!circle && <Text style={styles.circle}>{` · ${circle}`}</Text>}
            </Text>
          </View>
        </View>
        <View style={styles.end}>
          <Text style={styles.note}>{lastMessageDate(group.last_message_date, Date.now(), t)}</Text>
          <CountBadge count={group.unread_count} isUnread />
        </View>
      </View>
    </PressableCard>
  );
});

const createGroupRowStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    texts: { flex: 1, minWidth: 0, gap: 3 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    name: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    preview: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 19 },
    note: { flexShrink: 1, color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 17 },
    circle: { color: colors.primary },
    end: { alignSelf: 'stretch', alignItems: 'flex-end', gap: 8, paddingTop: 3 },
  });

const useGroupRowStyles = makeStyles(createGroupRowStyles);
