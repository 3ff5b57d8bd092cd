import { expect, test } from '@jest/globals';
import type { ProfileRecord } from '../../server/contracts/profile';
import { formatPhone, formOf, updateBody, visibilityOf } from './personalForm';

test.each([
  ['06-12-34', '06 12 34'],
  ['06 12 34 56 78 90', '06 12 34 56 78'],
  ['00 33 6 12 34 56 78', '00 33 61 23 45'],
  ['+33', '+33'],
  ['+336 12', '+33 612'],
  ['+33 61 23 45', '+33 6 12 345'],
  ['+33 61 23 45 67 8', '+33 6 12 34 56 78'],
  ['+49 1512 3456 7890 1', '+49 1 51 23 45 67 89 01'],
  ['+1234567890123456789', '+12 3 45 67 89 01 23 45'],
])('the phone number "%s" shows as "%s"', (typed, shown) => {
  expect(formatPhone(typed)).toBe(shown);
});

const record = (privacy_visibility?: object) =>
  ({
    nom: 'Moreau',
    sexe: 'female',
    date_naissance: '1990-05-12',
    privacy_visibility,
  }) as ProfileRecord;

test('what nobody touched is stored as it was', () => {
  const read = record({ nom: true, sexe: true });
  expect(formOf(read).date_naissance).toBe('12/05/1990');
  expect(updateBody(read, formOf(read), { email: true })).toMatchObject({
    nom_utilisateur: 'Moreau',
    sexe_utilisateur: 'female',
    date_naissance_utilisateur: '1990-05-12',
    CP_utilisateur: '',
    visibility: { nom_utilisateur: true, sexe_utilisateur: true, email_utilisateur: true },
  });
});

test('who sees what is only sent when it was read or changed', () => {
  const unread = record();
  expect(visibilityOf(unread)).toMatchObject({ nom: false, email: true });
  expect(updateBody(unread, formOf(unread), {})).not.toHaveProperty('visibility');
  expect(updateBody(unread, formOf(unread), { nom: true }).visibility).toEqual({
    nom_utilisateur: true,
  });
});
