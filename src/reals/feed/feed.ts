import { createContext, useContext } from 'react';
import { Alert } from 'react-native';
import { textNow } from '../../i18n/translations';
import { NoAnswerError } from '../../platform/http';
import { ApiError } from '../../server/client';
import type { RealCircle, RealPartner } from '../../server/contracts/reals';
import { createPresses } from '../../server/presses';
import { failureText } from '../../ui/loading/failureText';
import { createLatest } from '../../ui/loading/useLatest';
import { takeFirstReals } from '../firstReals';
import { createPanels } from '../panels/panels';
import { RealsApi } from '../RealsApi';
import { type Real, realsIn } from '../records';
import { createStore } from '../store';
import { UserProfileApi } from '../UserProfileApi';
import {
  applyReactionUpdate,
  type FeedQuery,
  FIRST_QUERY,
  isSameQuery,
  requestFor,
  type SelectedAuthor,
} from './feedRules';

export type FeedState = {
  reals: readonly Real[];
  /** What the reader has chosen. */
  query: FeedQuery;
  /** What brought the list: until the next one is here, badges and previews go by this. */
  shownQuery: FeedQuery;
  isLoading: boolean;
  /** Turns true with the first answer, or with the first failure. */
  hasAnswer: boolean;
  isRefreshing: boolean;
  /** Why the latest load brought nothing. */
  error: string | null;
  /** The post that is being deleted. */
  deletingId: number;
};

/** What the filters offer beside their fixed choices. */
export type FilterLists = {
  circles: readonly RealCircle[];
  partners: readonly RealPartner[];
  /** The category whose sub-categories show. */
  expandedCollectionCategory: string;
};

export type Reader = { token: string | null; userId: number };

/** Failures may hold the request with its token: only their words reach the log. */
const wordsOf = (failure: unknown) => (failure instanceof Error ? failure.message : failure);

async function realsOfAuthor(author: SelectedAuthor): Promise<Real[]> {
  const profile = await UserProfileApi.getUserProfile(author.id);
  return realsIn(profile.reals).map((real) => ({
    ...real,
    author_id: author.id,
    author_name: profile.pseudo ?? author.name,
    author_photo_url: profile.profile_photo_url || profile.profilePhoto || author.photoUrl,
    circle_name: author.circleName ?? profile.type_cercle ?? '',
    is_following: !!profile.is_following,
  }));
}

async function realsFor(query: FeedQuery): Promise<Real[]> {
  const request = requestFor(query);
  if (request.action === 'author') return realsOfAuthor(request.author);
  const { reals } =
    request.action === 'list'
      ? await RealsApi.read('list', request.send)
      : await RealsApi.read('collection', request.send);
  return realsIn(reals);
}

/** The list that the Reals tab shows, with all that can be done to it. It lives as long as the tab. */
export function createFeed(token: string | null) {
  let first = takeFirstReals(token);
  const store = createStore<FeedState>({
    reals: realsIn(first?.answer),
    query: FIRST_QUERY,
    shownQuery: FIRST_QUERY,
    isLoading: !first?.answer,
    hasAnswer: !!first?.answer,
    isRefreshing: false,
    error: null,
    deletingId: 0,
  });
  const panels = createPanels();
  const latest = createLatest();
  const asPress = createPresses();
  /** The latest press on each post: an earlier answer that comes late would undo it. */
  const presses = new Map<number, number>();
  let reader: Reader = { token: null, userId: 0 };

  async function fetchReals() {
    const isCurrent = latest.begin();
    const { query } = store.get();
    const early = first;
    first = null;
    // The very first posts may have come before the screen.
    if (early?.answer) return;
    store.set({ isLoading: true });
    try {
      const sent = query === FIRST_QUERY && (await early?.promise);
      const reals = sent ? realsIn(sent) : await realsFor(query);
      if (isCurrent()) store.set({ reals, shownQuery: query, error: null });
    } catch (failure) {
      console.error('Error fetching reals:', wordsOf(failure));
      if (!isCurrent()) return;
      store.set({ error: failureText(failure, textNow('common.errors.server')) });
      // A contact whose page is closed to the reader has nothing to show; a lost network has.
      const isRefusal = failure instanceof ApiError && !(failure.cause instanceof NoAnswerError);
      if (isRefusal && query.selectedAuthor) store.set({ reals: [], shownQuery: query });
    }
    if (isCurrent()) store.set({ isLoading: false, isRefreshing: false, hasAnswer: true });
  }

  const update = (fits: (real: Real) => boolean, change: (real: Real) => Real) =>
    store.set({ reals: store.get().reals.map((real) => (fits(real) ? change(real) : real)) });

  const remove = (fits: (real: Real) => boolean) =>
    store.set({ reals: store.get().reals.filter((real) => !fits(real)) });

  const isSignedIn = () => {
    if (reader.token) return true;
    Alert.alert('', textNow('screens.reals.loginRequired'));
    return false;
  };

  const say = (failure: unknown, words: string) => {
    if (!(failure instanceof ApiError && failure.blocked)) return false;
    panels.set({ blocked: { message: failure.message || words } });
    return true;
  };

  async function react(id_real: number, kind: 'like' | 'dislike') {
    const name = kind === 'like' ? 'Like' : 'Dislike';
    if (!isSignedIn()) return;
    if (!id_real) return console.log(`${name} aborted: invalid real id`);
    const press = (presses.get(id_real) ?? 0) + 1;
    presses.set(id_real, press);
    try {
      const answer = await asPress(`${kind} ${id_real}`, (key) =>
        RealsApi.write(kind, { id_real }, { key }),
      );
      if (presses.get(id_real) === press)
        update(
          (real) => real.id_real === id_real,
          (real) => applyReactionUpdate(real, answer, kind),
        );
    } catch (failure) {
      if (!say(failure, textNow('common.errors.blockedLike')))
        console.error('Error liking real:', wordsOf(failure));
    }
  }

  const filters = createStore<FilterLists>({
    circles: [],
    partners: [],
    expandedCollectionCategory: '',
  });

  return {
    store,
    panels,
    filters,
    fetchReals,

    /** Loads what the filters offer, once. Without it they offer what is fixed. */
    fetchFilters: async () => {
      try {
        const [{ circles = [] }, { partners = [] }] = await Promise.all([
          RealsApi.read('circles'),
          RealsApi.read('partners'),
        ]);
        filters.set({ circles, partners });
      } catch (failure) {
        console.error('Error fetching filters:', wordsOf(failure));
      }
    },

    /** What decides whether a video may go on: it shows, and nothing lies over the feed. */
    view: createStore<{ inView: ReadonlySet<number>; isCovered: boolean }>({
      inView: new Set(),
      isCovered: false,
    }),
    /** The slide at which the reader left each zone. */
    places: new Map<number, number>(),
    /** Which texts are longer than the lines that show of them, once they have been measured. */
    longTexts: createStore<Record<string, boolean>>({}),

    /** Who reads; set by the screen before anything can be pressed. */
    setReader: (next: Reader) => {
      reader = next;
    },
    isOwn: (authorId: number | undefined) => !!authorId && authorId === reader.userId,
    isSignedIn: () => !!reader.token,

    refresh: () => {
      store.set({ isRefreshing: true });
      return fetchReals();
    },

    /** Changes what is asked for and loads it; the same choice again loads nothing. */
    choose: (change: Partial<FeedQuery>) => {
      const { query } = store.get();
      const next = { ...query, ...change };
      if (isSameQuery(query, next)) return;
      store.set({ query: next });
      void fetchReals();
    },

    handleLike: (id_real: number) => react(id_real, 'like'),
    handleDislike: (id_real: number) => react(id_real, 'dislike'),

    handleFollow: async (author_id: number | undefined, isFollowing: boolean) => {
      if (!isSignedIn() || !author_id) return;
      try {
        const { is_following } = await RealsApi.write(isFollowing ? 'unfollow' : 'follow', {
          user_id: author_id,
        });
        update(
          (real) => real.author_id === author_id,
          (real) => ({ ...real, is_following: !!is_following }),
        );
      } catch (failure) {
        say(failure, textNow('common.errors.blockedFollow'));
      }
    },

    handleDeleteReal: async (id_real: number) => {
      if (!reader.token || store.get().deletingId) return;
      store.set({ deletingId: id_real });
      try {
        await RealsApi.write('delete', { id_real });
        remove((real) => real.id_real === id_real);
        panels.close('pending');
        Alert.alert(textNow('screens.reals.confirmations.realDeleted'));
      } catch (failure) {
        console.error('Error deleting real:', wordsOf(failure));
        Alert.alert('', failureText(failure, textNow('common.errors.unknown')));
      }
      store.set({ deletingId: 0 });
    },

    /** For what happens to a post elsewhere: a comment more, a comment less. */
    countComments: (id_real: number, by: number) =>
      update(
        (real) => real.id_real === id_real,
        (real) => ({ ...real, comments_count: Math.max(0, real.comments_count + by) }),
      ),
    remove,
    showBlocked: (message: string) => panels.set({ blocked: { message } }),
  };
}

export type Feed = ReturnType<typeof createFeed>;

export const FeedContext = createContext<Feed | null>(null);

export function useFeed(): Feed {
  const feed = useContext(FeedContext);
  if (!feed) throw new Error('useFeed must be used within the Reals tab');
  return feed;
}
