import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../i18n';
import type { ContactRecord } from '../server/contracts/contacts';
import { VaySpinner } from '../ui/layers/VaySpinner';
import { ListLoadState } from '../ui/loading/ListLoadState';
import { openRoute } from '../ui/navigation/navigate';
import type { TalkRoutes } from '../ui/navigation/routes';
import { Page } from '../ui/page/Page';
import { SearchField } from '../ui/SearchField';
import { makeStyles, type Theme } from '../ui/theme';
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
import { ReceivedRequests, SentRequests } from './RequestCard';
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

  const isLoaded = !!data && !error;
  const head = isLoaded && (
    <>
      <View style={styles.search}>
        <SearchField
          placeholder={t('screens.contacts.search')}
          value={search}
          onChangeText={setSearch}
        />
      </View>
      <CircleTabs {...{ contacts, types }} selected={circle} onSelect={setCircle} />
    </>
  );
  // Whoever searches for somebody wants no requests in between.
  const requests = search ? undefined : (
    <>
      <ReceivedRequests requests={received} types={types} onAnswer={answer} answering={answering} />
      <SentRequests requests={sent} types={types} />
    </>
  );

  return (
    <>
      <Page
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
        head={head}
        isList
      >
        {isLoaded ? (
          <>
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
              head={requests}
              roomBelow={ROOM_BELOW}
              isRefreshing={isRefreshing}
              onRefresh={refresh}
            />
            <View style={styles.fade} />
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
        ) : (
          <ListLoadState error={error} retryTitle={t('screens.contacts.retry')} onRetry={reload} />
        )}
      </Page>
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
    </>
  );
}

const createAllContactsStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    search: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
    // Names run out under the floating buttons instead of lying half beneath them.
    fade: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 0,
      height: ROOM_BELOW,
      pointerEvents: 'none',
      backgroundImage: `linear-gradient(to bottom, ${colors.bgDark}00, ${colors.bgDark} 75%)`,
    },
    floating: {
      position: 'absolute',
      alignSelf: 'center',
      flexDirection: 'row',
      gap: 48,
    },
  });

const useAllContactsStyles = makeStyles(createAllContactsStyles);
