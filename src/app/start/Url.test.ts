import { atob, btoa } from './base64';
import { QueryParams } from './QueryParams';
import { Url } from './Url';
import { parseQueryPairs, splitUrl } from './urlParts';

test.each([
  [
    'wss://h:444/p?a=1&b=2#f',
    {
      protocol: 'wss:',
      host: 'h:444',
      hostname: 'h',
      port: '444',
      pathname: '/p',
      query: 'a=1&b=2',
      hash: '#f',
      origin: 'wss://h:444',
    },
  ],
  ['wss://u:p:q@h/', { username: 'u', password: 'p:q', host: 'h' }],
  ['wss://u@x:%40%GG@h/', { username: 'u@x', password: '%40%GG', host: 'h' }],
  ['wss://h', { pathname: '/', host: 'h' }],
  ['mailto:x', { protocol: '', host: '', pathname: '/', origin: '' }],
  ['https://h/p#f?a=1', { query: '', hash: '#f?a=1', base: 'https://h/p' }],
])('%s falls into its parts', (text, parts) => {
  expect(splitUrl(text)).toMatchObject(parts);
});

test.each<[string, Partial<Url>, string]>([
  ['wss://h:1/p?a=1#f', { host: '@two:2' }, 'wss://two:2/p?a=1#f'],
  ['wss://h:1/p', { hostname: 'two' }, 'wss://two:1/p'],
  ['wss://h:1/p', { port: '' }, 'wss://h/p'],
  ['wss://h/p', { origin: 'https://u:p@two:2' }, 'https://u:p@two:2/p'],
  ['https://h/p', { protocol: 'wss' }, 'wss://h/p'],
  ['wss://h/p', { username: 'a b', password: 'c:d' }, 'wss://a%20b:c%3Ad@h/p'],
  ['wss://h/p?a=1', { pathname: 'x', hash: 'f' }, 'wss://h/x?a=1#f'],
  ['wss://h/p?a=1#f', { search: '?b=2' }, 'wss://h/p?b=2#f'],
  ['wss://h/p?a=1#f', { search: '', hash: '' }, 'wss://h/p'],
  ['wss://h/p', { href: 'wss://two/' }, 'wss://two/'],
])('%s with %j set', (address, changes, expected) => {
  expect(Object.assign(new Url(address), changes).href).toBe(expected);
});

test('the parameter list decides the query until the query itself is set', () => {
  const url = new Url('wss://h/p?a=1&b=2#f');
  const list = url.searchParams;
  list.set('a', 3);
  expect(String(url)).toBe('wss://h/p?b=2&a=3#f');
  url.pathname = 'x';
  expect([url.href, url.search]).toEqual(['wss://h/x?b=2&a=3#f', '?b=2&a=3']);
  url.search = '?c=4';
  list.set('a', 5);
  expect([url.href, url.searchParams.get('c')]).toEqual(['wss://h/x?c=4#f', '4']);
});

test('parameters keep their order, their doubles and malformed escapes', () => {
  expect(parseQueryPairs('?a=1&&b&c=%GG&d=x+y=z')).toEqual([
    ['a', '1'],
    ['b', ''],
    ['c', '%GG'],
    ['d', 'x+y=z'],
  ]);
  const list = new QueryParams('b=1&a=2&b=3 &');
  expect([list.getAll('b'), list.get('none'), list.has('a')]).toEqual([['1', '3 '], null, true]);
  list.sort();
  expect(String(list)).toBe('a=2&b=1&b=3%20');
  list.delete('b');
  expect([...list]).toEqual([['a', '2']]);
});

test('base64 carries every byte there and back', () => {
  const bytes = String.fromCharCode(...Array(256).keys());
  for (const text of [bytes, 'a', 'ab', '']) {
    expect(btoa(text)).toBe(Buffer.from(text, 'latin1').toString('base64'));
    expect(atob(btoa(text))).toBe(text);
  }
});
