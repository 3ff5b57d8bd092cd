import { normalize, parseQueryPairs, type QueryPair } from './urlParts';

type Source = string | Iterable<readonly [unknown, unknown]> | Record<string, unknown>;

function toPairs(source: Source): QueryPair[] {
  if (typeof source === 'string') return parseQueryPairs(source);
  const pairs = Symbol.iterator in source ? [...source] : Object.entries(source);
  return pairs.map(([name, value]) => [normalize(name), normalize(value)]);
}

/** `URLSearchParams` for a runtime whose own one is incomplete: an ordered list of pairs. */
export class QueryParams {
  private pairs: QueryPair[];

  constructor(source: Source = '') {
    this.pairs = toPairs(source);
  }

  append(name: unknown, value: unknown) {
    this.pairs.push([normalize(name), normalize(value)]);
  }

  /** The pair moves to the end. */
  set(name: unknown, value: unknown) {
    this.delete(name);
    this.append(name, value);
  }

  get(name: unknown): string | null {
    return this.getAll(name)[0] ?? null;
  }

  getAll(name: unknown): string[] {
    return this.pairs.filter(([known]) => known === normalize(name)).map(([, value]) => value);
  }

  has(name: unknown): boolean {
    return this.getAll(name).length > 0;
  }

  delete(name: unknown) {
    this.pairs = this.pairs.filter(([known]) => known !== normalize(name));
  }

  sort() {
    this.pairs.sort(([one], [other]) => one.localeCompare(other));
  }

  forEach(callback: (value: string, name: string, params: this) => void, thisValue?: unknown) {
    for (const [name, value] of this.pairs) callback.call(thisValue, value, name, this);
  }

  entries(): IterableIterator<QueryPair> {
    return this.pairs.map(([name, value]): QueryPair => [name, value]).values();
  }

  keys(): IterableIterator<string> {
    return this.pairs.map(([name]) => name).values();
  }

  values(): IterableIterator<string> {
    return this.pairs.map(([, value]) => value).values();
  }

  [Symbol.iterator]() {
    return this.entries();
  }

  toString(): string {
    return this.pairs.map((pair) => pair.map(encodeURIComponent).join('=')).join('&');
  }
}
