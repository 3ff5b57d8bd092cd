/** The parts of a URL's text; all of them are texts, empty when missing. */
export type UrlParts = {
  /** Everything before the query and the fragment. */
  base: string;
  /** Without its question mark. */
  query: string;
  /** With its number sign. */
  hash: string;
  /** With its colon. */
  protocol: string;
  /** The host's name, and the port when there is one. */
  host: string;
  hostname: string;
  port: string;
  origin: string;
  pathname: string;
  /** Name and password are decoded. */
  username: string;
  password: string;
};

export const normalize = (value: unknown): string =>
  value === undefined || value === null ? '' : String(value);

/** A malformed escape leaves the whole text as it is. */
export function decodeSafe(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export const encodeAuth = (text: string): string => encodeURIComponent(text);

export const withoutMark = (query: string) => query.replace(/^\?/, '');
export const withFront = (front: string, text: string) =>
  text.startsWith(front) ? text : front + text;

/** What stands before and after the first mark; nothing follows when the mark is missing. */
export function splitAtFirst(text: string, mark: string): [before: string, after: string] {
  const at = text.indexOf(mark);
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + mark.length)];
}

export function splitUrl(text: unknown): UrlParts {
  const whole = normalize(text);
  const [address] = splitAtFirst(whole, '#');
  const [base, query] = splitAtFirst(address, '?');
  const [, protocol = '', authority = '', path = ''] =
    /^([a-z][a-z0-9+.-]*:)?\/\/([^/]*)(.*)$/is.exec(base) ?? [];
  const hostStart = authority.lastIndexOf('@') + 1;
  const [username, password] = splitAtFirst(authority.slice(0, Math.max(0, hostStart - 1)), ':');
  const [hostname, port] = splitAtFirst(authority.slice(hostStart), ':');
  const host = joinHost(hostname, port);
  return {
    base,
    query,
    hash: whole.slice(address.length),
    protocol,
    host,
    hostname,
    port,
    origin: protocol && host ? `${protocol}//${host}` : '',
    pathname: path || '/',
    username: decodeSafe(username),
    password: decodeSafe(password),
  };
}

export const joinHost = (hostname: string, port: string) => hostname + (port && `:${port}`);

export function serializeUrlParts(parts: Omit<UrlParts, 'base' | 'origin'>): string {
  const { protocol, host, username, password } = parts;
  const query = withoutMark(normalize(parts.query));
  const hash = normalize(parts.hash);
  const user = username && `${encodeAuth(username)}${password && `:${encodeAuth(password)}`}@`;
  return [
    protocol && host && `${protocol}//${user}${host}`,
    withFront('/', parts.pathname),
    query && `?${query}`,
    hash && withFront('#', hash),
  ].join('');
}

export type QueryPair = [name: string, value: string];

/** A plus sign stays one. */
export const parseQueryPairs = (text: unknown): QueryPair[] =>
  withoutMark(normalize(text))
    .split('&')
    .filter(Boolean)
    .map((piece) => splitAtFirst(piece, '=').map(decodeSafe) as QueryPair);
