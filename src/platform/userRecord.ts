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
 * that moment, so anything that may change since is read from the profile instead. The back end
 * decides which fields it carries: every reader copes with a missing one.
 */
export type UserRecord = {
  id_utilisateur?: number | string;
  user_id?: number | string;
  pseudo?: string;
  pseudo_utilisateur?: string;
  /** A file name under `/profilePhoto/`. */
  profilePhoto?: string | null;
  profile_photo_url?: string | null;
  profile_photo?: string | null;
  photo?: string | null;
  /** 0 while the mandatory profile completion is pending. */
  finalise_profile?: number | string | null;
  subscription?: UserSubscription;
  /** The plan where `subscription` is absent. */
  id_abonnement?: number;
  subscriptionId?: number;
  nom_abonnement?: string;
  is_founder?: boolean;
  /** Country and postcode, by which the agenda finds the public holidays. */
  pays?: string;
  pays_utilisateur?: string;
  nationalite?: string;
  country?: string;
  cp?: string;
  CP_utilisateur?: string;
};

/** What a Google sign-in knows of the person; profile completion starts from it. */
export type GoogleProfile = { given_name?: string; family_name?: string };
