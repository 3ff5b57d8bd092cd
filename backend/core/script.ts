import { z } from 'zod';
import type { Services } from './services.ts';
import type { Session } from './sessions.ts';
import type { Upload } from './uploads.ts';

/**
 * A refusal as the app reads it. The areas differ: sign-in reads `error` (a code), messaging
 * `message` (a text) and `blocked`, the profile area a `status` other than 200. `httpStatus`
 * matters too: some screens read a refusal only from a success status, others only from an error.
 */
export class Refusal extends Error {
  readonly body: Record<string, unknown>;
  readonly httpStatus: number;

  constructor(body: Record<string, unknown>, httpStatus = 200) {
    super(String(body.error ?? body.message ?? 'refused'));
    this.body = { success: false, ...body };
    this.httpStatus = httpStatus;
  }
}

export type Call<Input, Caller> = {
  /** The fields of query, JSON body and form together, checked against the operation's shape. */
  input: Input;
  /** Who asks. */
  caller: Caller;
  /** Uploaded files by the name of their form field. */
  files: Record<string, Upload | undefined>;
  /** This server's address as the caller reaches it, for complete media addresses. */
  origin: string;
  services: Services;
};

export type Operation = {
  guests: boolean;
  input: z.ZodType;
  run: (call: Call<never, never>) => unknown;
};

/** An operation for signed-in users only; anyone else gets HTTP 401. */
export function forUser<Shape extends z.ZodRawShape>(
  shape: Shape,
  run: (call: Call<z.output<z.ZodObject<Shape>>, Session>) => unknown,
): Operation {
  return { guests: false, input: z.object(shape), run: run as Operation['run'] };
}

/** An operation that needs no session; `caller` is there when a valid token came along. */
export function forAnyone<Shape extends z.ZodRawShape>(
  shape: Shape,
  run: (call: Call<z.output<z.ZodObject<Shape>>, Session | undefined>) => unknown,
): Operation {
  return { guests: true, input: z.object(shape), run: run as Operation['run'] };
}

/**
 * One endpoint script: its operations by the value of `action`. Where one action does different
 * things by method, the key is method and action ("POST chat_settings"); requests without an
 * action use the method alone ("DELETE").
 */
export type Script = Record<string, Operation>;

export function findOperation(script: Script, method: string, action: string | undefined) {
  if (!action) return script[method];
  return Object.hasOwn(script, `${method} ${action}`)
    ? script[`${method} ${action}`]
    : Object.hasOwn(script, action)
      ? script[action]
      : undefined;
}

/** A record's id as it comes in a query, a form or JSON. */
export const id = z.coerce.number().int().positive();
