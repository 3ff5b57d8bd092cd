import type { LanguageCode } from '../../i18n/languages.ts';
import type { GoogleProfile, UserRecord } from '../../platform/userRecord.ts';
import type { Nothing } from '../contract.ts';

/** A sign-in in progress: its token and its person go into the next step. */
export type SignInStep = { temp_token: string; user_id: number | string };

/** What follows a right password or Google account. */
export type SecondStep = SignInStep & {
  username: string;
  next_step?: 'pin' | 'email_code';
  /** With "pin": a file name under /profilePhoto/, and its whole address. */
  profilePhoto?: string;
  profile_photo_url?: string;
  /** With an e-mailed code. */
  email_masked?: string;
  /** Seconds. */
  code_expires_in?: number;
  google_profile?: GoogleProfile;
};

/** A new account goes on to choose its PIN. */
export type NewPinStep = SignInStep & { next_step: 'create_pin'; username: string };

/** The end of every sign-in. */
export type NewSession = { token: string; user: UserRecord };

/** What the sign-in scripts say beside a refusal's code. */
export type AuthRefusal = {
  /** A snake_case code for which the screens have texts. */
  error?: string;
  message?: string;
  remaining_attempts?: number;
  lockout_minutes?: number;
  lockout_hours?: number;
  remaining_days?: number;
  /** Seconds until another code may be sent. */
  wait_seconds?: number;
  /** With "link_required": for linking the Google account to the one with its address. */
  link_session_token?: string;
  email_masked?: string;
};

type Post<Send extends object, Reply extends object = Nothing> = {
  POST: { send: Send; reply: Reply };
};

export type Auth = {
  '/auth/ApiAuthLogin.php': Post<{ email: string; password: string }, SecondStep>;
  '/auth/ApiAuthGoogle.php': Post<
    { id_token: string; device_id?: string; preferred_lang?: LanguageCode },
    SecondStep
  >;
  '/auth/ApiAuthGoogleLink.php': Post<
    {
      link_session_token: string;
      password: string;
      device_id?: string;
      preferred_lang?: LanguageCode;
    },
    SecondStep
  >;
  /** Asked about one of the two at a time; true where it is taken. */
  '/auth/ApiCheckUniqueness.php': Post<
    { pseudo?: string; email?: string },
    { errors: { pseudo_utilisateur: boolean; email_utilisateur: boolean } }
  >;
  '/auth/ApiSignup.php': Post<
    {
      pseudo_utilisateur: string;
      email_utilisateur: string;
      mdp1: string;
      mdp2: string;
      cgu: boolean;
      newsletter: boolean;
      preferred_lang: LanguageCode;
      /** The code of whoever brought the new person. */
      ref?: string;
    },
    SecondStep
  >;
  '/auth/ApiAuthVerifyCode.php': Post<SignInStep & { code: string }, NewSession | NewPinStep>;
  '/auth/ApiAuthResendCode.php': Post<SignInStep, { code_expires_in: number }>;
  '/auth/ApiAuthVerifyPin.php': Post<SignInStep & { pin: string }, NewSession>;
  '/auth/ApiAuthCreatePin.php': Post<SignInStep & { pin: string; confirm_pin: string }, NewSession>;
  '/auth/ApiAuthForgotPinCode.php': Post<{ email: string; preferred_lang?: LanguageCode }>;
  '/auth/ApiAuthResetPin.php': Post<{ email: string; code: string; new_pin: string }>;
  '/auth/ApiForgotPassword.php': Post<{ email: string }, SignInStep & { code_expires_in: number }>;
  '/auth/ApiResetPassword.php': Post<
    SignInStep & { code: string; new_password: string; confirm_password: string }
  >;
  '/auth/ApiFinalizeProfile.php': Post<
    SentPersonalData & { autre_pays: string; autre_profession: string; autre_type_rue: string }
  >;
  /** Despite its name this script signs out. */
  '/auth/ApiLogin.php': Post<Nothing>;
};

/** Who somebody is, where they live and what they do, by the names under which it is sent. */
export type SentPersonalData = {
  nom_utilisateur: string;
  prenom_utilisateur: string;
  telephone_utilisateur: string;
  num_rue_utilisateur: string;
  type_rue: string;
  rue_utilisateur: string;
  CP_utilisateur: string;
  ville_utilisateur: string;
  pays_utilisateur: string;
  profession_utilisateur: string;
  /** YYYY-MM-DD */
  date_naissance_utilisateur: string;
  nationalite_utilisateur: string;
  sexe_utilisateur: string;
};
