import { keyValueStore } from '../../platform/keyValueStore';
import { TOKEN_KEY } from '../../platform/session';
import { answerRequests } from '../../platform/testing/answerRequests';
import { reportLanguage } from './reportLanguage';

test('the back end hears of the language of a signed-in person only', async () => {
  const sent = answerRequests(() => 'network');
  await reportLanguage('it');
  expect(sent).toEqual([]);
  await keyValueStore.set(TOKEN_KEY, 't1');
  await reportLanguage('fr');
  expect(sent).toMatchObject([
    {
      method: 'POST',
      path: '/profile/ApiProfile.php?action=update',
      headers: { Authorization: 'Bearer t1' },
      json: { preferred_lang: 'fr' },
    },
  ]);
});
