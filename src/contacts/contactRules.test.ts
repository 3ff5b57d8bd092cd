import { circleTabs, filterContacts } from './contactFilter';
import { extractToken } from './contactQr';
import { readInviteToken } from './invitation/inviteToken';

const token = '0123456789abcdef'.repeat(4);

test.each([
  ['the code of a profile', `vaylo:contact?token=${token}`, token],
  ['the same in capitals', `VAYLO:CONTACT?TOKEN=${token.toUpperCase()}`, token.toUpperCase()],
  ['a web address', `https://vaylo.test/add?from=x&token=${token}&y=1`, token],
  ['more digits than a token has', `token=${token}0`, token],
  ['a bare token among blanks', `  ${token}\n`, token],
  ['a token that is too short', token.slice(1), null],
  ['a bare token that is too long', `${token}0`, null],
  ['somebody else’s code', 'https://vaylo.test/menu', null],
])('the scanner reads %s', (_name, text, found) => {
  expect(extractToken(text)).toBe(found);
});

test.each([
  ['a typed code', ' 4F7A 92C1-E6B0 ', '4f7a92c1e6b0'],
  ['a pasted link', 'https://face.example/i.php?t=4f7a92c1e6b0', '4f7a92c1e6b0'],
  [
    'a whole pasted message',
    'Join me on VAYLO 👉 https://cafe.example/i.php?x=1&t=4F7A92C1E6B0 see you!',
    '4f7a92c1e6b0',
  ],
  ['an app link', 'vaylo://invite?token=4f7a92c1e6b0', '4f7a92c1e6b0'],
  ['a link with half a code', 'https://face.example/decade/i.php?t=4f7a', null],
  ['a word', 'invitation', null],
  ['far too much', 'a'.repeat(65), null],
])('an invitation is found in %s', (_name, text, found) => {
  expect(readInviteToken(text)).toBe(found);
});

test('tabs count all contacts of a circle, whatever is searched for', () => {
  const contacts = [
    { pseudo_utilisateur: 'Anna', id_type_cercle: 1 },
    { pseudo_utilisateur: 'Hanno', id_type_cercle: 2 },
    { pseudo_utilisateur: 'Joanna', id_type_cercle: null },
  ];
  const types = [
    { id_type_cercle: 1, type_cercle: 'ami' },
    { id_type_cercle: 3, type_cercle: 'travail' },
  ] as const;
  expect(circleTabs(contacts, types)).toEqual([
    { circle: 0, count: 3 },
    { circle: 1, count: 1 },
    { circle: 3, count: 0 },
  ]);
  const names = (circle: number, search: string) =>
    filterContacts(contacts, { circle, search }).map(
      ({ pseudo_utilisateur }) => pseudo_utilisateur,
    );
  expect(names(0, 'ANN')).toEqual(['Anna', 'Hanno', 'Joanna']);
  expect(names(1, 'ann')).toEqual(['Anna']);
  expect(names(0, 'anna ')).toEqual([]);
});
