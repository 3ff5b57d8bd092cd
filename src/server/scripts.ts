import type { Auth } from './contracts/auth.ts';
import type { Calendar } from './contracts/calendar.ts';
import type { CallInviteJoin, MediaRoomTokens, VideoCalls } from './contracts/calls.ts';
import type { Cashback } from './contracts/cashback.ts';
import type { Chat, SocketTokens } from './contracts/chat.ts';
import type { Coins } from './contracts/coins.ts';
import type { Contacts } from './contracts/contacts.ts';
import type { DeviceLinks } from './contracts/devices.ts';
import type { Emojis } from './contracts/emojis.ts';
import type { GroupModeration, Groups } from './contracts/groups.ts';
import type { Notifications } from './contracts/notifications.ts';
import type { CoinPayments, Offers, PlanPayments } from './contracts/payments.ts';
import type { Devices, OwnProfile, Presence, PublicProfile } from './contracts/profile.ts';
import type { Reals } from './contracts/reals.ts';
import type { ChatTranscript, MessageRetention } from './contracts/retention.ts';
import type { Store } from './contracts/store.ts';
import type { Trolls } from './contracts/trolls.ts';

/** Every endpoint script with its contract, by its address below the interface's. */
export type Scripts = Auth & {
  '/auth/ApiDeviceLink.php': DeviceLinks;
  '/calendar/ApiCalendar.php': Calendar;
  '/chat/ApiChat.php': Chat & Groups & GroupModeration;
  '/chat/ApiEmoji.php': Emojis;
  '/chat/ApiTroll.php': Trolls;
  '/chat/ApiWebSocketToken.php': SocketTokens;
  '/contacts/ApiContacts.php': Contacts;
  '/live/ApiCallInviteJoin.php': CallInviteJoin;
  '/live/ApiLiveKitToken.php': MediaRoomTokens;
  '/live/ApiVideoCall.php': VideoCalls;
  '/notifications/ApiNotifications.php': Notifications;
  '/profile/ApiDeviceToken.php': Devices;
  '/profile/ApiPresence.php': Presence;
  '/profile/ApiProfile.php': OwnProfile;
  '/profile/ApiUserProfile.php': PublicProfile;
  '/reals/ApiReals.php': Reals;
  '/store/ApiPayPalAbonnement.php': PlanPayments;
  '/store/ApiStore.php': Store;
  '/store/ApiSubscription.php': Offers;
  '/wallet/ApiCashback.php': Cashback;
  '/wallet/ApiPayPalVayCoin.php': CoinPayments;
  '/wallet/ApiVayCoin.php': Coins;
  /** Beside the interface, not below it. */
  '/script_php/download_chat_pdf.php': ChatTranscript;
  '/script_php/ephemeral_settings.php': MessageRetention;
};
