import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import { RealsApi } from '../../reals/RealsApi';
import { Avatar } from '../../ui/Avatar';
import { ModerationList } from './ModerationList';

/** People whom one has blocked, in the feed or among the contacts. */
export function BlockedCreatorsScreen() {
  const { t } = useI18n();
  const fetchBlockedUsers = async () =>
    ((await RealsApi.read('blocked_users')).blocked_users ?? []).map((person) => ({
      id: person.user_id,
      title: person.username || t('settings.blockedCreators.unknownUser'),
      date: person.blocked_at,
      picture: <Avatar photo={getPhotoUrl(person.photo_url)} />,
    }));
  return (
    <ModerationList
      title={t('settings.blockedCreators.title')}
      dateLabel={t('settings.blockedCreators.blockedOn')}
      actionTitle={t('settings.blockedCreators.unblock')}
      empty={{
        icon: 'checkmark-circle-outline',
        title: t('settings.blockedCreators.emptyTitle'),
        text: t('settings.blockedCreators.emptyText'),
      }}
      load={fetchBlockedUsers}
      undo={(user_id) => RealsApi.write('unblock_creator', { user_id })}
    />
  );
}
