import { getPhotoUrl } from '../platform/mediaAddress';

const ENTITIES: readonly [RegExp, string][] = [
  [/&nbsp;/gi, ' '],
  [/&amp;/gi, '&'],
  [/&lt;/gi, '<'],
  [/&gt;/gi, '>'],
  [/&quot;/gi, '"'],
  [/&#39;|&apos;/gi, "'"],
];

/** The plain text of what may hold simple HTML. */
export function stripHtmlTags(text: string | null | undefined): string {
  if (!text) return '';
  const plain = text
    .replace(/<br\s*\/?>/gi, '\n')
    .replace(/<\/(p|div)>/gi, '\n')
    .replace(/<[^>]*>/g, '');
  return ENTITIES.reduce((result, [entity, sign]) => result.replace(entity, sign), plain)
    .replace(/\n{3,}/g, '\n\n')
    .trim();
}

/** The address of somebody's photo; none for people without one. */
export const resolvePhotoUrl = (reference: string | null | undefined): string | null =>
  getPhotoUrl(reference);
