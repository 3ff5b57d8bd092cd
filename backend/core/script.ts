import { z } from 'zod';
import type { Contract, Entry, Nothing } from '../../src/server/contract.ts';
import type { Language } from '../auth/rules.ts';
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

export type Call<Input = unknown, Caller = Session, Files extends string = string> = {
  /** The fields of query, JSON body and form together, checked against the operation's shape. */
  input: Input;
  /** Who asks. */
  caller: Caller;
  /** Uploaded files by the name of their form field. */
  files: { [Name in Files]?: Upload };
  /** The press that a request comes from, when its phone names it. */
  key?: string;
  /** The language that the app shows at the moment, when it says so; see `languageOf`. */
  language?: Language;
  /** This server's address as the caller reaches it, for complete media addresses. */
  origin: string;
  services: Services;
};

/** Each field that the contract names has its check, and no other field is read. */
export type Checks<Send> = { [Field in keyof Send]-?: z.ZodType<Send[Field]> };

/** A page or a file may take the place of the fields. */
// biome-ignore lint/suspicious/noConfusingVoidType: an operation without an answer returns nothing
type Answer<Reply> = Reply | Response | (Nothing extends Reply ? void : never);

type Run<E extends Entry, Caller> = (
  call: Call<E['send'], Caller, E extends { files: infer Files extends string } ? Files : never>,
) => Answer<E['reply']> | Promise<Answer<E['reply']>>;

/**
 * One operation of a script, held to its entry in the contract. Only signed-in people with a
 * complete profile may ask, anyone else gets HTTP 401; `incomplete` lets in those who have yet to
 * complete theirs. With `guests` everybody may, and `caller` is there when a valid token came along.
 */
export type Operation<E extends Entry = Entry> =
  | { guests?: false; incomplete?: true; input: Checks<E['send']>; run: Run<E, Session> }
  | { guests: true; input: Checks<E['send']>; run: Run<E, Session | undefined> };

/** All operations of a script, by the keys of its contract. */
export type Answers<C extends Contract> = { [Action in keyof C]: Operation<C[Action]> };

/** What a request is answered with, once its shape is ready to check. */
export type ReadyOperation = {
  guests: boolean;
  incomplete: boolean;
  input: z.ZodObject;
  run: (call: Call) => unknown;
};

export type ReadyScript = Map<string, ReadyOperation>;

export const makeReady = (script: object): ReadyScript =>
  new Map(
    Object.entries(script as Record<string, Operation>).map(([action, operation]) => [
      action,
      {
        guests: !!operation.guests,
        incomplete: 'incomplete' in operation,
        input: z.object(operation.input as z.ZodRawShape),
        run: operation.run as ReadyOperation['run'],
      },
    ]),
  );

/** Without an action the method alone is the key. */
export const findOperation = (script: ReadyScript, method: string, action: string | undefined) =>
  action ? (script.get(`${method} ${action}`) ?? script.get(action)) : script.get(method);

/** A record's id as it comes in a query, a form or JSON. */
export const id = z.coerce.number().int().positive();
