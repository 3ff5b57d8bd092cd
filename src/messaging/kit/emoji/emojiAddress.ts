import { getOwnMediaUrl } from '../../../platform/mediaAddress';

/** Where an emoji's picture is; nothing for one on a stranger's server. */
export const emojiAddress = (reference: string): string | undefined =>
  getOwnMediaUrl(reference) ?? undefined;
