import type { ProfileRecord } from '../profileRecord';
import { ApiError, type OnProgress, scriptClient } from './client';
import { profilePhotoFile } from './mediaFiles';

/** This script says "done" with a status of 200, and why not in `error`. */
const profile = (failure: string) =>
  scriptClient('/profile/ApiProfile.php', ({ status, error }) => {
    if (status !== 200) throw new ApiError(error || failure);
  });

/** The signed-in person's own profile. */
export const ProfileApi = {
  getProfile: async () =>
    (await profile('Failed to fetch profile').read<{ data: ProfileRecord }>('info')).data,

  getQRCode: async () =>
    (await profile('Failed to fetch QR code').read<{ data: { affiliation_url: string } }>('qrcode'))
      .data,

  /** Takes a PNG as a `data:` address. */
  saveQrCode: async (imgData: string) =>
    (
      await profile('Failed to save QR code').write<{ data: { qr_code_url: string } }>(
        'save_qrcode',
        { imgData },
      )
    ).data,

  /** Changes what is in `fields` and leaves the rest. */
  updateProfile: async (fields: object): Promise<true> => {
    await profile('Failed to update profile').write('update', fields);
    return true;
  },

  uploadProfilePhoto: async (uri: string, onProgress?: OnProgress) => {
    const { profile_photo_url = null } = await profile('Failed to upload photo').upload<{
      profile_photo_url?: string | null;
    }>('upload_photo', {}, { profilePhoto: profilePhotoFile(uri) }, onProgress);
    return { profile_photo_url };
  },

  getWalletBalance: async () =>
    (await profile('Failed to fetch wallet').read<{ data: unknown }>('wallet')).data,

  getTransactions: async (limit = 20) =>
    (
      await profile('Failed to fetch transactions').read<{ data: unknown }>('transactions', {
        limit,
      })
    ).data,

  getPreferences: async () =>
    (await profile('Failed to fetch preferences').read<{ data: unknown }>('preferences')).data,

  updatePreference: async (preference: {
    id_categorie: number;
    enabled: boolean;
    note: string | number;
  }): Promise<true> => {
    const { id_categorie, enabled, note } = preference;
    const form = { id_categorie, enabled: enabled ? '1' : '0', note };
    await profile('Failed to save preference').writeForm('preferences', form);
    return true;
  },
};
