import { Alert } from 'react-native';
import type { Translate } from '../../i18n';
import { shareText } from '../../platform/share';
import { failureText } from '../../ui/loading/failureText';
import { ContactsApi } from '../ContactsApi';

/** Makes an invitation link and hands it to the device's share sheet. */
export async function shareInvitation(t: Translate) {
  const failed = t('screens.contacts.errors.requestFailed');
  try {
    const { url } = await ContactsApi.createInvite();
    const outcome = await shareText(t('screens.contacts.invite.shareText', { link: url }));
    if (outcome === 'copied') Alert.alert('', t('common.labels.linkCopied'));
    // A browser may refuse to share and to copy; the link still gets to the person.
    if (outcome === 'failed') Alert.alert(failed, url);
  } catch (error) {
    Alert.alert('', failureText(error, failed));
  }
}
