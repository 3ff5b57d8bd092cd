import { useI18n } from '../i18n';
import { useListLoad } from '../ui/loading/useListLoad';
import { ContactsApi } from './ContactsApi';

async function loadContacts() {
  const [contacts, types, received, sent] = await Promise.all([
    ContactsApi.getContacts(),
    ContactsApi.getCircleTypes(),
    ContactsApi.getPendingRequests(),
    ContactsApi.getSentRequests(),
  ]);
  return { contacts, types, received, sent };
}

/** The person's contacts and the requests that wait, as of the last time the screen was seen. */
export function useContacts() {
  const { t } = useI18n();
  return useListLoad(loadContacts, { name: 'contacts', failedText: t('screens.contacts.failed') });
}
