/**
 * The signed-in user as the sign-in answered it; kept unchanged and never refreshed. The back end
 * decides which fields it carries, so readers tolerate a missing one.
 */
export type UserRecord = {
  id_utilisateur?: number | string;
  user_id?: number | string;
  pseudo?: string;
  pseudo_utilisateur?: string;
  email_utilisateur?: string;
  profilePhoto?: string | null;
  profile_photo_url?: string | null;
  profile_photo?: string | null;
  photo?: string | null;
  /** 0 while the mandatory profile completion is pending. */
  finalise_profile?: number | string | null;
  subscription?: { id?: number; name?: string };
  id_abonnement?: number;
  subscriptionId?: number;
  nom_abonnement?: string;
  is_founder?: boolean;
  pays?: string;
  pays_utilisateur?: string;
  nationalite?: string;
  country?: string;
  cp?: string;
  CP_utilisateur?: string;
};
