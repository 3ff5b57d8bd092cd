/** The plan that somebody has; the wallet and the meeting room read it. */
export type UserSubscription = {
  id: number;
  name: string;
  status: 'active' | 'pending' | 'in_progress' | 'inactive';
  end_date?: string;
  /** Absent opens the wallet. */
  wallet_access?: boolean | number | string | null;
  pro_tools?: boolean;
};

/**
 * The signed-in person as the last step of a sign-in hands it over. The app keeps it as it was at
 * that moment, so anything that may change since is read from the profile instead. Records of
 * older sessions lack what was added later: every reader copes with a missing field.
 */
export type UserRecord = {
  id_utilisateur?: number | string;
  pseudo?: string;
  pseudo_utilisateur?: string;
  /** A file name under `/profilePhoto/`. */
  profilePhoto?: string;
  profile_photo_url?: string;
  /** 0 while the mandatory profile completion is pending. */
  finalise_profile?: number | string | null;
  subscription?: UserSubscription;
  is_founder?: boolean;
  /** Country and postcode, by which the agenda finds the public holidays. */
  pays?: string;
  nationalite?: string;
  cp?: string;
};

export type GoogleProfile = { given_name?: string; family_name?: string };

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
