/**
 * What crosses the wire, as types alone: nothing of it is shipped. Each endpoint script has one
 * contract, by the value of `action`. The app's client can only ask what stands there, and the
 * back end has to answer it: a field that is renamed on one side fails on both.
 *
 * Where one action does different things by method, its key names both ("POST chat_settings"); a
 * request without an action has the method alone as its key. Answers also hold `success`.
 */
export type Contract = Record<string, Entry>;

export type Entry = {
  /** The fields, whether they go in the address, as JSON or in a form. */
  send: object;
  /** Fields that are always there unless marked; a refusal has its own (see `Refusal`). */
  reply: object;
  /** The names under which files come along. */
  files?: string;
};

/** Nothing to send, or nothing to answer but that it worked. */
export type Nothing = Record<never, never>;

export type Method = 'GET' | 'POST' | 'DELETE';

/** The actions that a script answers to a method, as they are asked for. */
export type ActionOf<C extends Contract, M extends Method> = {
  [Key in keyof C & string]: Key extends M
    ? Key
    : Key extends `${M} ${infer Action}`
      ? Action
      : Key extends Method | `${Method} ${string}`
        ? never
        : Key;
}[keyof C & string];

type EntryOf<
  C extends Contract,
  M extends Method,
  Action extends string,
> = `${M} ${Action}` extends keyof C ? C[`${M} ${Action}`] : C[Action];

export type SendOf<C extends Contract, M extends Method, Action extends string> =
  EntryOf<C, M, Action> extends { send: infer Send extends object } ? Send : never;

export type ReplyOf<C extends Contract, M extends Method, Action extends string> =
  EntryOf<C, M, Action> extends { reply: infer Reply extends object } ? Reply : never;

/** What comes back: the reply, or a refusal's words in the same place. */
export type Answered<Reply> = Omit<Refusal, keyof Reply> & Reply;

export type FilesOf<C extends Contract, M extends Method, Action extends string> =
  EntryOf<C, M, Action> extends { files: infer Files extends string } ? Files : never;

/** What a refusal may say. Which of it a script uses is its own habit. */
export type Refusal = {
  success?: boolean;
  /** A text for the person, in their language. */
  message?: string;
  /** A code for which the app has texts. */
  error?: string;
  /** The shop's name for it. */
  error_code?: string;
  /** The other person has blocked the one who asks. */
  blocked?: boolean;
  /** With too few coins: how many there are. */
  balance?: number;
  /** Some scripts say "done" with 200 here. */
  status?: number;
};
