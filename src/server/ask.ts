import { languageNow } from '../i18n/translations';
import { API_BASE, MEDIA_BASE } from '../platform/config';
import type { LocalFile } from '../platform/facilities';
import { addFile } from '../platform/filePart';
import { type HttpAnswer, request } from '../platform/http';
import { newKey } from '../platform/newKey';
import { takesOwnHeaders } from '../platform/serverAddress';
import { bearer } from '../platform/session';
import type { ActionOf, Answered, Method, ReplyOf, SendOf } from './contract.ts';
import type { Scripts } from './scripts.ts';

/** Hears how much of a file has left, from 0 to 1. */
export type OnProgress = (share: number) => void;

export type AskOptions = {
  /** Null asks as nobody. */
  token: string | null;
  /** Without a limit by default. */
  timeoutMs?: number;
  signal?: AbortSignal;
  onProgress?: OnProgress;
  /** Where the fields go: in the address for GET and DELETE, else as JSON. */
  fields?: 'address' | 'json' | 'form';
  /** Where the action's name goes: in the address, unless the script reads a POST's from its JSON. */
  action?: 'address' | 'json';
  files?: Record<string, LocalFile | undefined>;
  /** The form's parts by name, for a script that reads them one after the other. */
  order?: readonly string[];
  /**
   * The press that this request comes from. A repeat with the same key gets the first answer and
   * does nothing a second time; without one the key is new.
   */
  key?: string;
};

type Field = string | number | boolean | undefined;

/** Lists go into an address and a form as "1,2,3". */
const plain = (fields: object): Record<string, Field> =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      Array.isArray(value) ? value.join() : (value as Field),
    ]),
  );

/** Fields before files, unless the parts have an order of their own. */
async function multipart(
  fields: object,
  files: NonNullable<AskOptions['files']>,
  order: readonly string[] = [],
) {
  const form = new FormData();
  const values = plain(fields);
  for (const name of new Set([...order, ...Object.keys(values), ...Object.keys(files)])) {
    if (values[name] !== undefined) form.append(name, String(values[name]));
    else if (files[name]) await addFile(form, name, files[name]);
  }
  return form;
}

/**
 * One request to the back end: the only way in which the app asks it anything. It answers whatever
 * came, refusals too, and throws `NoAnswerError` when nothing did. Nothing is repeated here.
 */
export async function ask<
  Script extends keyof Scripts,
  M extends Method,
  Action extends ActionOf<Scripts[Script], M>,
>(
  method: M,
  script: Script,
  action: Action,
  send: SendOf<Scripts[Script], M, Action>,
  options: AskOptions,
): Promise<HttpAnswer<Answered<ReplyOf<Scripts[Script], M, Action>>>> {
  const { token, timeoutMs, signal, onProgress, files, order, key = newKey() } = options;
  const place = options.fields ?? (method === 'POST' ? 'json' : 'address');
  const named = (action as string) === method ? {} : { action };
  const isNamedInside = options.action === 'json' && method === 'POST';
  const base = script.startsWith('/script_php/') ? MEDIA_BASE : API_BASE;

  return request(method, `${base}${script}`, {
    query: {
      ...(isNamedInside ? {} : named),
      ...(place === 'address' && !files ? plain(send) : {}),
    },
    headers: {
      // What comes back may be shown as it is. The browser would name its own language.
      'Accept-Language': languageNow(),
      ...(token !== null && bearer(token)),
      ...(method !== 'GET' && takesOwnHeaders && { 'Idempotency-Key': key }),
    },
    ...(files
      ? { multipart: await multipart(send, files, order) }
      : place === 'form'
        ? { form: plain(send) }
        : method === 'POST' && {
            json: { ...(isNamedInside && named), ...(place === 'json' && send) },
          }),
    timeoutMs,
    signal,
    onProgress,
  });
}
