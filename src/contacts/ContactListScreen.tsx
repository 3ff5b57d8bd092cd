import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type LanguageCode, useI18n } from '../i18n';
import type { CircleId, ContactRecord } from '../server/contracts/contacts';
import { AppBackground } from '../ui/AppBackground';
import { ListLoadState } from '../ui/loading/ListLoadState';
import { useListLoad } from '../ui/loading/useListLoad';
import type { TalkRoutes } from '../ui/navigation/routes';
import { FOOTER_HEIGHT } from '../ui/ScrollVisibility';
import { SearchField } from '../ui/SearchField';
import { StackHeader } from '../ui/StackHeader';
import { makeStyles, type Theme } from '../ui/theme';
import { ContactsApi } from './ContactsApi';
import { ContactsList } from './ContactsList';
import { filterContacts } from './contactFilter';
import { conversationWith } from './conversationWith';
import { PersonCard } from './PersonCard';

/** A circle's name inside a sentence: German alone writes nouns with a capital. */
const inSentence = (label: string, language: LanguageCode) =>
  language === 'de' ? label : label.toLowerCase();

/** The contacts of one circle, and whether they are there. */
export function ContactListScreen() {
  const styles = useContactListStyles();
  const { t, language } = useI18n();
  const navigation = useNavigation<NativeStackNavigationProp<TalkRoutes, 'ContactList'>>();
  const { circleType, circleLabel } = useRoute<RouteProp<TalkRoutes, 'ContactList'>>().params;
  const {
    data: contacts,
    error,
    isRefreshing,
    refresh,
    reload,
  } = useListLoad(() => ContactsApi.getContacts(circleType as CircleId), {
    name: 'contacts',
    failedText: t('screens.contacts.failed'),
    subject: circleType,
  });
  const [search, setSearch] = useState('');

  const openConversation = (contact: ContactRecord) =>
    navigation.navigate('Conversation', conversationWith(contact));

  const list = () => {
    if (error || !contacts)
      return (
        <ListLoadState error={error} retryTitle={t('screens.contacts.retry')} onRetry={reload} />
      );
    return (
      <>
        <View style={styles.search}>
          <SearchField
            placeholder={t('screens.contacts.search')}
            value={search}
            onChangeText={setSearch}
          />
        </View>
        <ContactsList
          contacts={filterContacts(contacts, { search: search.trim() && search })}
          filter={search}
          renderContact={(contact) => <PresenceRow contact={contact} onOpen={openConversation} />}
          emptyText={
            search
              ? t('screens.contacts.noMatch')
              : t('screens.contacts.noContactsForCircle', {
                  circle: inSentence(circleLabel, language),
                })
          }
          roomBelow={FOOTER_HEIGHT + 16}
          isRefreshing={isRefreshing}
          onRefresh={refresh}
        />
      </>
    );
  };

  return (
    <AppBackground>
      <StackHeader title={circleLabel} />
      <View style={styles.main} role="main">
        {list()}
      </View>
    </AppBackground>
  );
}

type RowProps = { contact: ContactRecord; onOpen: (contact: ContactRecord) => void };

const PresenceRow = memo(function PresenceRow({ contact, onOpen }: RowProps) {
  const styles = useContactListStyles();
  const { t } = useI18n();
  const { is_online, is_orvin } = contact;
  const status = is_orvin ? 'orvinAssistant' : is_online ? 'online' : 'offline';
  return (
    <PersonCard contact={contact} onPress={() => onOpen(contact)} showsOffline>
      <Text style={styles.status}>{t(`screens.talk.${status}`)}</Text>
    </PersonCard>
  );
});

const createContactListStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    main: { flex: 1 },
    search: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
    status: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 19 },
  });

const useContactListStyles = makeStyles(createContactListStyles);
