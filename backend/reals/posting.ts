import type { CreationLimits, SlideName } from '../../src/server/contracts/reals.ts';
import { inLanguage } from '../auth/texts.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';
import type { Upload } from '../core/uploads.ts';
import { planOf } from '../money/plans.ts';
import { notify } from '../notifications/notify.ts';
import { findPerson } from '../profile/people.ts';
import { isApart } from './access.ts';
import { CATEGORIES, type Category } from './categories.ts';
import { keepPicture, keepVideo } from './media.ts';
import { LIMIT_REACHED, WRONG_FILE } from './texts.ts';

const WEEK = 7 * DAY;

/** How many new posts the person's plan allows within seven days. */
export function limitsOf(services: Services, userId: number): CreationLimits {
  const { store, now } = services;
  const weekly_limit = planOf(services, userId).limits.realsPerWeek;
  const current_count = store.count('reals WHERE author_id = :userId AND created_at > :since', {
    userId,
    since: now() - WEEK,
  });
  const remaining = Math.max(0, weekly_limit - current_count);
  return { can_create: remaining > 0, weekly_limit, current_count, remaining };
}

const refused = (
  services: Services,
  userId: number,
  error: string,
  texts: typeof WRONG_FILE,
  values?: Record<string, number>,
) => {
  const language = findPerson(services, userId)?.preferred_lang ?? 'en';
  return new Refusal({ error, message: inLanguage(texts, language, values) });
};

function refuseAboveLimit(services: Services, userId: number) {
  const { can_create, current_count, weekly_limit } = limitsOf(services, userId);
  if (!can_create)
    throw refused(services, userId, 'limit_reached', LIMIT_REACHED, {
      count: current_count,
      limit: weekly_limit,
    });
}

const wrongFile = (services: Services, userId: number) =>
  refused(services, userId, 'wrong_file', WRONG_FILE);

export type Texts = { title: string; description: string; category: Category; circle: number };

export type Media = { image?: string; image_ratio?: number; video?: string; background?: string };

type Kind = { isMulti: boolean; isPublished: boolean; isAnnounced: boolean };

/** A post without its zones. */
export function addReal(
  { store, now }: Services,
  author: number,
  { title, description, category, circle }: Texts,
  { image = '', image_ratio = 0, video = '', background = '' }: Media,
  { isMulti, isPublished, isAnnounced }: Kind,
) {
  return store.run(
    `INSERT INTO reals (author_id, title, description, category, collection, circle, is_multi,
       is_published, is_announced, image, image_ratio, video, background, created_at)
     VALUES (:author, :title, :description, :category, :collection, :circle, :isMulti,
       :isPublished, :isAnnounced, :image, :image_ratio, :video, :background, :now)`,
    {
      ...{ author, title, description, category, circle, image, image_ratio, video, background },
      collection: CATEGORIES[category],
      isMulti: Number(isMulti),
      isPublished: Number(isPublished),
      isAnnounced: Number(isAnnounced),
      now: now(),
    },
  ).id;
}

type Slide = { image: string; text: string; hearts?: number };

export type Zone = { title: string; text: string; slides: Slide[] };

export function addZones({ store }: Services, realId: number, zones: Zone[]) {
  for (const [place, { title, text, slides }] of zones.entries()) {
    const { id } = store.run(
      'INSERT INTO real_zones (real_id, position, title, text) VALUES (:realId, :at, :title, :text)',
      { realId, at: place + 1, title, text },
    );
    for (const [index, { hearts = 0, ...slide }] of slides.entries())
      store.run(
        `INSERT INTO real_slides (zone_id, position, image, text, hearts)
         VALUES (:id, :at, :image, :text, :hearts)`,
        { id, at: index + 1, hearts, ...slide },
      );
  }
}

/** Tells those who keep the author as a contact, or follow them, and may see the post. */
export function announce(services: Services, realId: number) {
  const { store } = services;
  const real = store.get<{ author_id: number; title: string; circle: number; is_multi: number }>(
    `SELECT author_id, title, circle, is_multi FROM reals
     WHERE id = :realId AND is_published = 1 AND is_announced = 1`,
    { realId },
  );
  if (!real) return;
  const { author_id: reader, circle, title: preview } = real;
  const people = store.all<{ id: number }>(
    `SELECT contact_id AS id FROM contacts
       WHERE owner_id = :reader AND (:circle = 0 OR circle = :circle) AND NOT ${isApart('contact_id')}
     UNION SELECT follower_id FROM follows
       WHERE followed_id = :reader AND :circle = 0 AND NOT ${isApart('follower_id')}`,
    { reader, circle },
  );
  const type = real.is_multi ? 'multi_post' : 'real_post';
  for (const { id } of people) notify(services, id, { type, actor: reader, preview });
}

/** Published at once. Its media is a video's id on YouTube, or a file. */
export async function createReal(
  services: Services,
  author: number,
  texts: Texts,
  source: { youTubeId?: string; file?: Upload },
  isAnnounced: boolean,
): Promise<number> {
  refuseAboveLimit(services, author);
  const media = await mediaFrom(services, source);
  if (!media) throw wrongFile(services, author);
  return write(services, author, media, () => {
    const kind = { isMulti: false, isPublished: true, isAnnounced };
    const id = addReal(services, author, texts, media, kind);
    announce(services, id);
    return id;
  });
}

async function mediaFrom(
  services: Services,
  { youTubeId, file }: { youTubeId?: string; file?: Upload },
): Promise<Media | undefined> {
  if (youTubeId) return { video: `youtube:${youTubeId}` };
  if (!file) return undefined;
  const picture = await keepPicture(services, file);
  if (picture) return picture;
  const video = await keepVideo(services, file);
  return video ? { video } : undefined;
}

/**
 * Asks for the limit once more in the moment of writing: two uploads may have run side by side.
 * A refusal takes the kept files with it.
 */
async function write(
  services: Services,
  author: number,
  kept: Media | Zone[],
  insert: () => number,
): Promise<number> {
  try {
    return services.store.transaction(() => {
      refuseAboveLimit(services, author);
      return insert();
    });
  } catch (error) {
    await forget(services, kept);
    throw error;
  }
}

const forget = async ({ uploads }: Services, kept: Media | Zone[]) => {
  const paths = Array.isArray(kept)
    ? kept.flatMap(({ slides }) => slides.map(({ image }) => image))
    : [kept.image, kept.video];
  for (const path of paths) if (path) await uploads.forget(path);
};

export type SentZone = { title: string; text: string; slides: { name: SlideName; text: string }[] };

/** Waits for a moderator's approval. Its first picture stands for it where it shows small. */
export async function createMultiReal(
  services: Services,
  author: number,
  texts: Texts,
  sent: SentZone[],
  files: { [Name in SlideName]?: Upload },
): Promise<number> {
  refuseAboveLimit(services, author);
  const zones: Zone[] = [];
  let cover: Media | undefined;
  for (const { slides, ...zone } of sent) {
    const kept: Zone = { ...zone, slides: [] };
    zones.push(kept);
    for (const { name, text } of slides) {
      const file = files[name];
      const picture = file && (await keepPicture(services, file));
      if (!picture) {
        await forget(services, zones);
        throw wrongFile(services, author);
      }
      cover ??= picture;
      kept.slides.push({ image: picture.image, text });
    }
  }
  if (!cover) throw wrongFile(services, author);
  const media = cover;
  return write(services, author, zones, () => {
    const kind = { isMulti: true, isPublished: false, isAnnounced: true };
    const id = addReal(services, author, texts, media, kind);
    addZones(services, id, zones);
    return id;
  });
}

/** Deletes an own post with its files. */
export async function deleteReal(services: Services, id: number, author: number) {
  const { store, uploads } = services;
  const real = store.get<{ files: string }>(
    `SELECT json_array(image, video, background) AS files FROM reals
     WHERE id = :id AND author_id = :author`,
    { id, author },
  );
  if (!real) throw new Refusal({ error: 'not_found' });
  const slides = store.all<{ image: string }>(
    `SELECT image FROM real_slides JOIN real_zones ON real_zones.id = zone_id
     WHERE real_id = :id`,
    { id },
  );
  store.run('DELETE FROM reals WHERE id = :id', { id });
  const files = [...(JSON.parse(real.files) as string[]), ...slides.map(({ image }) => image)];
  for (const path of new Set(files)) await uploads.forget(path);
}

/** A moderator's approval. */
export function publish(services: Services, realId: number) {
  services.store.transaction(() => {
    services.store.run('UPDATE reals SET is_published = 1 WHERE id = :realId', { realId });
    announce(services, realId);
  });
}
