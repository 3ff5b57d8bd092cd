import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { z } from 'zod';
import { HOUR } from '../core/time.ts';

export type GoogleIdentity = {
  /** The Google account's own id; its address may change. */
  subject: string;
  email: string;
  given_name: string;
  family_name: string;
};

/**
 * A development machine has no Google project. This server issues the ID tokens itself, in
 * Google's form, and accepts only its own: the key is new with every start. Google's tokens are
 * signed with published keys; `sign` is the place to check those instead.
 */
const KEY = randomBytes(32);
const ISSUER = 'vaylo-development';

const sign = (text: string) => createHmac('sha256', KEY).update(text).digest();

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

const claims = z.object({
  iss: z.literal(ISSUER),
  sub: z.string().min(1),
  exp: z.number(),
  email: z.email(),
  email_verified: z.literal(true),
  given_name: z.string().default(''),
  family_name: z.string().default(''),
});

export function issueIdToken({ subject, ...profile }: GoogleIdentity, now: number) {
  const payload: z.input<typeof claims> = {
    iss: ISSUER,
    sub: subject,
    exp: Math.floor((now + HOUR) / 1000),
    email_verified: true,
    ...profile,
  };
  const signed = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(payload)}`;
  return `${signed}.${sign(signed).toString('base64url')}`;
}

/** The identity of a valid token; nothing for any other text. */
export function readIdToken(token: string, now: number): GoogleIdentity | undefined {
  const [header = '', payload = '', signature = '', ...rest] = token.split('.');
  const given = Buffer.from(signature, 'base64url');
  const expected = sign(`${header}.${payload}`);
  if (rest.length || given.length !== expected.length || !timingSafeEqual(given, expected))
    return undefined;
  const { sub, exp, email, given_name, family_name } = claims.parse(
    JSON.parse(Buffer.from(payload, 'base64url').toString()),
  );
  return exp * 1000 > now ? { subject: sub, email, given_name, family_name } : undefined;
}
