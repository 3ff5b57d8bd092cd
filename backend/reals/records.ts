import type { RealRecord, ZoneRecord } from '../../src/server/contracts/reals.ts';
import { circleName } from '../contacts/circles.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { isApart, MAY_READ } from './access.ts';

type RealRow = {
  id: number;
  author_id: number;
  title: string;
  description: string;
  category: string;
  image: string;
  image_ratio: number;
  video: string;
  background: string;
  likes: number;
  dislikes: number;
  views: number;
  created_at: number;
  is_multi: number;
  pseudo: string;
  photo: string;
  filed_in: number | null;
  reaction: string | null;
  is_following: number;
  comments: number;
};

type ZoneRow = {
  real_id: number;
  id: number;
  position: number;
  title: string;
  text: string;
  slides: string;
};

/** Posts as `:reader` sees them. `rest` narrows and orders the rows of `reals`. */
export function readReals(
  services: Services,
  reader: number,
  rest: string,
  params: Record<string, string | number> = {},
): RealRecord[] {
  const { store } = services;
  const rows = store.all<RealRow>(
    `SELECT reals.*, pseudo, photo, filed.circle AS filed_in,
       (SELECT kind FROM real_reactions WHERE real_id = reals.id AND user_id = :reader) AS reaction,
       EXISTS (SELECT 1 FROM follows
         WHERE follower_id = :reader AND followed_id = reals.author_id) AS is_following,
       (SELECT count(*) FROM real_comments
         WHERE real_id = reals.id AND NOT ${isApart('real_comments.author_id')}) AS comments
     FROM reals JOIN users ON users.id = reals.author_id
     LEFT JOIN contacts AS filed
       ON filed.owner_id = :reader AND filed.contact_id = reals.author_id
     ${rest}`,
    { ...params, reader },
  );
  const zones = zonesOf(
    services,
    rows.filter(({ is_multi }) => is_multi).map(({ id }) => id),
  );
  return rows.map((row) => ({
    id_real: row.id,
    titre_real: row.title,
    description_real: row.description,
    video_url: row.video,
    image_url: row.image,
    image_ratio: row.image_ratio,
    background_url: row.background,
    author_id: row.author_id,
    author_name: row.pseudo,
    author_photo_url: row.photo,
    circle_name: row.filed_in ? circleName(row.filed_in) : '',
    categorie_real: row.category,
    likes_count: row.likes,
    dislikes_count: row.dislikes,
    comments_count: row.comments,
    views_count: row.views,
    user_liked: row.reaction === 'like',
    user_disliked: row.reaction === 'dislike',
    is_following: !!row.is_following,
    date_creation: new Date(row.created_at).toISOString(),
    is_multi: !!row.is_multi,
    zones: zones.get(row.id) ?? [],
  }));
}

function zonesOf({ store }: Services, ids: number[]) {
  const zones = new Map<number, ZoneRecord[]>(ids.map((id) => [id, []]));
  const rows = store.all<ZoneRow>(
    `SELECT real_id, id, position, title, text,
       (SELECT json_group_array(json_object('id_slide', id, 'position', position,
           'image_url', image, 'text', text, 'hearts', hearts) ORDER BY position)
         FROM real_slides WHERE zone_id = real_zones.id) AS slides
     FROM real_zones WHERE real_id IN (SELECT value FROM json_each(:ids)) ORDER BY position`,
    { ids: JSON.stringify(ids) },
  );
  for (const { real_id, id: id_zone, slides, ...zone } of rows)
    zones.get(real_id)?.push({ id_zone, ...zone, slides: JSON.parse(slides) });
  return zones;
}

/** One post; somebody who may not read it learns nothing of it. */
export function readReal(services: Services, id: number, reader: number): RealRecord {
  const [real] = readReals(services, reader, `WHERE reals.id = :id AND ${MAY_READ}`, { id });
  if (!real) throw new Refusal({ error: 'not_found' });
  return real;
}
