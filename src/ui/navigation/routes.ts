import type { NavigatorScreenParams } from '@react-navigation/native';
import type { GoogleProfile, UserRecord } from '../../platform/userRecord';

/** Every route of the app with the parameters that its screen reads. */

type Id = number | string;

type SignInStep = { temp_token: string; user_id: Id; username?: string };

export type AuthRoutes = {
  Login: undefined;
  Signup: undefined;
  PinEntry: SignInStep & {
    profilePhoto?: string | null;
    profile_photo_url?: string | null;
    email?: string;
  };
  PinCreate: SignInStep & { google_profile?: GoogleProfile };
  VerificationCode: SignInStep & {
    email_masked?: string;
    code_expires_in?: number;
    google_profile?: GoogleProfile;
  };
  ForgotPassword: undefined;
  ForgotPin: { email?: string; startStep?: number } | undefined;
  FinalizeProfile: { token: string; user: UserRecord; google_profile?: GoogleProfile };
};

/** An incoming call as the ringing screen reads it. */
export type IncomingCallData = {
  call_room: string;
  from_id: number;
  from_name: string;
  from_avatar?: string;
  media?: 'audio' | 'video';
  camera_on?: boolean;
  target_platform?: string;
  timeout_ms?: number;
  autoAccept?: boolean;
};

type CallParams = {
  /** The room of a call that rings here; one's own call gets its room later. */
  roomCode?: string;
  userId: Id;
  userName?: string;
  userAvatar?: string | null;
  isIncoming?: boolean;
  mediaType?: string;
};

export type TalkRoutes = {
  TalkHub: undefined;
  AllContacts: { openAddModal?: boolean; inviteToken?: string } | undefined;
  ContactList: { circleType: number; circleLabel: string };
  Conversation: { contactId: number; contactName?: string; contactPhoto?: string | null };
  GroupList: undefined;
  GroupChat: {
    groupId: number;
    groupName?: string;
    groupPhoto?: string;
    /** The colour of the group's theme, as a hex text. */
    groupAccentColor?: string | null;
  };
  CreateGroup: { circleType?: number } | undefined;
  QrContactScanner: undefined;
};

export type ProfileRoutes = {
  ProfileMain: { openInstantQr?: boolean } | undefined;
  Settings: undefined;
  Privacy: undefined;
  EditProfile: { focus?: 'photo' | 'bio' } | undefined;
  Help: undefined;
  BlockedCreators: undefined;
  HiddenPosts: undefined;
  ChangePassword: undefined;
  Calendar: { initialDate?: string } | undefined;
  AffiliationQr: undefined;
  ConsultationQuotes: { refresh?: number } | undefined;
  QuoteEditor: undefined;
  QuotePayWeb: undefined;
  SkillsManager: undefined;
  BusinessProfile: undefined;
  CompanyVerification: undefined;
  UserCv: undefined;
  CvAgents: undefined;
  JobSearch: undefined;
  JobOffer: undefined;
};

/** Whose works the shop shows; without an id the name alone decides. */
export type StoreCreatorFilter = { id?: number; type?: string; name: string };

export type StoreCategory =
  'masks' | 'backgrounds' | 'emoji_packs' | 'streaming_themes' | 'marketplace';

export type TabRoutes = {
  Shop: { creatorFilter?: StoreCreatorFilter; sourceTab?: StoreCategory } | undefined;
  Profile: NavigatorScreenParams<ProfileRoutes> | undefined;
  Reals: undefined;
  Talk: NavigatorScreenParams<TalkRoutes> | undefined;
};

export type MainRoutes = {
  MainTabs: NavigatorScreenParams<TabRoutes> | undefined;
  CreateReal:
    | { isMultiReal?: boolean; id_real?: Id; editData?: unknown; openCamera?: boolean }
    | undefined;
  CreateMultiReal: { id_real?: Id } | undefined;
  BuyVayCoin: undefined;
  StoreProductDetail: {
    type: 'mask' | 'background' | 'theme' | 'emoji_pack';
    id?: number;
    packName?: string;
  };
  Subscription: undefined;
  PayPalPayment: { pack: { id_abonnement: number; nom: string; montant: number } };
  SubscriptionPayment: { plan: { id: number; name: string; price: string } };
  PurchaseHistory: undefined;
  GroupModeration: { groupId: number; groupName?: string };
  VideoCall: CallParams;
  AudioCall: CallParams;
  IncomingCall: { callData: IncomingCallData };
  MeetingRoom: { roomCode: string; title?: string; audioOnly?: boolean };
  Notifications: undefined;
  NotificationPrefs: undefined;
  AddDevice: { deviceHint?: string } | undefined;
  LiveStream: undefined;
  GoLive: undefined;
  VayLive: undefined;
  Events: { purchased?: boolean } | undefined;
  EventTicketPayment: { eventId: Id; eventName?: string };
  Wallet: undefined;
  EshopMarketplace: undefined;
  ProDirectory: undefined;
  VayAiStudio: undefined;
  OnsiteAssistant: undefined;
  ZiruruViv: undefined;
  EshopStorePublic: { slug: string; name?: string };
  ProLandingPublic: { slug: string; name?: string; lang?: string };
  ProLandingBuilder: undefined;
  MerchantStore: undefined;
  UserProfile: { userId: number };
  QrContactScanner: undefined;
};
