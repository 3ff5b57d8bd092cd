import type { RealRecord, ZoneRecord } from '../server/contracts/reals';

export type RealSlide = Partial<ZoneRecord['slides'][number]> & { id_slide: number };
export type RealZone = Partial<Omit<ZoneRecord, 'slides'>> & {
  id_zone: number;
  slides?: RealSlide[];
};

/** A post as the screens hold it. */
export type Real = {
  /** 0 when the server gave none; such a post takes no reactions. */
  id_real: number;
  titre_real: string;
  description_real: string;
  video_url?: string;
  image_url?: string;
  /** Its width divided by its height, where the server knows it. */
  image_ratio?: number;
  background_url?: string;
  author_id?: number;
  author_name: string;
  author_photo_url?: string;
  circle_name: string;
  categorie_real: string;
  likes_count: number;
  dislikes_count: number;
  comments_count: number;
  views_count: number;
  user_liked: boolean;
  user_disliked: boolean;
  is_following: boolean;
  date_creation: string;
  is_multi: unknown;
  zones?: RealZone[];
};

/** Older servers leave fields out, and write numbers as text. */
export type SentReal = {
  [Field in keyof RealRecord]?: RealRecord[Field] | string | number | null;
} & {
  id?: number | string;
};

const numberOf = (value: unknown) => Number(value) || 0;
const textOf = (value: unknown) => (value ? String(value) : '');
const referenceOf = (value: unknown) => (value ? String(value) : undefined);

export const toReal = (sent: SentReal): Real => ({
  id_real: numberOf(sent.id_real ?? sent.id),
  titre_real: textOf(sent.titre_real),
  description_real: textOf(sent.description_real),
  video_url: referenceOf(sent.video_url),
  image_url: referenceOf(sent.image_url),
  image_ratio: numberOf(sent.image_ratio) || undefined,
  background_url: referenceOf(sent.background_url),
  author_id: numberOf(sent.author_id) || undefined,
  author_name: textOf(sent.author_name),
  author_photo_url: referenceOf(sent.author_photo_url),
  circle_name: textOf(sent.circle_name),
  categorie_real: textOf(sent.categorie_real),
  likes_count: numberOf(sent.likes_count),
  dislikes_count: numberOf(sent.dislikes_count),
  comments_count: numberOf(sent.comments_count),
  views_count: numberOf(sent.views_count),
  user_liked: !!sent.user_liked,
  user_disliked: !!sent.user_disliked,
  is_following: !!sent.is_following,
  date_creation: textOf(sent.date_creation),
  is_multi: sent.is_multi,
  zones: Array.isArray(sent.zones) ? sent.zones : undefined,
});

export const realsIn = (list: unknown): Real[] => (Array.isArray(list) ? list.map(toReal) : []);

/** The zones of a post that is shown as zones. */
export const zonesOf = ({ is_multi, zones }: Pick<Real, 'is_multi' | 'zones'>) =>
  is_multi && zones?.length ? zones : null;
