/**
 * A zone's words on somebody's page. Rules part two paragraphs here, and signs that are written as
 * entities stay as they are.
 */
export const cleanZoneText = (text: string): string =>
  text
    .replace(/<hr[^>]*>/gi, '\n\n')
    .replace(/<br\s*\/?>/gi, '\n')
    .replace(/<\/p>/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replace(/\r\n/g, '\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
