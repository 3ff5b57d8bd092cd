import type { FastifyRequest } from 'fastify';
import { type Language, language } from './rules.ts';

/** The first of the browser's languages that Vaylo speaks, for pages without a session. */
export function pageLanguage({ headers }: FastifyRequest): Language {
  const wanted = (headers['accept-language'] ?? '').split(',').map((one) => one.trim().slice(0, 2));
  return language.parse(wanted.find((one) => language.safeParse(one).success) ?? 'en');
}
