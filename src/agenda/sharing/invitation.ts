import type { Translate } from '../../i18n';
import type { ShareLinkRequest } from '../../server/contracts/calendar';

/** The meeting that people are invited to book, as it is typed. */
export type Meeting = Omit<ShareLinkRequest, 'duration'> & { duration: string };

export const toRequest = ({ title, duration, type, description }: Meeting): ShareLinkRequest => ({
  title: title.trim(),
  duration: Number.parseInt(duration, 10) || 30,
  type,
  description: description.trim(),
});

/** What a link was made for: a changed meeting needs another one. */
export const isSameMeeting = (one: ShareLinkRequest, other: ShareLinkRequest) =>
  JSON.stringify(one) === JSON.stringify(other);

export const chatText = (t: Translate, { title, description }: ShareLinkRequest, link: string) =>
  [title || t('screens.calendar.share.defaultTitle'), description, link].filter(Boolean).join('\n');
