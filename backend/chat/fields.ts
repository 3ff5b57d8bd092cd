import { z } from 'zod';

export const page = {
  limit: z.coerce.number().int().min(1).max(200).optional(),
  before_id: z.coerce.number().int().min(0).optional(),
};

export const text = z.string().trim().min(1).max(10_000);

export const messageIds = z
  .string()
  .max(5000)
  .transform((list) => list.split(',').map(Number).filter(Number.isSafeInteger));
