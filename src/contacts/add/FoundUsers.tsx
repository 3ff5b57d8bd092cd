import { FlashList } from '@shopify/flash-list';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import type { FoundUser } from '../../server/contracts/contacts';
import { Icon } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { PersonRow } from '../PersonRow';
import { SHORTEST_QUERY, useUserSearch } from './useUserSearch';

type Props = { query: string; onChoose: (user: FoundUser) => void };

export function FoundUsers({ query, onChoose }: Props) {
  const styles = useFoundUsersStyles();
  const { theme } = useTheme();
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
        <View style={styles.row}>
          <PersonRow
            photo={getPhotoUrl(item.profile_photo_url, item.profilePhoto)}
            photoSize={44}
            name={item.pseudo_utilisateur}
            end={
              <Pressable
                onPress={() => onChoose(item)}
                role="button"
                aria-label={`${t('screens.contacts.sendRequest')}: ${item.pseudo_utilisateur}`}
                hitSlop={4}
                style={({ pressed }) => [styles.add, pressed && styles.pressed]}
              >
                <Icon name="person-add" size={16} color={theme.colors.textInverse} />
                <Text style={styles.addText}>{t('screens.contacts.sendRequest')}</Text>
              </Pressable>
            }
          >
            {!!item.email_utilisateur && (
              <Text style={styles.email} numberOfLines={1}>
                {item.email_utilisateur}
              </Text>
            )}
          </PersonRow>
        </View>
      )}
    />
  );
}

const createFoundUsersStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
  assets,
}: Theme) =>
  StyleSheet.create({
    row: { paddingVertical: spacing.sm },
    email: { color: colors.textSecondary, fontSize: fontSize.sm },
    add: {
      minHeight: 36,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs + 2,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.full,
      backgroundColor: assets.colors.authBorder,
    },
    addText: {
      color: colors.textInverse,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.semibold,
    },
    pressed: { opacity: 0.7 },
  });

const useFoundUsersStyles = makeStyles(createFoundUsersStyles);
