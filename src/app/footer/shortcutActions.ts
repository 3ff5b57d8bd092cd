import type { TextKey, Translate } from '../../i18n';
import type { IconName } from '../../ui/icons/Icon';
import { openRoute } from '../../ui/navigation/navigate';

/**
 * The texts are French in every language, save titles that other screens show too; those have no
 * subtitle, as theirs would be the title once more.
 */
type Texts = { title: string; subtitle: string } | { textKey: TextKey };

export type ShortcutAction = Texts & { key: string; icon: IconName; open: () => void };

/** What a shortcut slot can hold. The keys are stored on people's phones. */
export const SHORTCUT_ACTIONS: readonly ShortcutAction[] = [
  {
    key: 'create-real',
    title: 'Créer un Real',
    subtitle: 'Photo ou vidéo unique',
    icon: 'camera-outline',
    open: () => openRoute('CreateReal'),
  },
  {
    key: 'create-multi-real',
    title: 'Créer un Multi-Real',
    subtitle: 'Plusieurs zones et slides',
    icon: 'images-outline',
    open: () => openRoute('CreateMultiReal'),
  },
  {
    key: 'scan-qr',
    title: 'Scanner un QR',
    subtitle: 'Contact instantané',
    icon: 'scan-outline',
    open: () => openRoute('QrContactScanner'),
  },
  {
    key: 'create-qr',
    title: 'Créer mon QR',
    subtitle: "QR d'affiliation personnalisé",
    icon: 'qr-code-outline',
    open: () => openRoute('Profile', { screen: 'AffiliationQr' }),
  },
  {
    key: 'contact-qr',
    title: 'QR contact instantané',
    subtitle: 'Partager pour ajouter',
    icon: 'person-add-outline',
    open: () => openRoute('Profile', { screen: 'ProfileMain', params: { openInstantQr: true } }),
  },
  {
    key: 'add-contact',
    title: 'Ajouter un contact',
    subtitle: 'Envoyer une demande',
    icon: 'person-add-outline',
    open: () => openRoute('Talk', { screen: 'AllContacts', params: { openAddModal: true } }),
  },
  {
    key: 'create-group',
    title: 'Créer un groupe',
    subtitle: 'Nouveau groupe de discussion',
    icon: 'people-outline',
    open: () => openRoute('Talk', { screen: 'CreateGroup' }),
  },
  {
    key: 'open-wallet',
    title: 'Wallet',
    subtitle: 'Accéder au portefeuille',
    icon: 'wallet-outline',
    open: () => openRoute('Wallet'),
  },
  {
    key: 'open-privacy',
    textKey: 'screens.profile.menu.privacy',
    icon: 'shield-outline',
    open: () => openRoute('Profile', { screen: 'Privacy' }),
  },
  {
    key: 'vay-live',
    // The hyphen is a non-breaking one.
    title: 'Vay\u2011Live / Live streaming',
    subtitle: 'Lancer un live',
    icon: 'videocam-outline',
    open: () => openRoute('VayLive'),
  },
  {
    key: 'messages',
    title: 'Messages (Contacts)',
    subtitle: 'Voir vos conversations',
    icon: 'chatbubble-ellipses-outline',
    open: () => openRoute('Talk'),
  },
  {
    key: 'groups',
    title: 'Groupes',
    subtitle: 'Vos groupes',
    icon: 'people-outline',
    open: () => openRoute('Talk', { screen: 'GroupList' }),
  },
];

export function textsOf(
  action: ShortcutAction,
  t: Translate,
): { title: string; subtitle?: string } {
  if ('textKey' in action) return { title: t(action.textKey) };
  return { title: action.title, subtitle: action.subtitle };
}
