import { getPhotoUrl } from '../platform/mediaAddress';
import type { ContactRecord } from '../server/contracts/contacts';
import type { TalkRoutes } from '../ui/navigation/routes';

/** What the conversation with a contact is opened with. */
export const conversationWith = (contact: ContactRecord): TalkRoutes['Conversation'] => ({
  contactId: contact.id_utilisateur,
  contactName: contact.pseudo_utilisateur,
  contactPhoto: getPhotoUrl(contact.profile_photo_url, contact.profilePhoto),
});
