import { lazyScreen } from '../../ui/loading/lazyScreen';

/** The screens of the Profile tab beside its hub. */
export const Settings = lazyScreen(
  () => import('../../profile/settings/SettingsScreen'),
  'SettingsScreen',
);
export const Privacy = lazyScreen(
  () => import('../../profile/personal/PrivacyScreen'),
  'PrivacyScreen',
);
export const EditProfile = lazyScreen(
  () => import('../../profile/personal/EditProfileScreen'),
  'EditProfileScreen',
);
export const Help = lazyScreen(() => import('../../profile/settings/HelpScreen'), 'HelpScreen');
export const BlockedCreators = lazyScreen(
  () => import('../../profile/settings/BlockedCreatorsScreen'),
  'BlockedCreatorsScreen',
);
export const HiddenPosts = lazyScreen(
  () => import('../../profile/settings/HiddenPostsScreen'),
  'HiddenPostsScreen',
);
export const ChangePassword = lazyScreen(
  () => import('../../profile/settings/ChangePasswordScreen'),
  'ChangePasswordScreen',
);
export const Calendar = lazyScreen(() => import('../../agenda/CalendarScreen'), 'CalendarScreen');
export const AffiliationQr = lazyScreen(
  () => import('../../profile/AffiliationQrScreen'),
  'AffiliationQrScreen',
);
export const ConsultationQuotes = lazyScreen(
  () => import('../../business/ConsultationQuotesScreen'),
  'ConsultationQuotesScreen',
);
export const QuoteEditor = lazyScreen(
  () => import('../../business/QuoteEditorScreen'),
  'QuoteEditorScreen',
);
export const QuotePayWeb = lazyScreen(
  () => import('../../business/QuotePayWebScreen'),
  'QuotePayWebScreen',
);
export const SkillsManager = lazyScreen(
  () => import('../../business/SkillsManagerScreen'),
  'SkillsManagerScreen',
);
export const BusinessProfile = lazyScreen(
  () => import('../../business/BusinessProfileScreen'),
  'BusinessProfileScreen',
);
export const CompanyVerification = lazyScreen(
  () => import('../../business/CompanyVerificationScreen'),
  'CompanyVerificationScreen',
);
export const UserCv = lazyScreen(() => import('../../careers/UserCvScreen'), 'UserCvScreen');
export const CvAgents = lazyScreen(() => import('../../careers/CvAgentsScreen'), 'CvAgentsScreen');
export const JobSearch = lazyScreen(
  () => import('../../careers/JobSearchScreen'),
  'JobSearchScreen',
);
export const JobOffer = lazyScreen(() => import('../../careers/JobOfferScreen'), 'JobOfferScreen');
