import { ContactsApi } from '../../contacts/ContactsApi';
import { answerRequests } from '../../platform/testing/answerRequests';

test("the person's assistant comes first, however the server marks it", async () => {
  const marks = { A: '0', B: 1, C: undefined, D: true };
  const contacts = Object.entries(marks).map(([name, is_orvin]) => ({
    pseudo_utilisateur: name,
    is_orvin,
  }));
  answerRequests(() => ({ body: { success: true, contacts } }));
  const list = await ContactsApi.getContacts(0);
  expect(list.map((one) => [one.pseudo_utilisateur, one.is_orvin])).toEqual([
    ['B', true],
    ['D', true],
    ['A', false],
    ['C', false],
  ]);
});
