import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getPhotoUrl } from '../../../platform/mediaAddress';
import type { GroupRole, ModerationMember } from '../../../server/contracts/groups';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { PersonRow } from '../../PersonRow';
import { canDemote, canModerate, canPromote } from '../groupRules';
import { Badge } from '../RoleBadge';
import { PersonCard } from './PersonCard';

/** The same in both themes. */
const ROLE_BADGE_COLORS: Record<GroupRole, string> = {
  owner: '#FFD700',
  admin: '#0EA5E9',
  moderator: '#22c55e',
  member: '#9ca3af',
};

export type MemberAction = 'promote' | 'demote' | 'warn' | 'suspend' | 'lift' | 'kick' | 'ban';

type Tone = 'success' | 'warning' | 'info' | 'error';

const BUTTONS: Record<MemberAction, { icon: IconName; tone: Tone; text: ActionText }> = {
  promote: { icon: 'arrow-up-circle-outline', tone: 'success', text: 'promoteMember' },
  demote: { icon: 'arrow-down-circle-outline', tone: 'warning', text: 'demoteTitle' },
  warn: { icon: 'warning-outline', tone: 'warning', text: 'warnMember' },
  suspend: { icon: 'time-outline', tone: 'info', text: 'suspendMember' },
  lift: { icon: 'timer-outline', tone: 'info', text: 'liftSuspension' },
  kick: { icon: 'exit-outline', tone: 'error', text: 'kickTitle' },
  ban: { icon: 'ban-outline', tone: 'error', text: 'banMember' },
};

type ActionText =
  | 'promoteMember'
  | 'demoteTitle'
  | 'warnMember'
  | 'suspendMember'
  | 'liftSuspension'
  | 'kickTitle'
  | 'banMember';

function actionsFor(own: GroupRole, { role, is_suspended }: ModerationMember): MemberAction[] {
  if (!canModerate(own, role)) return [];
  return [
    ...(canPromote(own, role) ? (['promote'] as const) : []),
    ...(canDemote(own, role) ? (['demote'] as const) : []),
    'warn',
    is_suspended ? 'lift' : 'suspend',
    'kick',
    'ban',
  ];
}

type Props = {
  member: ModerationMember;
  myRole: GroupRole;
  isBusy: boolean;
  onAct: (member: ModerationMember, action: MemberAction) => void;
};

/** Somebody in the group, with what the person's own role lets them do. */
export function MemberCard({ member, myRole, isBusy, onAct }: Props) {
  const styles = useMemberCardStyles();
  const { colors } = useTheme().theme;
  const { t } = useI18n();
  const { pseudo_utilisateur: name, warn_count, is_suspended, suspended_until } = member;
  const actions = actionsFor(myRole, member);
  return (
    <PersonCard>
      <PersonRow
        photo={getPhotoUrl(member.profile_photo_url)}
        name={name}
        end={<Badge fill={ROLE_BADGE_COLORS[member.role]} text={member.role} />}
      >
        {warn_count > 0 && (
          <Text style={styles.warnings} numberOfLines={1}>
            {t('screens.groupModeration.warns', { count: warn_count })}
          </Text>
        )}
        {is_suspended && (
          <Text style={styles.suspension} numberOfLines={2}>
            {t('screens.groupModeration.suspendedUntil', { date: suspended_until ?? '' })}
          </Text>
        )}
      </PersonRow>
      {actions.length > 0 && (
        <View style={styles.actions}>
          {actions.map((action) => {
            const { icon, tone, text } = BUTTONS[action];
            const color = colors[tone];
            return (
              <Pressable
                key={action}
                onPress={() => onAct(member, action)}
                disabled={isBusy}
                role="button"
                aria-label={`${t(`screens.groupModeration.${text}`)}: ${name}`}
                aria-disabled={isBusy}
                style={({ pressed }) => [
                  styles.action,
                  { borderColor: `${color}55`, backgroundColor: `${color}18` },
                  (pressed || isBusy) && styles.dimmed,
                ]}
              >
                <Icon name={icon} size={18} color={color} />
              </Pressable>
            );
          })}
        </View>
      )}
    </PersonCard>
  );
}

const createMemberCardStyles = ({ colors, fontSize, isDark }: Theme) =>
  StyleSheet.create({
    warnings: { color: isDark ? colors.warningLight : colors.warningDark, fontSize: fontSize.sm },
    suspension: { color: isDark ? colors.errorLight : colors.errorDark, fontSize: fontSize.sm },
    actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 6 },
    action: {
      width: 44,
      height: 44,
      borderRadius: 12,
      borderWidth: 1,
      alignItems: 'center',
      justifyContent: 'center',
    },
    dimmed: { opacity: 0.5 },
  });

const useMemberCardStyles = makeStyles(createMemberCardStyles);
