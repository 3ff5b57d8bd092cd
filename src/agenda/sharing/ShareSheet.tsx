import { FlashList } from '@shopify/flash-list';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Sheet } from '../../ui/layers/Sheet';
import { SearchField } from '../../ui/SearchField';
import { Segments } from '../../ui/Segments';
import { normalizeText } from '../agendaTime';
import { LoadedList } from '../state/LoadedList';
import { ContactChoice } from './ContactChoice';
import { EmailFields } from './EmailFields';
import { LinkCard } from './LinkCard';
import { MeetingFields } from './MeetingFields';
import { useSharing } from './useSharing';

/** Invites others to book a meeting in one of the person's free times. */
export const ShareSheet = memo(function ShareSheet({
  visible,
  onClose,
}: {
  visible: boolean;
  onClose: () => void;
}) {
  const { t } = useI18n();
  const sharing = useSharing();
  const { mode, contacts, chosen, toggle, link, send } = sharing;
  const [search, setSearch] = useState('');
  const isByContact = mode === 'contact';
  const found = contacts.value.filter(({ pseudo_utilisateur }) =>
    normalizeText(pseudo_utilisateur ?? '').includes(normalizeText(search.trim())),
  );

  const form = (
    <View style={styles.form}>
      <Segments
        segments={[
          { value: 'link', label: t('screens.calendar.share.modes.link') },
          { value: 'email', label: t('screens.calendar.share.modes.email') },
          { value: 'contact', label: t('screens.calendar.share.modes.contact') },
        ]}
        selected={mode}
        onSelect={sharing.setMode}
      />
      <MeetingFields meeting={sharing.meeting} onChange={sharing.setMeeting} />
      {mode === 'email' && <EmailFields emails={sharing.emails} onChange={sharing.setEmails} />}
      {isByContact && (
        <SearchField
          placeholder={t('screens.calendar.share.searchContact')}
          value={search}
          onChangeText={setSearch}
        />
      )}
      {link && <LinkCard link={link} hasButtons={mode === 'link'} />}
    </View>
  );

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      icon="share-social-outline"
      title={t('screens.calendar.share.title')}
      isTall
    >
      <View style={styles.list}>
        <FlashList
          data={isByContact ? found : []}
          extraData={chosen}
          keyExtractor={({ id_utilisateur }) => String(id_utilisateur)}
          renderItem={({ item }) => (
            <ContactChoice
              contact={item}
              isChosen={chosen.includes(item.id_utilisateur)}
              onToggle={toggle}
            />
          )}
          ListHeaderComponent={form}
          ListEmptyComponent={
            isByContact ? (
              <LoadedList
                list={{ ...contacts, value: found }}
                empty={`${t('screens.calendar.share.noContacts')} (${contacts.value.length})`}
              >
                {() => null}
              </LoadedList>
            ) : null
          }
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        />
      </View>
      <View style={styles.foot}>
        <ErrorLine text={send.error} />
        <Button
          title={t(
            mode === 'link'
              ? 'screens.calendar.share.generate'
              : 'screens.calendar.share.generateAndSend',
          )}
          onPress={() => send.run()}
          busy={send.isBusy}
        />
      </View>
    </Sheet>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  form: { gap: 12, paddingBottom: 12 },
  foot: { gap: 8, paddingTop: 8 },
});
