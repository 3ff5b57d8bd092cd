import { getOwnMediaUrl } from '../../../platform/mediaAddress';

/** Where an emoji's picture is; nothing for one on a stranger's server. */
export const emojiAddress = (reference: string): string | undefined =>
  getOwnMediaUrl(reference) ?? undefined;

/** What an emoji shows, for those who listen: `/emoji/faces-joy.webp` is "joy". */
export const emojiName = (reference: string): string =>
  reference
    .slice(reference.lastIndexOf('/') + 1)
    .replace(/\.\w+$/, '')
    .replace(/^[a-z]+-/, '')
    .replaceAll('-', ' ');
