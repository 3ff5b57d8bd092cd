import { QueryParams } from './QueryParams';
import {
  joinHost,
  normalize,
  serializeUrlParts,
  splitAtFirst,
  splitUrl,
  type UrlParts,
  withFront,
  withoutMark,
} from './urlParts';

const RuntimeUrl = globalThis.URL;

/**
 * `URL` for a runtime whose own one can only be read. It holds the address as a text. From the
 * first look at `searchParams` on, that list decides what the query is.
 */
export class Url {
  text: string;
  params: QueryParams | null = null;

  constructor(address: unknown, base?: unknown) {
    this.text =
      base === undefined
        ? normalize(address)
        : new RuntimeUrl(normalize(address), normalize(base)).toString();
  }

  toString(): string {
    if (!this.params) return this.text;
    const { base, hash } = splitUrl(this.text);
    const query = this.params.toString();
    return `${base}${query && `?${query}`}${hash}`;
  }

  toJSON() {
    return this.toString();
  }

  get href() {
    return this.toString();
  }
  set href(value) {
    this.text = normalize(value);
    this.params = null;
  }

  get searchParams(): QueryParams {
    this.params ??= new QueryParams(splitUrl(this.text).query);
    return this.params;
  }

  get host() {
    return splitUrl(this).host;
  }
  set host(value) {
    const host = normalize(value).replace(/^@+/, '');
    const [hostname, port] = splitAtFirst(host, ':');
    writeUrlParts(this, { host, hostname, port });
  }

  get hostname() {
    return splitUrl(this).hostname;
  }
  set hostname(value) {
    const hostname = normalize(value);
    writeUrlParts(this, { hostname, host: joinHost(hostname, this.port) });
  }

  get port() {
    return splitUrl(this).port;
  }
  set port(value) {
    const port = normalize(value);
    writeUrlParts(this, { port, host: joinHost(this.hostname, port) });
  }

  get origin() {
    return splitUrl(this).origin;
  }
  set origin(value) {
    const { protocol, host, hostname, port, username, password } = splitUrl(`${normalize(value)}/`);
    writeUrlParts(this, { protocol, host, hostname, port, username, password });
  }

  get protocol() {
    return splitUrl(this).protocol;
  }
  set protocol(value) {
    writeUrlParts(this, { protocol: normalize(value).trim().replace(/[^:]$/, '$&:') });
  }

  get username() {
    return splitUrl(this).username;
  }
  set username(value) {
    writeUrlParts(this, { username: normalize(value) });
  }

  get password() {
    return splitUrl(this).password;
  }
  set password(value) {
    writeUrlParts(this, { password: normalize(value) });
  }

  get pathname() {
    return splitUrl(this).pathname;
  }
  set pathname(value) {
    writeUrlParts(this, { pathname: withFront('/', normalize(value)) });
  }

  get search() {
    const { query } = splitUrl(this);
    return query && `?${query}`;
  }
  set search(value) {
    const query = withoutMark(normalize(value));
    writeUrlParts(this, { query }, { useCurrentParams: false, syncParamsFromQuery: true });
  }

  get hash() {
    return splitUrl(this).hash;
  }
  set hash(value) {
    const hash = normalize(value);
    writeUrlParts(this, { hash: hash && withFront('#', hash) });
  }
}

export function writeUrlParts(
  url: Url,
  changes: Partial<UrlParts>,
  { useCurrentParams = true, syncParamsFromQuery = false } = {},
) {
  const parts = { ...splitUrl(url), ...changes };
  if (useCurrentParams && url.params) parts.query = url.params.toString();
  url.text = serializeUrlParts(parts);
  if (syncParamsFromQuery) url.params = new QueryParams(parts.query);
}

/** React Native's own `URL` throws at every setter but one. */
function canWriteUrls() {
  try {
    const url = new URL('wss://one/');
    url.host = 'two:1';
    return url.href === 'wss://two:1/';
  } catch {
    return false;
  }
}

/** Static members stay those of the runtime: blob addresses are made by them. */
export function installUrlTypes() {
  if (!RuntimeUrl || canWriteUrls()) return;
  Object.setPrototypeOf(Url, RuntimeUrl);
  Object.assign(globalThis, { URL: Url, URLSearchParams: QueryParams });
}
