import { getYouTubeVideoId } from '../../platform/mediaAddress';

/**
 * The id of the video that a post links to; nothing for what isn't one. Ids come from other people
 * and go into a player page and addresses, so only the form that they really have gets through.
 */
export function youTubeId(reference: string | null | undefined): string | null {
  const id = getYouTubeVideoId(reference);
  return id && /^[\w-]{11}$/.test(id) ? id : null;
}

export const thumbnailOf = (id: string) => `https://i.ytimg.com/vi/${id}/hqdefault.jpg`;

export const watchPageOf = (id: string) => `https://www.youtube.com/watch?v=${id}`;
