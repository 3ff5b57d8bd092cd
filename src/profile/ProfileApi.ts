import { needsStatus200, type OnProgress, scriptClient } from '../server/client';
import type { OwnProfile } from '../server/contracts/profile.ts';
import { profilePhotoFile } from '../server/mediaFiles';

const profile = (failure: string) =>
  scriptClient('/profile/ApiProfile.php', needsStatus200(failure));

const people = scriptClient('/profile/ApiUserProfile.php');

/** Somebody else, as a signed-in person may see them. */
export const getPerson = async (user_id: number) => (await people.read('GET', { user_id })).data;

/** The signed-in person's own profile. */
export const ProfileApi = {
  getProfile: async () => (await profile('Failed to fetch profile').read('info')).data,

  getQRCode: async () => (await profile('Failed to fetch QR code').read('qrcode')).data,

  /** Takes a PNG as a `data:` address. */
  saveQrCode: async (imgData: string) =>
    (await profile('Failed to save QR code').write('save_qrcode', { imgData })).data,

  /** Changes what is in `fields` and leaves the rest. */
  updateProfile: async (fields: OwnProfile['update']['send']): Promise<true> => {
    await profile('Failed to update profile').write('update', fields);
    return true;
  },

  uploadProfilePhoto: async (uri: string, onProgress?: OnProgress) => {
    const { profile_photo_url = null } = await profile('Failed to upload photo').upload(
      'upload_photo',
      {},
      { profilePhoto: profilePhotoFile(uri) },
      { onProgress },
    );
    return { profile_photo_url };
  },

  getWalletBalance: async () => (await profile('Failed to fetch wallet').read('wallet')).data,

  getTransactions: async (limit = 20) =>
    (await profile('Failed to fetch transactions').read('transactions', { limit })).data,

  getPreferences: async () =>
    (await profile('Failed to fetch preferences').read('preferences')).data,

  updatePreference: async (preference: {
    id_categorie: number;
    enabled: boolean;
    note: string | number;
  }): Promise<true> => {
    const { id_categorie, enabled, note } = preference;
    await profile('Failed to save preference').write(
      'preferences',
      { id_categorie, enabled: enabled ? 1 : 0, note },
      { fields: 'form' },
    );
    return true;
  },
};
