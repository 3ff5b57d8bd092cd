import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getPhotoUrl } from '../../../platform/mediaAddress';
import type { ModerationBan, ModerationJoinRequest } from '../../../server/contracts/groups';
import { Button } from '../../../ui/Button';
import { formatShortDay } from '../../../ui/format/dates';
import { makeStyles, type Theme } from '../../../ui/theme';
import { PersonRow } from '../../PersonRow';
import { PersonCard } from './PersonCard';

const dayOf = (date: string) => {
  const time = new Date(date).getTime();
  return time ? formatShortDay(time) : '';
};

type RequestProps = {
  request: ModerationJoinRequest;
  isBusy: boolean;
  onApprove: () => void;
  onReject: () => void;
};

/** Somebody who asks to join. */
export function RequestCard({ request, isBusy, onApprove, onReject }: RequestProps) {
  const styles = useOutsiderStyles();
  const { t } = useI18n();
  const { pseudo_utilisateur: name } = request;
  const approve = t('common.buttons.approve');
  const reject = t('common.buttons.reject');
  return (
    <PersonCard>
      <PersonRow photo={getPhotoUrl(request.profile_photo_url)} name={name}>
        <Text style={styles.note}>
          {t('screens.groupModeration.requested', { date: dayOf(request.requested_at) })}
        </Text>
      </PersonRow>
      <View style={styles.buttons}>
        <Button
          isSmall
          kind="danger"
          title={reject}
          label={`${reject}: ${name}`}
          onPress={onReject}
          disabled={isBusy}
        />
        <Button
          isSmall
          title={approve}
          label={`${approve}: ${name}`}
          onPress={onApprove}
          busy={isBusy}
        />
      </View>
    </PersonCard>
  );
}

type BanProps = { ban: ModerationBan; isBusy: boolean; onUnban: () => void };

/** Somebody who can't come back. */
export function BanCard({ ban, isBusy, onUnban }: BanProps) {
  const styles = useOutsiderStyles();
  const { t } = useI18n();
  const unban = t('common.buttons.unban');
  return (
    <PersonCard>
      <PersonRow photo={getPhotoUrl(ban.profile_photo_url)} name={ban.pseudo_utilisateur}>
        {!!ban.reason && <Text style={styles.reason}>{ban.reason}</Text>}
        <Text style={styles.note}>
          {t('screens.groupModeration.bannedOn', {
            date: dayOf(ban.banned_at),
            by: ban.banned_by_name,
          })}
        </Text>
      </PersonRow>
      <View style={styles.buttons}>
        <Button
          isSmall
          kind="quiet"
          title={unban}
          label={`${unban}: ${ban.pseudo_utilisateur}`}
          onPress={onUnban}
          busy={isBusy}
        />
      </View>
    </PersonCard>
  );
}

const createOutsiderStyles = ({ colors, spacing, fontSize, isDark }: Theme) =>
  StyleSheet.create({
    note: { color: colors.textSecondary, fontSize: fontSize.sm },
    reason: { color: isDark ? colors.errorLight : colors.errorDark, fontSize: fontSize.md },
    buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.sm },
  });

const useOutsiderStyles = makeStyles(createOutsiderStyles);
