import { randomBytes } from 'node:crypto';
import { z } from 'zod';
import type { Calendar, ShareLinkRequest } from '../../src/server/contracts/calendar.ts';
import { isEmail } from '../auth/rules.ts';
import type { Answers } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { findPerson } from '../profile/people.ts';
import { meetingType } from './appointments.ts';
import { words } from './fields.ts';
import { invite } from './mails.ts';

export type BookingLink = ShareLinkRequest & { token: string; owner_id: number };

const meeting = {
  title: words(300),
  duration: z.number().int().min(5).max(600),
  type: meetingType,
  description: words(5000),
};

export const findLink = ({ store }: Services, token: string) =>
  store.get<BookingLink>('SELECT * FROM booking_links WHERE token = :token', { token });

/** The same description keeps its link; a changed one gets a new one. */
function linkFor(
  { store, now }: Services,
  origin: string,
  userId: number,
  { title, duration, type, description }: ShareLinkRequest,
) {
  const wanted = { userId, title, duration, type, description };
  const known = store.get<{ token: string }>(
    `SELECT token FROM booking_links WHERE owner_id = :userId AND title = :title
       AND duration = :duration AND type = :type AND description = :description`,
    wanted,
  );
  const token = known?.token ?? randomBytes(16).toString('hex');
  if (!known)
    store.run(
      `INSERT INTO booking_links (token, owner_id, title, duration, type, description, created_at)
       VALUES (:token, :userId, :title, :duration, :type, :description, :now)`,
      { ...wanted, token, now: now() },
    );
  return `${origin}/book/${token}`;
}

type Sharing = Pick<Calendar, 'share_generate_link' | 'share_email'>;

export const sharing: Answers<Sharing> = {
  share_generate_link: {
    input: meeting,
    run: ({ input, caller, services, origin }) => ({
      share_url: linkFor(services, origin, caller.userId, input),
    }),
  },

  share_email: {
    input: {
      ...meeting,
      emails: z.array(words(254)).min(1).max(50),
      lang: z.enum(['en', 'fr', 'de', 'it', 'es']),
    },
    run: ({ input, caller, services, origin }) => {
      const link = linkFor(services, origin, caller.userId, input);
      const name = findPerson(services, caller.userId)?.pseudo ?? '';
      const { title, description, lang } = input;
      const failed = input.emails.filter((email) => !isEmail(email));
      for (const email of new Set(input.emails.filter(isEmail)))
        invite(services, email, lang, { name, title, description, link });
      return { failed };
    },
  },
};
