import { ApiError, scriptClient } from '../server/client';

/** Refusals of this script say why in `error`, in the reader's language. */
const profiles = scriptClient('/profile/ApiUserProfile.php', ({ ok, body }) => {
  if (!ok || !body.success) throw new ApiError(body.error || body.message || '');
});

export const UserProfileApi = {
  /** Somebody's page with their posts, as the signed-in person may see it. */
  getUserProfile: async (user_id: number) => (await profiles.read('GET', { user_id })).data,
};
