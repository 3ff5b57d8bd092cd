import type { Nothing } from '../contract.ts';
import type { CircleId } from './contacts.ts';

export type SlideRecord = {
  id_slide: number;
  /** From 1. */
  position: number;
  image_url: string;
  text: string;
  hearts: number;
};

export type ZoneRecord = {
  id_zone: number;
  /** From 1 to 3. */
  position: number;
  title: string;
  text: string;
  slides: SlideRecord[];
};

/** A post. What it doesn't have is an empty text. */
export type RealRecord = {
  id_real: number;
  titre_real: string;
  description_real: string;
  /** A path, or "youtube:" with a video's id. */
  video_url: string;
  /** The photo, a video's first picture, or the first slide. */
  image_url: string;
  /** Its width divided by its height; 0 when nobody knows. */
  image_ratio: number;
  background_url: string;
  author_id: number;
  author_name: string;
  /** A file name under /profilePhoto/. */
  author_photo_url: string;
  /** The circle in which the reader keeps the author. */
  circle_name: string;
  categorie_real: string;
  likes_count: number;
  dislikes_count: number;
  comments_count: number;
  views_count: number;
  user_liked: boolean;
  user_disliked: boolean;
  is_following: boolean;
  /** ISO 8601 */
  date_creation: string;
  is_multi: boolean;
  zones: ZoneRecord[];
};

export type RealsOrder = 'date_desc' | 'date_asc' | 'popular';

export type ReactionAnswer = {
  likes_count: number;
  dislikes_count: number;
  my_reaction: 'like' | 'dislike' | null;
};

export type RealCircle = { id_type_cercle: CircleId; label: string; type_cercle: string };

export type RealPartner = {
  id_entreprise: number;
  name: string;
  logo_url: string;
  reals_count: number;
};

export type CommentRecord = {
  id_comment: number;
  author_name: string;
  author_photo_url: string;
  /** ISO 8601 */
  date_commentaire: string;
  text_comment_real: string;
  can_delete: boolean;
  reply_count: number;
};

export type ReplyRecord = {
  id_reply: number;
  author_name: string;
  author_photo_url: string;
  /** ISO 8601 */
  date_reply: string;
  text: string;
};

export type ReportReason = 'inappropriate' | 'illegal_eu';

export type CreationLimits = {
  can_create: boolean;
  /** Above 100,000 there is none. */
  weekly_limit: number;
  current_count: number;
  remaining: number;
};

type Flag = '0' | '1';

/** Who may read a post: a circle's number, "0" for everybody. */
type Audience = { circle_type: string };

type NewReal = Audience & {
  titre_real: string;
  description_real: string;
  categorie_real: string;
  /** Says nothing that the audience doesn't; older apps need it. */
  private: Flag;
};

type Place = 1 | 2 | 3;

type ZoneTexts = { [Name in `zone_${Place}_title` | `zone_${Place}_text`]: string };

export type SlideName = `slide_${Place}_${Place}`;

type SlideFields = { [Name in `${SlideName}_text` | `${SlideName}_position`]?: string };

type OneReal = { id_real: number };
type OneComment = { comment_id: number };
type OnePerson = { user_id: number };

export type Reals = {
  /** The first 20. Everybody may ask; who signed in gets what their circles share with them. */
  list: {
    send: {
      /** Those of people whom the reader keeps in this circle. */
      circle?: string;
      category?: string;
      sort?: RealsOrder;
      limit?: number;
      /** The reader's own, published ("1") or waiting for review ("0"). */
      my?: Flag;
      valide?: Flag;
    };
    reply: { reals: RealRecord[] };
  };
  /** Posts for everybody, by subject and by the company that made them. */
  collection: {
    send: { sort?: RealsOrder; limit?: number; collection_category?: string; partner?: string };
    reply: { reals: RealRecord[] };
  };
  multi_details: { send: OneReal; reply: { real: RealRecord } };

  /** A second like takes the first one back; a like takes the place of a dislike. */
  like: { send: OneReal; reply: ReactionAnswer };
  dislike: { send: OneReal; reply: ReactionAnswer };
  follow: { send: OnePerson; reply: { is_following: boolean } };
  unfollow: { send: OnePerson; reply: { is_following: boolean } };

  comments: { send: { id: number }; reply: { comments: CommentRecord[] } };
  comment: { send: OneReal & { text: string }; reply: Nothing };
  delete_comment: { send: OneComment; reply: Nothing };
  replies: { send: OneComment; reply: { replies: ReplyRecord[] } };
  add_reply: { send: OneComment & { text: string }; reply: { reply: ReplyRecord } };

  circles: { send: Nothing; reply: { circles: RealCircle[] } };
  partners: { send: Nothing; reply: { partners: RealPartner[] } };
  categories: { send: Nothing; reply: { categories: { id: string }[] } };

  /** The reader's coins. */
  wallet: { send: Nothing; reply: { wallet: number } };
  donate: {
    send: { recipient_id: number; amount: number };
    reply: { new_wallet_balance: number };
  };

  check_limits: { send: Nothing; reply: CreationLimits };
  create: {
    send: NewReal & { is_multi: '0'; notify_network: Flag; youtube_url?: string };
    files: 'file_real';
    reply: OneReal;
  };
  create_multi: { send: NewReal & ZoneTexts & SlideFields; files: SlideName; reply: OneReal };
  delete: { send: OneReal; reply: Nothing };

  hide_post: { send: OneReal; reply: Nothing };
  unhide_post: { send: OneReal; reply: Nothing };
  hidden_posts: {
    send: Nothing;
    reply: {
      hidden_posts: {
        id_real: number;
        title: string;
        author_name: string;
        image_url: string;
        video_url: string;
        /** ISO 8601 */
        hidden_at: string;
      }[];
    };
  };
  /** The same block whether it comes from the feed or from the contacts. */
  block_creator: { send: OnePerson; reply: Nothing };
  unblock_creator: { send: OnePerson; reply: Nothing };
  blocked_users: {
    send: Nothing;
    reply: {
      blocked_users: {
        user_id: number;
        username: string;
        photo_url: string;
        /** ISO 8601 */
        blocked_at: string;
      }[];
    };
  };
  report: { send: OneReal & { reason: ReportReason }; reply: Nothing };
  request_community_note: { send: OneReal; reply: Nothing };
};
