import type { Services } from '../core/services.ts';
import { DAY, HOUR, MINUTE } from '../core/time.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { changeProfile } from '../profile/profiles.ts';
import { CATEGORIES } from './categories.ts';
import {
  AUDIENCES,
  type DemoReal,
  FOLLOWS,
  FOUNDERS,
  PARTNERS,
  REALS,
  TASTES,
} from './demoReals.ts';
import { addReal, addZones } from './posting.ts';

const picture = (file: string) => `/demo/reals/${file}.webp`;

export function addDemo(services: Services) {
  const { store, now } = services;
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;
  const start = now();
  const partners = new Map(
    PARTNERS.map(({ name, logo }) => [
      name,
      store.run('INSERT INTO partners (name, logo) VALUES (:name, :logo)', {
        name,
        logo: picture(logo),
      }).id,
    ]),
  );

  function mediaOf({ image, video = '', zones }: DemoReal) {
    const [cover] = zones?.[0]?.slides[0] ?? [];
    return {
      image: image ? picture(image[0]) : cover ? picture(cover) : '',
      image_ratio: image?.[1] ?? 0,
      video: video && !video.startsWith('youtube:') ? `/demo/reals/${video}.mp4` : video,
    };
  }

  function addComments(realId: number, { comments = [] }: DemoReal, postedAt: number) {
    for (const [place, [by, text, replies = []]] of comments.entries()) {
      const at = postedAt + (comments.length - place) * 11 * MINUTE;
      const add = (rows: string, author: string, words: string, parent: number, time: number) =>
        store.run(
          `INSERT INTO ${rows}, author_id, text, created_at) VALUES (:parent, :author, :words, :time)`,
          { parent, author: idOf(author), words, time },
        ).id;
      const comment = add('real_comments (real_id', by, text, realId, at);
      for (const [who, words] of replies)
        add('real_replies (comment_id', who, words, comment, at + 2 * MINUTE);
    }
  }

  function add(real: DemoReal, postedAt: number) {
    const { title, text: description, category, circle = 0, isPending, zones } = real;
    const id = addReal(
      services,
      idOf(real.by),
      { title, description, category, circle },
      mediaOf(real),
      { isMulti: !!zones, isPublished: !isPending, isAnnounced: true },
    );
    const { likes = 0, dislikes = 0, views = 0, collection = CATEGORIES[category] } = real;
    store.run(
      `UPDATE reals SET likes = :likes, dislikes = :dislikes, views = :views,
         collection = :collection, partner_id = :partner, created_at = :postedAt WHERE id = :id`,
      {
        ...{ id, likes, dislikes, views, collection, postedAt },
        partner: partners.get(real.partner ?? '') ?? null,
      },
    );
    for (const who of real.likedBy ?? [])
      store.run(`INSERT INTO real_reactions (real_id, user_id, kind) VALUES (:id, :who, 'like')`, {
        id,
        who: idOf(who),
      });
    addZones(
      services,
      id,
      (zones ?? []).map(({ slides, ...zone }) => ({
        ...zone,
        slides: slides.map(([file, words, hearts]) => ({
          image: picture(file),
          text: words,
          hearts,
        })),
      })),
    );
    addComments(id, real, postedAt);
  }

  store.transaction(() => {
    // From the oldest to the newest, as they would have come.
    for (const [place, real] of [...REALS.entries()].reverse())
      add(real, start - (place * 9 + 1) * HOUR);
    for (const [follower, followed] of FOLLOWS)
      for (const one of followed)
        store.run('INSERT INTO follows (follower_id, followed_id) VALUES (:follower, :followed)', {
          follower: idOf(follower),
          followed: idOf(one),
        });
    store.run('UPDATE users SET created_at = :start - (300 + 41 * id) * :day WHERE id <= :people', {
      start,
      day: DAY,
      people: Object.keys(AUDIENCES).length,
    });
    for (const [pseudo, tastes] of Object.entries(TASTES))
      changeProfile(services, idOf(pseudo), {
        is_founder: FOUNDERS.includes(pseudo),
        preferences: Object.fromEntries(
          Object.entries(tastes).map(([id, note]) => [
            id,
            { id_categorie: Number(id), enabled: 1, note },
          ]),
        ),
      });
    for (const [pseudo, [followers, following]] of Object.entries(AUDIENCES))
      store.run(
        `INSERT INTO audiences (user_id, followers, following)
         VALUES (:id, :followers, :following)`,
        { id: idOf(pseudo), followers, following },
      );
  });
}
