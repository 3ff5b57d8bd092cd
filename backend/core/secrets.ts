import { randomBytes, randomInt, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const derive = promisify<string, Buffer, number, Buffer>(scrypt);

/** A slow, salted hash for passwords, PINs and codes. */
export async function hashSecret(secret: string): Promise<string> {
  const salt = randomBytes(16);
  const key = await derive(secret, salt, 32);
  return `${salt.toString('hex')}:${key.toString('hex')}`;
}

export async function matchesSecret(secret: string, hash: string): Promise<boolean> {
  const [salt = '', key = ''] = hash.split(':');
  const expected = Buffer.from(key, 'hex');
  const given = await derive(secret, Buffer.from(salt, 'hex'), 32);
  return expected.length === given.length && timingSafeEqual(expected, given);
}

export const sixDigits = () => String(randomInt(1_000_000)).padStart(6, '0');
