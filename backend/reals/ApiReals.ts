import { z } from 'zod';
import type { Reals, SlideName } from '../../src/server/contracts/reals.ts';
import { block } from '../contacts/blocks.ts';
import { CIRCLES } from '../contacts/circles.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { coinsOf } from '../money/ledger.ts';
import { findPerson } from '../profile/people.ts';
import { NOBODY } from './access.ts';
import { CATEGORIES, type Category } from './categories.ts';
import { addComment, addReply, commentsOn, deleteComment, repliesTo } from './comments.ts';
import { collectionFor, feedFor, ownReals } from './feed.ts';
import { follow, unfollow } from './follows.ts';
import { give } from './gifts.ts';
import { blockedBy, hiddenBy, hide, report, unblock, unhide } from './moderation.ts';
import {
  createMultiReal,
  createReal,
  deleteReal,
  limitsOf,
  type SentZone,
  type Texts,
} from './posting.ts';
import { react } from './reactions.ts';
import { readReal } from './records.ts';

const sort = z.enum(['date_desc', 'date_asc', 'popular']).default('date_desc');
const limit = z.coerce.number().int().min(1).max(50).default(20);
const numberText = z.string().regex(/^\d{1,9}$/);
const flag = z.enum(['0', '1']);
const word = z.string().max(40).default('');

const textOf = (longest: number) =>
  z
    .string()
    .max(longest)
    .refine((text) => text.trim() !== '');

/** A link to a video, whose id has the form of those that YouTube gives out. */
const YOUTUBE_LINK =
  /^(?:https?:\/\/)?(?:www\.)?(?:youtube\.com\/watch\?v=|youtu\.be\/)([\w-]{11})/;

const newReal = {
  titre_real: textOf(100),
  description_real: z.string().max(3000),
  categorie_real: z.string().refine((category) => Object.hasOwn(CATEGORIES, category)),
  circle_type: z.string().regex(/^[0-4]$/),
  private: flag,
};

const textsFrom = (sent: Pick<Reals['create']['send'], keyof typeof newReal>): Texts => ({
  title: sent.titre_real,
  description: sent.description_real,
  category: sent.categorie_real as Category,
  circle: Number(sent.circle_type),
});

const PLACES = [1, 2, 3] as const;
const SLIDES = PLACES.flatMap((zone) => PLACES.map((slide) => `slide_${zone}_${slide}` as const));

type MultiReal = Reals['create_multi']['send'];

/** The checks of one kind of field, for all places that it can stand in. */
const inEach = <Name extends string, Check>(names: readonly Name[], check: Check) =>
  Object.fromEntries(names.map((name) => [name, check])) as Record<Name, Check>;

const multiFields = {
  ...inEach(
    PLACES.map((zone) => `zone_${zone}_title` as const),
    z.string().max(255),
  ),
  ...inEach(
    PLACES.map((zone) => `zone_${zone}_text` as const),
    z.string().max(1000),
  ),
  ...inEach(
    SLIDES.map((name) => `${name}_text` as const),
    z.string().max(500).optional(),
  ),
  ...inEach(
    SLIDES.map((name) => `${name}_position` as const),
    z.string().optional(),
  ),
};

/** Without the zones that hold nothing. */
const zonesFrom = (sent: MultiReal, files: { [Name in SlideName]?: object }): SentZone[] =>
  PLACES.map((zone) => ({
    title: sent[`zone_${zone}_title`],
    text: sent[`zone_${zone}_text`],
    slides: PLACES.map((slide) => `slide_${zone}_${slide}` as const)
      .filter((name) => files[name])
      .map((name) => ({ name, text: sent[`${name}_text`] ?? '' })),
  })).filter(({ title, text, slides }) => title.trim() || text.trim() || slides.length);

export const ApiReals: Answers<Reals> = {
  list: {
    guests: true,
    input: {
      circle: numberText.optional(),
      category: word.optional(),
      sort: sort.optional(),
      limit: limit.optional(),
      my: flag.optional(),
      valide: flag.optional(),
    },
    run: ({ input, caller, services }) => {
      const { my, valide, circle = '0', category = '' } = input;
      const choice = { sort: input.sort ?? 'date_desc', limit: input.limit ?? 20 };
      if (my === '1' && caller)
        return {
          reals: ownReals(services, caller.userId, { ...choice, isPublished: valide !== '0' }),
        };
      const reader = caller?.userId ?? NOBODY;
      return {
        reals: feedFor(services, reader, { ...choice, circle: Number(circle), category }),
      };
    },
  },

  collection: {
    guests: true,
    input: {
      sort: sort.optional(),
      limit: limit.optional(),
      collection_category: word.optional(),
      partner: numberText.optional(),
    },
    run: ({ input, caller, services }) => ({
      reals: collectionFor(services, caller?.userId ?? NOBODY, {
        sort: input.sort ?? 'date_desc',
        limit: input.limit ?? 20,
        collection: input.collection_category ?? '',
        partner: Number(input.partner ?? 0),
      }),
    }),
  },

  multi_details: {
    guests: true,
    input: { id_real: id },
    run: ({ input, caller, services }) => ({
      real: readReal(services, input.id_real, caller?.userId ?? NOBODY),
    }),
  },

  like: {
    input: { id_real: id },
    run: ({ input, caller, services }) => react(services, caller.userId, input.id_real, 'like'),
  },

  dislike: {
    input: { id_real: id },
    run: ({ input, caller, services }) => react(services, caller.userId, input.id_real, 'dislike'),
  },

  follow: {
    input: { user_id: id },
    run: ({ input, caller, services }) => {
      follow(services, caller.userId, input.user_id);
      return { is_following: true };
    },
  },

  unfollow: {
    input: { user_id: id },
    run: ({ input, caller, services }) => {
      unfollow(services, caller.userId, input.user_id);
      return { is_following: false };
    },
  },

  comments: {
    guests: true,
    input: { id },
    run: ({ input, caller, services }) => ({
      comments: commentsOn(services, input.id, caller?.userId ?? NOBODY),
    }),
  },

  comment: {
    input: { id_real: id, text: textOf(500) },
    run: ({ input, caller, services }) =>
      addComment(services, input.id_real, caller.userId, input.text),
  },

  delete_comment: {
    input: { comment_id: id },
    run: ({ input, caller, services }) => deleteComment(services, input.comment_id, caller.userId),
  },

  replies: {
    guests: true,
    input: { comment_id: id },
    run: ({ input, caller, services }) => ({
      replies: repliesTo(services, input.comment_id, caller?.userId ?? NOBODY),
    }),
  },

  add_reply: {
    input: { comment_id: id, text: textOf(300) },
    run: ({ input, caller, services }) => ({
      reply: addReply(services, input.comment_id, caller.userId, input.text),
    }),
  },

  circles: {
    guests: true,
    input: {},
    run: () => ({
      circles: CIRCLES.map((circle) => ({
        ...circle,
        label: CIRCLE_LABELS[circle.id_type_cercle],
      })),
    }),
  },

  partners: {
    guests: true,
    input: {},
    run: ({ services }) => ({
      partners: services.store.all(
        `SELECT partners.id AS id_entreprise, name, logo AS logo_url, count(*) AS reals_count
         FROM partners JOIN reals ON partner_id = partners.id
         WHERE is_published = 1 AND circle = 0 GROUP BY partners.id ORDER BY count(*) DESC, name`,
      ),
    }),
  },

  categories: {
    guests: true,
    input: {},
    run: () => ({ categories: Object.keys(CATEGORIES).map((category) => ({ id: category })) }),
  },

  wallet: {
    input: {},
    run: ({ caller, services }) => ({ wallet: coinsOf(services, caller.userId) }),
  },

  donate: {
    input: { recipient_id: id, amount: z.number() },
    run: ({ input, caller, key, services }) => ({
      new_wallet_balance: give(services, caller.userId, {
        to: input.recipient_id,
        coins: input.amount,
        key,
      }),
    }),
  },

  check_limits: {
    input: {},
    run: ({ caller, services }) => limitsOf(services, caller.userId),
  },

  create: {
    input: {
      ...newReal,
      is_multi: z.literal('0'),
      notify_network: flag,
      youtube_url: z.string().max(500).regex(YOUTUBE_LINK).optional(),
    },
    run: async ({ input, caller, files, services }) => {
      const youTubeId = YOUTUBE_LINK.exec(input.youtube_url ?? '')?.[1];
      const source = { youTubeId, file: files.file_real };
      const isAnnounced = input.notify_network === '1';
      return {
        id_real: await createReal(services, caller.userId, textsFrom(input), source, isAnnounced),
      };
    },
  },

  create_multi: {
    input: { ...newReal, ...multiFields },
    run: async ({ input, caller, files, services }) => ({
      id_real: await createMultiReal(
        services,
        caller.userId,
        textsFrom(input),
        zonesFrom(input, files),
        files,
      ),
    }),
  },

  delete: {
    input: { id_real: id },
    run: ({ input, caller, services }) => deleteReal(services, input.id_real, caller.userId),
  },

  hide_post: {
    input: { id_real: id },
    run: ({ input, caller, services }) => hide(services, input.id_real, caller.userId),
  },

  unhide_post: {
    input: { id_real: id },
    run: ({ input, caller, services }) => unhide(services, input.id_real, caller.userId),
  },

  hidden_posts: {
    input: {},
    run: ({ caller, services }) => ({ hidden_posts: hiddenBy(services, caller.userId) }),
  },

  block_creator: {
    input: { user_id: id },
    run: ({ input, caller, services }) => {
      const { userId } = caller;
      if (input.user_id === userId || !findPerson(services, input.user_id))
        throw new Refusal({ message: 'This person cannot be blocked' });
      services.store.transaction(() => {
        block(services, userId, input.user_id);
        unfollow(services, userId, input.user_id);
        unfollow(services, input.user_id, userId);
      });
    },
  },

  unblock_creator: {
    input: { user_id: id },
    run: ({ input, caller, services }) => unblock(services, caller.userId, input.user_id),
  },

  blocked_users: {
    input: {},
    run: ({ caller, services }) => ({ blocked_users: blockedBy(services, caller.userId) }),
  },

  report: {
    input: { id_real: id, reason: z.enum(['inappropriate', 'illegal_eu']) },
    run: ({ input, caller, services }) =>
      report(services, input.id_real, caller.userId, input.reason),
  },

  request_community_note: {
    input: { id_real: id },
    run: ({ input, caller, services }) =>
      report(services, input.id_real, caller.userId, 'community_note'),
  },
};

const CIRCLE_LABELS = { 1: 'Friends', 2: 'Family', 3: 'Work', 4: 'Other' } as const;
