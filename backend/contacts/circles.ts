import { z } from 'zod';
import type { CircleId, CircleType } from '../../src/server/contracts/contacts.ts';

export const CIRCLES: readonly CircleType[] = [
  { id_type_cercle: 1, type_cercle: 'ami' },
  { id_type_cercle: 2, type_cercle: 'famille' },
  { id_type_cercle: 3, type_cercle: 'travail' },
  { id_type_cercle: 4, type_cercle: 'autre' },
];

export const circleName = (circle: number) =>
  CIRCLES.find(({ id_type_cercle }) => id_type_cercle === circle)?.type_cercle ?? '';

/** Friends, unless the person chose another circle. */
export const circle = z.coerce
  .number()
  .int()
  .min(1)
  .max(4)
  .default(1)
  .transform((value) => value as CircleId);
