import { serverAddress } from './serverAddress';

/** The host of uploaded media, sound files and the product's public web pages. */
export const MEDIA_BASE = serverAddress.replace(/\/+$/, '');
/** What a link to the product's web pages contains. */
export const WEB_DOMAIN = MEDIA_BASE.replace(/^https?:\/\//, '');
export const API_BASE = `${MEDIA_BASE}/api`;
/** The download site, which also holds the web page of contact invitations. */
export const VAYLO_IO_BASE = (process.env.EXPO_PUBLIC_VAYLO_SITE_URL || MEDIA_BASE).replace(
  /\/+$/,
  '',
);

export const UPDATE_VERSION_URL = `${VAYLO_IO_BASE}/download/app_android/version.json`;
export const UPDATE_VERSION_URL_FALLBACK = `${VAYLO_IO_BASE}/version.json`;
/** Offers any version of the manifest as an update, to try the update on a development phone. */
export const UPDATE_FORCE_DEV = false;
export const APP_VERSION = '0.0.379';

/** The push relay that serves where the back end names none. */
export const PUSH_RELAY_BASE = process.env.EXPO_PUBLIC_VAYLO_PUSH_URL || MEDIA_BASE;

/** Companies ask here for a contract of their own. */
export const SALES_EMAIL = process.env.EXPO_PUBLIC_VAYLO_SALES_EMAIL || 'sales@vaylo.test';

export const GOOGLE_AUTH_CONFIG = {
  webClientId: process.env.EXPO_PUBLIC_VAYLO_GOOGLE_CLIENT_ID || '',
  iosClientId: '',
  scopes: ['email', 'profile'],
  offlineAccess: false,
};
