import { lazyScreen } from '../../ui/loading/lazyScreen';

/** The screens of the Talk tab beside its hub. */
export const AllContacts = lazyScreen(
  () => import('../../contacts/AllContactsScreen'),
  'AllContactsScreen',
);
export const ContactList = lazyScreen(
  () => import('../../contacts/ContactListScreen'),
  'ContactListScreen',
);
export const Conversation = lazyScreen(
  () => import('../../messaging/conversation/ConversationScreen'),
  'ConversationScreen',
);
export const GroupList = lazyScreen(
  () => import('../../contacts/groups/GroupListScreen'),
  'GroupListScreen',
);
export const GroupChat = lazyScreen(
  () => import('../../contacts/groups/GroupChatScreen'),
  'GroupChatScreen',
);
export const CreateGroup = lazyScreen(
  () => import('../../contacts/groups/CreateGroupScreen'),
  'CreateGroupScreen',
);
export const QrContactScanner = lazyScreen(
  () => import('../../contacts/QrContactScannerScreen'),
  'QrContactScannerScreen',
);
