import { lazyScreen } from '../../ui/loading/lazyScreen';

/** The full-screen routes; each one's code comes when it is first opened. */
export const CreateReal = lazyScreen(
  () => import('../../reals/create/CreateRealScreen'),
  'CreateRealScreen',
);
export const CreateMultiReal = lazyScreen(
  () => import('../../reals/create/CreateMultiRealScreen'),
  'CreateMultiRealScreen',
);
export const BuyVayCoin = lazyScreen(
  () => import('../../commerce/coins/BuyVayCoinScreen'),
  'BuyVayCoinScreen',
);
export const StoreProductDetail = lazyScreen(
  () => import('../../commerce/store/StoreProductDetailScreen'),
  'StoreProductDetailScreen',
);
export const Subscription = lazyScreen(
  () => import('../../commerce/subscription/SubscriptionScreen'),
  'SubscriptionScreen',
);
export const PayPalPayment = lazyScreen(
  () => import('../../commerce/coins/PayPalPaymentScreen'),
  'PayPalPaymentScreen',
);
export const SubscriptionPayment = lazyScreen(
  () => import('../../commerce/subscription/SubscriptionPaymentScreen'),
  'SubscriptionPaymentScreen',
);
export const PurchaseHistory = lazyScreen(
  () => import('../../commerce/coins/PurchaseHistoryScreen'),
  'PurchaseHistoryScreen',
);
export const GroupModeration = lazyScreen(
  () => import('../../contacts/groups/GroupModerationScreen'),
  'GroupModerationScreen',
);
export const VideoCall = lazyScreen(() => import('../../calls/VideoCallScreen'), 'VideoCallScreen');
export const AudioCall = lazyScreen(() => import('../../calls/AudioCallScreen'), 'AudioCallScreen');
export const IncomingCall = lazyScreen(
  () => import('../../calls/IncomingCallScreen'),
  'IncomingCallScreen',
);
export const MeetingRoom = lazyScreen(
  () => import('../../calls/MeetingRoomScreen'),
  'MeetingRoomScreen',
);
export const Notifications = lazyScreen(
  () => import('../../profile/notifications/NotificationsScreen'),
  'NotificationsScreen',
);
export const NotificationPrefs = lazyScreen(
  () => import('../../profile/notifications/NotificationPrefsScreen'),
  'NotificationPrefsScreen',
);
export const AddDevice = lazyScreen(
  () => import('../../profile/devices/AddDeviceScreen'),
  'AddDeviceScreen',
);
export const LiveStream = lazyScreen(
  () => import('../../live/LiveStreamScreen'),
  'LiveStreamScreen',
);
export const GoLive = lazyScreen(() => import('../../live/GoLiveScreen'), 'GoLiveScreen');
export const VayLive = lazyScreen(() => import('../../live/VayLiveScreen'), 'VayLiveScreen');
export const Events = lazyScreen(() => import('../../live/events/EventsScreen'), 'EventsScreen');
export const EventTicketPayment = lazyScreen(
  () => import('../../live/events/EventTicketPaymentScreen'),
  'EventTicketPaymentScreen',
);
export const Wallet = lazyScreen(
  () => import('../../commerce/wallet/WalletScreen'),
  'WalletScreen',
);
export const EshopMarketplace = lazyScreen(
  () => import('../../proPages/EshopMarketplaceScreen'),
  'EshopMarketplaceScreen',
);
export const ProDirectory = lazyScreen(
  () => import('../../proPages/ProDirectoryScreen'),
  'ProDirectoryScreen',
);
export const VayAiStudio = lazyScreen(
  () => import('../../aiStudio/VayAiStudioScreen'),
  'VayAiStudioScreen',
);
export const OnsiteAssistant = lazyScreen(
  () => import('../../onsite/OnsiteAssistantScreen'),
  'OnsiteAssistantScreen',
);
export const ZiruruViv = lazyScreen(
  () => import('../../proPages/ZiruruVivScreen'),
  'ZiruruVivScreen',
);
export const EshopStorePublic = lazyScreen(
  () => import('../../proPages/EshopStorePublicScreen'),
  'EshopStorePublicScreen',
);
export const ProLandingPublic = lazyScreen(
  () => import('../../proPages/ProLandingPublicScreen'),
  'ProLandingPublicScreen',
);
export const ProLandingBuilder = lazyScreen(
  () => import('../../proPages/ProLandingBuilderScreen'),
  'ProLandingBuilderScreen',
);
export const MerchantStore = lazyScreen(
  () => import('../../proPages/MerchantStoreScreen'),
  'MerchantStoreScreen',
);
export const UserProfile = lazyScreen(
  () => import('../../reals/profiles/UserProfileScreen'),
  'UserProfileScreen',
);
export const QrContactScanner = lazyScreen(
  () => import('../../contacts/QrContactScannerScreen'),
  'QrContactScannerScreen',
);
