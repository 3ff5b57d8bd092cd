import { z } from 'zod';
import type {
  GroupMember,
  GroupRecord,
  Groups,
  SentGroup,
} from '../../../src/server/contracts/groups.ts';
import { areApart, isApartFrom } from '../../contacts/blocks.ts';
import { circleName } from '../../contacts/circles.ts';
import { areContacts } from '../../contacts/pairs.ts';
import { type Answers, type Call, id, Refusal } from '../../core/script.ts';
import type { Services } from '../../core/services.ts';
import type { Session } from '../../core/sessions.ts';
import { isOnline, photoUrl } from '../../profile/people.ts';
import { closeEmptyGroup } from '../erasing.ts';
import { keepMedia } from '../media.ts';
import {
  about,
  addMember,
  lowerMember,
  MODERATOR,
  OWNER,
  ownPlace,
  removeMember,
  roleOf,
} from './members.ts';

/** What a group's row keeps as JSON. */
export type GroupDetails = {
  description?: string;
  language?: string;
  public_visibility?: string;
  collection_group?: string;
  collection_option?: string;
  theme?: { primary: string; secondary: string; blur: number; background?: string };
};

type GroupRow = {
  id: number;
  name: string;
  is_private: number;
  circle: number;
  photo: string;
  details: string;
  rank: number;
  members: number;
  unread: number;
  text: string | null;
  media_kind: 'image' | 'audio' | null;
  sent_at: number | null;
};

type MemberRow = {
  id: number;
  pseudo: string;
  photo: string;
  seen_at: number;
  rank: number;
  is_apart: number;
};

const groupsOf = ({ store }: Services, userId: number) =>
  store.all<GroupRow>(
    `SELECT groups.*, rank, text, media_kind, sent_at,
       (SELECT count(*) FROM group_members AS others WHERE others.group_id = groups.id) AS members,
       (SELECT count(*) FROM copies JOIN messages ON messages.id = message_id
        WHERE chat_id = chats.id AND message_id > mine.read_up_to AND sender_id <> :userId) AS unread
     FROM group_members AS mine
     JOIN groups ON groups.id = mine.group_id
     LEFT JOIN chats ON chats.group_id = groups.id
     LEFT JOIN messages ON messages.id = (SELECT max(message_id) FROM copies WHERE chat_id = chats.id)
     WHERE mine.user_id = :userId ORDER BY coalesce(sent_at, groups.created_at) DESC`,
    { userId },
  );

function groupRecord(origin: string, row: GroupRow): GroupRecord {
  const { theme } = JSON.parse(row.details) as GroupDetails;
  return {
    id: row.id,
    name: row.name,
    group_photo_url: row.photo && `${origin}${row.photo}`,
    my_role: roleOf(row.rank),
    is_owner: row.rank === OWNER,
    member_count: row.members,
    type_cercle: circleName(row.circle),
    last_message: row.text ?? '',
    ...(row.media_kind && { last_message_media: row.media_kind }),
    last_message_date: row.sent_at ? new Date(row.sent_at).toISOString() : '',
    unread_count: row.unread,
    is_private: row.is_private === 1,
    theme_enabled: !!theme,
    theme_primary: theme?.primary ?? '',
    theme_secondary: theme?.secondary ?? '',
    theme_blur: theme?.blur ?? 0,
    theme_background: theme?.background ? `${origin}${theme.background}` : null,
  };
}

const colour = z.string().regex(/^#[0-9a-f]{6}$/i);
const flag = z.coerce.number().pipe(z.literal([0, 1]));
const circleOrNone = z.coerce.number().pipe(z.literal([0, 1, 2, 3, 4]));
const words = (most: number) => z.string().trim().max(most).default('');

/** The same fields come as JSON or, with a picture, as a form, where the list is JSON text. */
const newGroup = {
  name: z.string().trim().min(1).max(100),
  group_name: z.string().optional(),
  description: words(2000),
  visibility: z.enum(['private', 'public']).optional(),
  group_visibility: z.enum(['private', 'public']).optional(),
  is_private: flag,
  creator_language: z.string().max(10).optional(),
  member_role: z.literal('member').optional(),
  group_type_id: circleOrNone.optional(),
  group_language: words(10),
  public_visibility: z.enum(['all', 'followers']).default('all'),
  collection_group: words(100),
  collection_option: words(100),
  type_cercle_id: circleOrNone.default(0),
  member_ids: z
    .preprocess(
      (list) => (typeof list === 'string' ? (list.match(/\d+/g) ?? []) : list),
      z.array(id).max(500),
    )
    .default([]),
  group_theme_enabled: flag.default(0),
  group_theme_primary: colour.optional(),
  group_theme_secondary: colour.optional(),
  group_theme_blur: z.coerce.number().min(0).max(100).optional(),
};

/** Nobody finds themselves in a stranger's group, or in that of somebody they have blocked. */
const mayAdd = ({ services, caller }: Call<unknown, Session>, userId: number) =>
  areContacts(services, userId, caller.userId) && !areApart(services, userId, caller.userId);

async function createGroup(call: Call<SentGroup, Session, 'group_photo' | 'group_theme_bg'>) {
  const { input, files, caller, services } = call;
  const picture = async (field: 'group_photo' | 'group_theme_bg') =>
    files[field] ? (await keepMedia(services, 'image', files[field])).path : undefined;
  const photo = await picture('group_photo');
  const background = input.group_theme_enabled ? await picture('group_theme_bg') : undefined;
  const details: GroupDetails = {
    description: input.description,
    language: input.group_language,
    public_visibility: input.public_visibility,
    collection_group: input.collection_group,
    collection_option: input.collection_option,
    ...(input.group_theme_enabled && {
      theme: {
        primary: input.group_theme_primary ?? '#ffd700',
        secondary: input.group_theme_secondary ?? '#ffffff',
        blur: input.group_theme_blur ?? 3,
        ...(background && { background }),
      },
    }),
  };
  return services.store.transaction(() => {
    const group = services.store.run(
      `INSERT INTO groups (name, is_private, circle, photo, details, created_at)
       VALUES (:name, :is_private, :circle, :photo, :details, :now)`,
      {
        name: input.name,
        is_private: input.is_private,
        circle: input.is_private ? input.type_cercle_id : 0,
        photo: photo ?? '',
        details: JSON.stringify(details),
        now: services.now(),
      },
    );
    addMember(services, group.id, caller.userId, OWNER);
    const others = new Set(input.member_ids.filter((one) => mayAdd(call, one)));
    for (const other of others) addMember(services, group.id, other);
    return { group_id: group.id, name: input.name, member_count: others.size + 1 };
  });
}

/** A group whose owner leaves goes to the next in rank; the last one out closes it. */
async function leave(services: Services, groupId: number, userId: number) {
  const { store } = services;
  store.transaction(() => {
    removeMember(services, groupId, userId);
    store.run(
      `UPDATE group_members SET rank = ${OWNER} WHERE group_id = :groupId AND user_id =
         (SELECT user_id FROM group_members WHERE group_id = :groupId ORDER BY rank, joined_at LIMIT 1)
       AND NOT EXISTS (SELECT 1 FROM group_members WHERE group_id = :groupId AND rank = ${OWNER})`,
      { groupId },
    );
  });
  await closeEmptyGroup(services, groupId);
}

type Membership = Pick<
  Groups,
  'groups' | 'create_group' | 'group_members' | 'add_member' | 'remove_member' | 'leave_group'
>;

export const groups: Answers<Membership> = {
  groups: {
    input: {},
    run: ({ caller, services, origin }) => ({
      groups: groupsOf(services, caller.userId).map((row) => groupRecord(origin, row)),
    }),
  },

  create_group: { input: newGroup, run: createGroup },

  group_members: {
    input: { group_id: id },
    run: (call) => {
      ownPlace(call);
      const { input, caller, services, origin } = call;
      const members = services.store
        .all<MemberRow>(
          `SELECT users.id, pseudo, photo, seen_at, rank, ${isApartFrom(':userId')} AS is_apart
           FROM group_members JOIN users ON users.id = user_id
           WHERE group_id = :group ORDER BY rank, pseudo`,
          { group: input.group_id, userId: caller.userId },
        )
        .map(
          (row): GroupMember => ({
            id_utilisateur: row.id,
            pseudo_utilisateur: row.pseudo,
            profile_photo_url: photoUrl(origin, row.photo),
            is_owner: row.rank === OWNER,
            role: roleOf(row.rank),
            is_online: !row.is_apart && isOnline(row, services.now()),
          }),
        );
      return { members };
    },
  },

  add_member: {
    input: about,
    run: (call) => {
      const { input, services } = call;
      ownPlace(call, MODERATOR);
      const isBanned = services.store.get(
        'SELECT 1 FROM group_bans WHERE group_id = :group_id AND user_id = :user_id',
        input,
      );
      if (isBanned || !mayAdd(call, input.user_id))
        throw new Refusal({ message: 'This person cannot be added' });
      addMember(services, input.group_id, input.user_id);
    },
  },

  remove_member: {
    input: about,
    run: (call) => {
      lowerMember(call);
      removeMember(call.services, call.input.group_id, call.input.user_id);
    },
  },

  leave_group: {
    input: { group_id: id },
    run: async (call) => {
      ownPlace(call);
      await leave(call.services, call.input.group_id, call.caller.userId);
    },
  },
};
