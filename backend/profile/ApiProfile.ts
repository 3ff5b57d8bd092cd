import { Readable } from 'node:stream';
import { z } from 'zod';
import type {
  OwnProfile,
  PasswordError,
  ProfileRecord,
} from '../../src/server/contracts/profile.ts';
import { type Account, findAccount, matchesPassword, passwordTries } from '../auth/accounts.ts';
import { PASSWORD_TRIES } from '../auth/limits.ts';
import { birthDateError, isStrongPassword, language } from '../auth/rules.ts';
import { inLanguage } from '../auth/texts.ts';
import { forgetTries, takeTry } from '../auth/tries.ts';
import { type Answers, type Call, id, Refusal } from '../core/script.ts';
import { hashSecret } from '../core/secrets.ts';
import type { Session } from '../core/sessions.ts';
import { coinsOf, movementsOf } from '../money/ledger.ts';
import { shownMovement } from '../money/movements.ts';
import { subscriptionOf } from '../money/plans.ts';
import { audienceOf } from '../reals/follows.ts';
import { photoUrl } from './people.ts';
import { keepPhoto } from './photos.ts';
import {
  affiliation,
  changeProfile,
  type Profile,
  personalData,
  personalFields,
  readProfile,
} from './profiles.ts';
import { WRONG_BIRTH_DATE, WRONG_PHOTO } from './texts.ts';

/** The profile area says "done" with a `status` in the answer, and "refused" with another one. */
const done = <Fields extends object>(fields: Fields) => ({ status: 200 as const, ...fields });

const refused = (error: string) => new Refusal({ status: 400, error });

const shown = z.boolean().optional();

const sentVisibility = z.object({
  email_utilisateur: shown,
  nom_utilisateur: shown,
  prenom_utilisateur: shown,
  date_naissance_utilisateur: shown,
  sexe_utilisateur: shown,
  nationalite_utilisateur: shown,
  telephone_utilisateur: shown,
  profession_utilisateur: shown,
  pays_utilisateur: shown,
});

export const ApiProfile: Answers<OwnProfile> = {
  info: { input: {}, run: (call) => done({ data: record(call, ownAccount(call)) }) },

  update: {
    input: {
      ...z.object(personalFields).partial().shape,
      description_profile: z.string().max(2000).optional(),
      visibility: sentVisibility.optional(),
      preferred_lang: language.optional(),
    },
    run: (call) => {
      const { input, services } = call;
      const account = ownAccount(call);
      const birthDate = input.date_naissance_utilisateur;
      const before = readProfile(services, account.id);
      // The whole form comes at every save: a date that nobody touched is no reason to refuse it.
      const isNewDate = birthDate !== undefined && birthDate !== (before.date_naissance ?? '');
      if (isNewDate && birthDateError(birthDate, services.now()))
        throw refused(inLanguage(WRONG_BIRTH_DATE, account.preferred_lang));

      const change: Profile = personalData(input);
      if (input.description_profile !== undefined) change.description = input.description_profile;
      if (input.visibility) {
        const flags = Object.entries(input.visibility).map(
          ([field, isPublic]) => [field.replace('_utilisateur', ''), isPublic] as const,
        );
        change.visibility = { ...before.visibility, ...Object.fromEntries(flags) };
      }
      changeProfile(services, account.id, change);
      if (input.preferred_lang)
        services.store.run('UPDATE users SET preferred_lang = :lang WHERE id = :id', {
          id: account.id,
          lang: input.preferred_lang,
        });
      return done({});
    },
  },

  // The screen reads the reason from an HTTP error.
  change_password: {
    input: {
      current_password: z.string().max(500).default(''),
      new_password: z.string().max(500).default(''),
      confirm_password: z.string().max(500).default(''),
    },
    run: async (call) => {
      const { input, services } = call;
      const { current_password, new_password, confirm_password } = input;
      const account = ownAccount(call);
      const refuse = (error: PasswordError) => new Refusal({ status: 400, error }, 400);
      if (!current_password || !new_password || !confirm_password) throw refuse('missing_fields');
      // Somebody with the phone in hand can't try passwords one after the other.
      const tries = passwordTries(account.email);
      const left = takeTry(services, tries, PASSWORD_TRIES);
      if (left === undefined || !(await matchesPassword(account, current_password)))
        throw refuse('invalid_current_password');
      forgetTries(services, tries);
      if (new_password !== confirm_password) throw refuse('password_mismatch');
      if (!isStrongPassword(new_password)) throw refuse('invalid_password_format');
      const hash = await hashSecret(new_password);
      services.store.run('UPDATE users SET password_hash = :hash WHERE id = :id', {
        id: account.id,
        hash,
      });
      return done({});
    },
  },

  upload_photo: {
    input: {},
    run: async (call) => {
      const { services, files, origin } = call;
      const account = ownAccount(call);
      const photo = files.profilePhoto && (await keepPhoto(services, files.profilePhoto));
      if (!photo) throw refused(inLanguage(WRONG_PHOTO, account.preferred_lang));
      services.store.run('UPDATE users SET photo = :photo WHERE id = :id', {
        id: account.id,
        photo,
      });
      await services.uploads.forget(`/media/serve_image/${account.photo}`);
      return done({ profile_photo_url: photoUrl(origin, photo) });
    },
  },

  qrcode: {
    input: {},
    run: ({ caller, services, origin }) => {
      const { url } = affiliation(origin, caller.userId, readProfile(services, caller.userId));
      return done({ data: { affiliation_url: url } });
    },
  },

  wallet: {
    input: {},
    run: ({ caller, services }) => done({ data: { balance: coinsOf(services, caller.userId) } }),
  },
  transactions: {
    input: { limit: z.coerce.number().int().min(1).max(200).optional() },
    run: ({ input: { limit = 20 }, caller, services }) =>
      done({ data: movementsOf(services, caller.userId, limit).map(shownMovement) }),
  },

  'GET preferences': {
    input: {},
    run: ({ caller, services }) =>
      done({ data: Object.values(readProfile(services, caller.userId).preferences ?? {}) }),
  },

  'POST preferences': {
    input: {
      id_categorie: id,
      enabled: z.coerce.number().pipe(z.literal([0, 1])),
      note: z.coerce.number().min(0).max(100),
    },
    run: ({ input: { id_categorie, enabled, note }, caller, services }) => {
      const before = readProfile(services, caller.userId).preferences;
      const preference = { id_categorie, enabled, note: Number(note) };
      changeProfile(services, caller.userId, {
        preferences: { ...before, [id_categorie]: preference },
      });
      return done({});
    },
  },

  save_qrcode: {
    input: { imgData: z.string().regex(/^data:image\/png;base64,[A-Za-z0-9+/]+=*$/) },
    run: async ({ input, caller, services, origin }) => {
      const picture = Buffer.from(input.imgData.slice(input.imgData.indexOf(',') + 1), 'base64');
      const { uploads } = services;
      const upload = await uploads.receive('qr.png', Readable.from([picture]));
      const before = readProfile(services, caller.userId).qr_code;
      const qr_code = await uploads.keep('image', upload);
      changeProfile(services, caller.userId, { qr_code });
      if (before) await uploads.forget(before);
      return done({ data: { qr_code_url: `${origin}${qr_code}` } });
    },
  },
};

function ownAccount({ services, caller }: Call<unknown, Session>): Account {
  const account = findAccount(services, caller.userId);
  if (!account) throw new Refusal({ status: 401, error: 'unauthorized' }, 401);
  return account;
}

function record({ origin, services }: Call, account: Account): ProfileRecord {
  const profile = JSON.parse(account.profile) as Profile;
  const { nom = '', prenom = '', date_naissance = '', sexe = '', nationalite = '' } = profile;
  const { telephone = '', profession = '', num_rue = '', type_rue = '', rue = '' } = profile;
  const { cp = '', ville = '', pays = '' } = profile;
  const identity = { nom, prenom, date_naissance, nationalite, telephone, profession };
  const address = { num_rue, type_rue, rue, cp, ville, pays };
  return {
    id: account.id,
    pseudo: account.pseudo,
    email: account.email,
    description: profile.description ?? '',
    profile_photo_url: photoUrl(origin, account.photo),
    ...identity,
    sexe,
    ...address,
    date_inscription: new Date(account.created_at).toISOString().slice(0, 10),
    privacy_visibility: profile.visibility ?? {},
    privacy_data: { ...identity, ...address },
    affiliation: affiliation(origin, account.id, profile),
    subscription: subscriptionOf(services, account.id),
    stats: {
      ...audienceOf(services, account.id),
      reals: services.store.count('reals WHERE author_id = :id AND is_published = 1', {
        id: account.id,
      }),
    },
    is_founder: !!profile.is_founder,
    preference_ring_colors: profile.preference_ring_colors ?? [],
  };
}
