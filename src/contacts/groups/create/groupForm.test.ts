import {
  emptyForm,
  findMistake,
  type GroupForm,
  pagesOf,
  toggleMember,
  toNewGroup,
  withVisibility,
} from './groupForm';

const form = (fields: Partial<GroupForm>) => ({ ...emptyForm('de', 1), ...fields });

test.each<[what: string, fields: Partial<GroupForm>, mistake: string | undefined]>([
  ['blanks for a name', { name: '   ' }, 'errorNameRequired'],
  ['two letters', { name: ' ab ' }, 'errorNameTooShort'],
  ['a private group of one', { name: 'Choir' }, 'errorPrivateNeedsMembers'],
  ['a private group', { name: 'Choir', members: [2] }, undefined],
  ['a public group that nobody finds', { name: 'Choir', visibility: 'public' }, 'errorPublic'],
  ['a public group', { name: 'Choir', visibility: 'public', collection: 'music' }, undefined],
])('%s', (_what, fields, mistake) => {
  const found = findMistake(form(fields));
  if (mistake) expect(found).toContain(mistake);
  else expect(found).toBeUndefined();
});

test('what was chosen for the other kind of group stays, but isn’t used there', () => {
  const chosen = form({ name: ' Choir ', members: [4, 2], groupLanguage: 'multi' });
  const asPublic = withVisibility({ ...chosen, collection: 'music_rock' }, 'public', 'de');
  expect(toNewGroup(asPublic, 'de')).toMatchObject({
    name: 'Choir',
    typeCercleId: null,
    memberIds: [],
    groupLanguage: 'multi',
    collectionGroup: 'music',
    collectionOption: 'music_rock',
  });
  const asPrivate = withVisibility(asPublic, 'private', 'de');
  expect(toNewGroup(asPrivate, 'de')).toMatchObject({
    typeCercleId: 1,
    memberIds: [4, 2],
    groupLanguage: 'de',
  });
});

test('contacts stand five on a page; choosing one twice leaves them out', () => {
  const people = Array.from({ length: 11 }, (_, index) => ({ pseudo_utilisateur: `Anna${index}` }));
  expect(pagesOf(people, '').map(({ length }) => length)).toEqual([5, 5, 1]);
  expect(pagesOf(people, 'NA1')).toEqual([[people[1], people[10]]]);
  expect(pagesOf(people, 'x')).toEqual([]);
  expect(toggleMember([1, 2], 1)).toEqual([2]);
  expect(toggleMember([2], 1)).toEqual([2, 1]);
});
