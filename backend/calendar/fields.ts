import { z } from 'zod';
import type { Texts } from '../../src/i18n/catalogues/section.ts';
import { inLanguage } from '../auth/texts.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { findPerson } from '../profile/people.ts';
import { isZone } from './zones.ts';

/** Only days and times that exist: no 30th of February, no 25:75. */
const isDay = (text: string) => {
  const date = new Date(`${text}T00:00:00Z`);
  return !Number.isNaN(date.getTime()) && date.toISOString().startsWith(text);
};
const DAY = /^\d{4}-\d{2}-\d{2}$/;
const TIME = /^([01]\d|2[0-3]):[0-5]\d(:[0-5]\d)?$/;

export const day = z.string().regex(DAY).refine(isDay);
export const time = z.string().regex(TIME);
export const timezone = z.string().max(60).refine(isZone);

export const words = (most: number) => z.string().trim().max(most);

const WRONG_DATE: Texts = [
  'This date does not exist. Write it like 2027-03-31.',
  "Cette date n'existe pas. Écris-la ainsi : 2027-03-31.",
  'Dieses Datum gibt es nicht. Schreibe es so: 2027-03-31.',
  'Questa data non esiste. Scrivila così: 2027-03-31.',
  'Esta fecha no existe. Escríbela así: 2027-03-31.',
];

const WRONG_TIME: Texts = [
  'This time does not exist. Write it like 09:30.',
  "Cette heure n'existe pas. Écris-la ainsi : 09:30.",
  'Diese Uhrzeit gibt es nicht. Schreibe sie so: 09:30.',
  'Questo orario non esiste. Scrivilo così: 09:30.',
  'Esta hora no existe. Escríbela así: 09:30.',
];

/** What people type themselves is refused with a word that the app can show. */
const checkTyped =
  (isRight: (text: string) => boolean, texts: Texts) =>
  (services: Services, userId: number, text: string) => {
    if (isRight(text)) return text;
    const language = findPerson(services, userId)?.preferred_lang ?? 'en';
    throw new Refusal({ error: inLanguage(texts, language) });
  };

export const typedDay = checkTyped((text) => DAY.test(text) && isDay(text), WRONG_DATE);
export const typedTime = checkTyped((text) => TIME.test(text), WRONG_TIME);
