import { FlashList } from '@shopify/flash-list';
import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import type { FoundUser } from '../../server/contracts/contacts';
import { Avatar } from '../../ui/Avatar';
import { Button } from '../../ui/Button';
import { ContentState } from '../../ui/loading/ContentState';
import { ListRow } from '../../ui/rows/ListRow';
import { SHORTEST_QUERY, useUserSearch } from './useUserSearch';

type Props = { query: string; onChoose: (user: FoundUser) => void };

export function FoundUsers({ query, onChoose }: Props) {
  const { t } = useI18n();
  const { users, isSearching, failure } = useUserSearch(query);

  if (users.length === 0) {
    if (query.length < SHORTEST_QUERY)
      return (
        <ContentState
          state="empty"
          icon="person-add-outline"
          title={t('screens.contacts.searchPlaceholder')}
        />
      );
    if (isSearching) return <ContentState state="loading" />;
    return (
      <ContentState
        state="empty"
        icon="search-outline"
        title={t('screens.contacts.noResults')}
        text={failure}
      />
    );
  }
  return (
    <FlashList
      data={users}
      keyExtractor={({ id_utilisateur }) => String(id_utilisateur)}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item }) => (
        <ListRow
          picture={
            <Avatar photo={getPhotoUrl(item.profile_photo_url, item.profilePhoto)} size={44} />
          }
          title={item.pseudo_utilisateur}
          subtitle={item.email_utilisateur}
          action={
            <Button
              isSmall
              icon="person-add"
              title={t('screens.contacts.sendRequest')}
              label={`${t('screens.contacts.sendRequest')}: ${item.pseudo_utilisateur}`}
              onPress={() => onChoose(item)}
            />
          }
        />
      )}
    />
  );
}
