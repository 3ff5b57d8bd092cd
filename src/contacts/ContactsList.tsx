import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useI18n } from '../i18n';
import type { ContactRecord } from '../server/contracts/contacts';
import { ContentState } from '../ui/loading/ContentState';
import { useTheme } from '../ui/theme';

/** Filtered anew, the list shows its first rows, not those that were in view. */
const FROM_THE_TOP = { disabled: true };

type Props = {
  contacts: readonly ContactRecord[];
  /** What the contacts were chosen by; the list goes to its top when it changes. */
  filter: string;
  renderContact: (contact: ContactRecord) => ReactElement;
  /** Why there is nobody. */
  emptyText: string;
  /** Stands before the contacts and scrolls with them: a low screen has no room for both. */
  head?: ReactElement | undefined;
  /** What lies over the list's end. */
  roomBelow: number;
  isRefreshing: boolean;
  onRefresh: () => void;
};

export function ContactsList({
  contacts,
  filter,
  renderContact,
  emptyText,
  head,
  roomBelow,
  isRefreshing,
  onRefresh,
}: Props) {
  const { theme } = useTheme();
  const { t } = useI18n();
  const list = useRef<FlashListRef<ContactRecord>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is the change that counts
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [filter]);
  return (
    <FlashList
      ref={list}
      data={contacts}
      keyExtractor={({ id_utilisateur }) => String(id_utilisateur)}
      renderItem={({ item }) => <View style={styles.row}>{renderContact(item)}</View>}
      ListHeaderComponent={head}
      maintainVisibleContentPosition={FROM_THE_TOP}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: roomBelow }}
      refreshControl={
        <RefreshControl
          refreshing={isRefreshing}
          onRefresh={onRefresh}
          tintColor={theme.colors.primary}
          colors={[theme.colors.primary]}
        />
      }
      ListEmptyComponent={
        <ContentState
          state="empty"
          icon="people-outline"
          title={t('screens.contacts.noContacts')}
          text={emptyText}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ row: { paddingBottom: 8 } });
