import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../i18n';
import type { ContactRecord } from '../server/contracts/contacts';
import { AppBackground } from '../ui/AppBackground';
import { VaySpinner } from '../ui/layers/VaySpinner';
import { ListLoadState } from '../ui/loading/ListLoadState';
import { openRoute } from '../ui/navigation/navigate';
import type { TalkRoutes } from '../ui/navigation/routes';
import { SearchField } from '../ui/SearchField';
import { makeStyles, type Theme } from '../ui/theme';
import { MenuNav } from '../ui/topBar';
import { AddContactSheet } from './add/AddContactSheet';
import { useContactRequest } from './add/useContactRequest';
import { CircleTabs } from './CircleTabs';
import { ContactActionsSheet } from './ContactActionsSheet';
import { ContactRow } from './ContactRow';
import { ContactsList } from './ContactsList';
import { ALL_CIRCLES, filterContacts } from './contactFilter';
import { conversationWith } from './conversationWith';
import { FloatingButton } from './FloatingButton';
import { InvitationPrompt } from './invitation/InvitationPrompt';
import { shareInvitation } from './invitation/shareInvitation';
import { useInvitation } from './invitation/useInvitation';
import { RequestCard } from './RequestCard';
import { useContactActions } from './useContactActions';
import { useContacts } from './useContacts';
import { useRouteRequests } from './useRouteRequests';

/** The last row scrolls clear of the floating buttons. */
const ROOM_BELOW = 104;
const NOTHING = { contacts: [], types: [], received: [], sent: [] };

export function AllContactsScreen() {
  const styles = useAllContactsStyles();
  const { t } = useI18n();
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation<NativeStackNavigationProp<TalkRoutes, 'AllContacts'>>();
  const { data, error, isRefreshing, refresh, reload } = useContacts();
  const { contacts, types, received, sent } = data ?? NOTHING;
  const [circle, setCircle] = useState(ALL_CIRCLES);
  const [search, setSearch] = useState('');
  const [isAdding, setAdding] = useState(false);
  const [actionsFor, setActionsFor] = useState<ContactRecord | null>(null);
  const { answer, answering, block, remove, isEnding } = useContactActions(reload);
  const { wait, send } = useContactRequest(reload);
  const invitation = useInvitation(reload);

  useRouteRequests({ openAddSheet: () => setAdding(true), openInvitation: invitation.open });

  const openConversation = (contact: ContactRecord) =>
    navigation.navigate('Conversation', conversationWith(contact));
  const scan = () => {
    setAdding(false);
    openRoute('QrContactScanner');
  };
  const end = (act: (contact: ContactRecord) => void) => (contact: ContactRecord) => {
    setActionsFor(null);
    act(contact);
  };

  const content = () => {
    if (error || !data)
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
        <CircleTabs {...{ contacts, types }} selected={circle} onSelect={setCircle} />
        {/* On a small phone the keyboard and the requests would leave no room for what is found. */}
        {!search && received.length + sent.length > 0 && (
          <ScrollView
            style={styles.requests}
            contentContainerStyle={styles.requestCards}
            keyboardShouldPersistTaps="handled"
          >
            <RequestCard
              title={t('screens.contacts.pendingTitle')}
              requests={received}
              types={types}
              onAnswer={answer}
              answering={answering}
            />
            <RequestCard title={t('screens.contacts.sentTitle')} requests={sent} types={types} />
          </ScrollView>
        )}
        <View style={styles.list}>
          <ContactsList
            contacts={filterContacts(contacts, { circle, search })}
            filter={`${circle} ${search}`}
            renderContact={(contact) => (
              <ContactRow
                contact={contact}
                types={types}
                onOpen={openConversation}
                onActions={setActionsFor}
              />
            )}
            emptyText={t(
              search
                ? 'screens.contacts.noMatch'
                : circle === ALL_CIRCLES
                  ? 'screens.contacts.emptyDesc'
                  : 'screens.contacts.empty',
            )}
            roomBelow={ROOM_BELOW}
            isRefreshing={isRefreshing}
            onRefresh={refresh}
          />
        </View>
        <View style={[styles.floating, { bottom: bottom + 28 }]}>
          <FloatingButton
            icon="share-social"
            label={t('common.labels.inviteSomeone')}
            onPress={() => shareInvitation(t)}
          />
          <FloatingButton
            icon="person-add"
            label={t('screens.contacts.addContact')}
            onPress={() => setAdding(true)}
          />
        </View>
      </>
    );
  };

  return (
    <AppBackground>
      <MenuNav
        title={t('screens.contacts.title')}
        leftOverride={{
          icon: 'chevron-back',
          label: t('common.labels.back'),
          onPress: navigation.goBack,
        }}
        rightOverride={{
          icon: 'qr-code-outline',
          label: t('common.labels.scanQr'),
          onPress: scan,
        }}
      />
      {content()}
      <AddContactSheet
        visible={isAdding}
        onClose={() => setAdding(false)}
        onScan={scan}
        onRequest={send}
        onInviteCode={invitation.open}
      />
      <ContactActionsSheet
        contact={actionsFor}
        onClose={() => setActionsFor(null)}
        onBlock={end(block)}
        onRemove={end(remove)}
        isBusy={isEnding}
      />
      <InvitationPrompt
        invitation={invitation.invitation}
        types={types}
        isRedeeming={invitation.isRedeeming}
        onAccept={invitation.accept}
        onDismiss={invitation.dismiss}
      />
      <VaySpinner visible={!!wait} message={wait?.message} />
    </AppBackground>
  );
}

const createAllContactsStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    search: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
    // However many requests wait, the contacts below stay within reach.
    requests: { flexGrow: 0, flexShrink: 0, maxHeight: '38%', marginBottom: spacing.md },
    requestCards: { gap: spacing.md },
    list: { flex: 1 },
    floating: {
      position: 'absolute',
      alignSelf: 'center',
      flexDirection: 'row',
      gap: 48,
    },
  });

const useAllContactsStyles = makeStyles(createAllContactsStyles);
