import type { GoogleProfile, UserRecord } from '../platform/userRecord.ts';

/** What the scripts under `/auth/` answer. Each step fills the fields that it needs. */
export type AuthReply = {
  success: boolean;
  /** A snake_case code for which the screens have texts. */
  error?: string;
  message?: string;
  next_step?: 'pin' | 'email_code' | 'create_pin';
  /** The token of a sign-in in progress, sent back with `user_id` in the next step. */
  temp_token?: string;
  user_id?: number | string;
  username?: string;
  email_masked?: string;
  /** Seconds. */
  code_expires_in?: number;
  profilePhoto?: string;
  profile_photo_url?: string;
  google_profile?: GoogleProfile;
  link_session_token?: string;
  /** The bearer token of the session. */
  token?: string;
  user?: UserRecord;
  remaining_attempts?: number;
  lockout_minutes?: number;
  lockout_hours?: number;
  remaining_days?: number;
  /** Seconds until another code may be sent. */
  wait_seconds?: number;
};
