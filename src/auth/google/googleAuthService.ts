import type { LanguageCode } from '../../i18n/languages';
import { GOOGLE_AUTH_CONFIG } from '../../platform/config';
import type { GoogleSettings, GoogleSignIn } from '../../platform/facilities';
import { googleSignIn } from '../../platform/googleSignIn';
import { type HttpAnswer, NoAnswerError } from '../../platform/http';
import { postAuth } from '../authRequest';
import type { AuthReply } from '../records';

export { GOOGLE_AUTH_CONFIG };

export type GoogleReply = AuthReply & { google_email?: string };

const TIMEOUT_MS = 30_000;

const refusal = (error: string, message: string): GoogleReply => ({
  success: false,
  error,
  message,
});

/** Codes that Google gives when the app's signature isn't registered with the client id. */
const MISCONFIGURED: unknown[] = ['DEVELOPER_ERROR', 10, '10'];

const CANCELLATIONS: Record<string, GoogleReply> = {
  SIGN_IN_CANCELLED: refusal('sign_in_cancelled', 'Sign in was cancelled'),
  IN_PROGRESS: refusal('sign_in_in_progress', 'Sign in is already in progress'),
  PLAY_SERVICES_NOT_AVAILABLE: refusal(
    'play_services_not_available',
    'Google Play Services not available',
  ),
};

/** An HTTP error with a reply in it is a refusal like any other. */
function read({ status, body }: HttpAnswer<GoogleReply>): GoogleReply {
  if (body && typeof body === 'object') return body;
  throw Object.assign(new Error(`The server answered ${status}`), { code: `HTTP_${status}` });
}

/**
 * Google as the first factor of a sign-in. Signing in and linking never fail outward: whatever goes
 * wrong comes back as a refusal.
 */
export class GoogleAuthService {
  private static instance?: GoogleAuthService;
  private readonly google: GoogleSignIn;
  private readonly settings: GoogleSettings;
  private isConfigured = false;

  constructor(google: GoogleSignIn, settings: GoogleSettings) {
    this.google = google;
    this.settings = settings;
  }

  static getInstance(): GoogleAuthService {
    GoogleAuthService.instance ??= new GoogleAuthService(googleSignIn, GOOGLE_AUTH_CONFIG);
    return GoogleAuthService.instance;
  }

  async configure(): Promise<void> {
    if (this.isConfigured) return;
    if (!this.settings.webClientId)
      return console.warn(
        'GoogleAuthService: webClientId not configured. Google Sign-In will not work.',
      );
    const { iosClientId, ...settings } = this.settings;
    await this.google.configure({ ...settings, iosClientId: iosClientId || undefined });
    this.isConfigured = true;
  }

  isAvailable = (): Promise<boolean> =>
    this.google.checkPlayServices().then(
      () => true,
      () => false,
    );

  isSignedIn = async (): Promise<boolean> => !!(await this.getCurrentUser());

  getCurrentUser = () => this.google.currentUser().catch(() => null);

  signOut = (): Promise<void> => this.google.signOut().catch(() => {});

  revokeAccess = (): Promise<void> => this.google.revokeAccess().catch(() => {});

  async signIn(preferred_lang: LanguageCode = 'en'): Promise<GoogleReply> {
    try {
      await this.configure();
      await this.google.checkPlayServices();
      const { idToken: id_token, email } = await this.google.signIn();
      if (!id_token) throw new Error('No ID token received from Google');
      const answer = await postAuth(
        'ApiAuthGoogle',
        { id_token, device_id: this.getDeviceId(), preferred_lang },
        { timeoutMs: TIMEOUT_MS },
      );
      const reply = read(answer);
      return answer.ok ? { ...reply, google_email: email ?? '' } : reply;
    } catch (error) {
      return this.handleError(error);
    }
  }

  async linkAccount(
    link_session_token: string,
    password: string,
    preferred_lang: LanguageCode = 'en',
  ): Promise<GoogleReply> {
    try {
      const device_id = this.getDeviceId();
      return read(
        await postAuth(
          'ApiAuthGoogleLink',
          { link_session_token, password, device_id, preferred_lang },
          { timeoutMs: TIMEOUT_MS },
        ),
      );
    } catch (error) {
      return this.handleError(error);
    }
  }

  /** Made anew for every request that carries it. */
  getDeviceId = (): string => `android-${Date.now()}`;

  handleError(failure: unknown): GoogleReply {
    if (failure instanceof NoAnswerError)
      return failure.reason === 'timeout'
        ? refusal('timeout', 'Request timed out')
        : refusal('network_error', 'Network error. Please check your connection.');
    const { code, message } = (failure ?? {}) as { code?: string | number; message?: string };
    if (MISCONFIGURED.includes(code))
      return refusal(
        'config_error',
        'Google configuration error (DEVELOPER_ERROR 10): this app signature is not authorized in the Google project.',
      );
    if (code === undefined) return refusal('unknown_error', message || 'An unknown error occurred');
    return (
      CANCELLATIONS[code] ??
      refusal(
        'google_sign_in_error',
        `${message || 'Unknown Google Sign-In error'} (code: ${code})`,
      )
    );
  }
}

export const googleAuthService = GoogleAuthService.getInstance();
