import type { ReactionAnswer, Reals, RealsOrder } from '../../server/contracts/reals';
import type { Real } from '../records';

/** A contact whose posts are shown, as the strip knew them. */
export type SelectedAuthor = {
  id: number;
  name: string;
  photoUrl?: string;
  circleName?: string;
};

/** Everything that decides which posts the feed holds. */
export type FeedQuery = {
  viewMode: 'reals' | 'collection';
  /** A circle's id as text; empty for all. */
  selectedCircle: string;
  /** In both views. */
  sortBy: RealsOrder;
  showMyReals: boolean;
  /** The reader's own: 1 published, 0 waiting for review. */
  myRealsValidated: 0 | 1;
  selectedAuthor: SelectedAuthor | null;
  /** A category or a sub-category; empty for all. */
  selectedCollectionCategory: string;
  /** A company's id as text; empty for all. */
  selectedPartner: string;
};

export const FIRST_QUERY: FeedQuery = {
  viewMode: 'reals',
  selectedCircle: '',
  sortBy: 'date_desc',
  showMyReals: false,
  myRealsValidated: 1,
  selectedAuthor: null,
  selectedCollectionCategory: '',
  selectedPartner: '',
};

/** Leaves the reader's own posts, or those of one contact. */
export const EVERYBODY = {
  showMyReals: false,
  myRealsValidated: 1,
  selectedAuthor: null,
} satisfies Partial<FeedQuery>;

/** Setting what is set already brings nothing new. */
export const isSameQuery = (one: FeedQuery, other: FeedQuery): boolean =>
  (Object.keys(one) as (keyof FeedQuery)[]).every((field) =>
    field === 'selectedAuthor'
      ? one.selectedAuthor?.id === other.selectedAuthor?.id
      : one[field] === other[field],
  );

/** Whether the list holds the reader's own posts that wait for review. */
export const isPendingList = ({ showMyReals, myRealsValidated, viewMode }: FeedQuery) =>
  viewMode === 'reals' && showMyReals && !myRealsValidated;

const LIMIT = 20;

/** What the query asks for, by the names and in the order of the request. */
export function requestFor(
  query: FeedQuery,
):
  | { action: 'author'; author: SelectedAuthor }
  | { action: 'list'; send: Reals['list']['send'] }
  | { action: 'collection'; send: Reals['collection']['send'] } {
  const { viewMode, sortBy: sort, selectedAuthor, showMyReals } = query;
  if (viewMode === 'collection')
    return {
      action: 'collection',
      send: {
        sort,
        limit: LIMIT,
        collection_category: query.selectedCollectionCategory || undefined,
        partner: query.selectedPartner || undefined,
      },
    };
  if (selectedAuthor && !showMyReals) return { action: 'author', author: selectedAuthor };
  return {
    action: 'list',
    send: {
      circle: query.selectedCircle || undefined,
      sort,
      limit: LIMIT,
      ...(showMyReals && { my: '1', valide: query.myRealsValidated ? '1' : '0' }),
    },
  };
}

/** Answers of older servers: counts may be text, or missing. */
export type RealReactionResult = {
  [Field in keyof ReactionAnswer]?: ReactionAnswer[Field] | string;
};

const counted = (sent: unknown, before: number) =>
  sent === undefined || sent === null || Number.isNaN(Number(sent)) ? before : Number(sent);

/** A post after a like or a dislike. An answer without counts lets the press count by itself. */
export function applyReactionUpdate(
  real: Real,
  answer: RealReactionResult,
  kind: 'like' | 'dislike',
): Real {
  const { likes_count: likes, dislikes_count: dislikes } = real;
  if (answer.likes_count !== undefined || answer.dislikes_count !== undefined)
    return {
      ...real,
      likes_count: counted(answer.likes_count, likes),
      dislikes_count: counted(answer.dislikes_count, dislikes),
      ...('my_reaction' in answer && {
        user_liked: answer.my_reaction === 'like',
        user_disliked: answer.my_reaction === 'dislike',
      }),
    };
  const user_liked = kind === 'like' && !real.user_liked;
  const user_disliked = kind === 'dislike' && !real.user_disliked;
  const change = (now: boolean, before: boolean) => Number(now) - Number(before);
  return {
    ...real,
    user_liked,
    user_disliked,
    likes_count: Math.max(0, likes + change(user_liked, real.user_liked)),
    dislikes_count: Math.max(0, dislikes + change(user_disliked, real.user_disliked)),
  };
}
