import { getPackColor, getPackFilterGroup } from './packs';
import { readableColour } from './readableColour';

test('packs belong to a group by their number and to a colour by their name', () => {
  const groups = [4, 5, 8, 9].map((id) =>
    getPackFilterGroup({ id_abonnement: id, nom: '', montant: 1, prix: 1 }),
  );
  expect(groups).toEqual(['starter', 'pro', 'pro', 'creator']);
  const colours = ['Grandmaster', 'Mythic Master', 'Black Diamond', 'Golden Pack', 'Other'];
  expect(colours.map((name) => getPackColor(name, '#000000'))).toEqual([
    '#1E90FF',
    '#7F00FF',
    '#B9F2FF',
    '#FFD700',
    '#000000',
  ]);
});

test('a pale colour darkens on white, a dark one lightens on black, any other stays', () => {
  expect(readableColour('#dce1e7', '#ffffff') < '#a0a0a0').toBe(true);
  expect(readableColour('#343a40', '#101318') > '#606060').toBe(true);
  expect(readableColour('#b22222', '#ffffff')).toBe('#b22222');
});
