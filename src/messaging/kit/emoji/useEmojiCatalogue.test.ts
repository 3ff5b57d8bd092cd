import { act, renderHook, waitFor } from '@testing-library/react-native';
import { AuthProvider } from '../../../auth/AuthProvider';
import { answerRequests } from '../../../platform/testing/answerRequests';
import { useEmojiCatalogue } from './useEmojiCatalogue';

test('a search ends with the list of the tab, however it is emptied', async () => {
  const sent = answerRequests(({ path }) => {
    const id = path.includes('action=search') ? 'found' : 'listed';
    return { body: { success: true, categories: [], emojis: [{ id, url: `/emoji/${id}.webp` }] } };
  });
  const { result } = await renderHook(useEmojiCatalogue, { wrapper: AuthProvider });
  const shows = (id: string) => waitFor(() => expect(result.current.emojis[0]?.id).toBe(id));
  await shows('listed');

  const { search, chooseTab } = result.current;
  for (const empty of [() => search(''), () => chooseTab('standard')]) {
    await act(async () => search('wave'));
    await shows('found');
    await act(async () => empty());
    await shows('listed');
  }
  expect(sent.filter(({ path }) => path.includes('action=list'))).toHaveLength(3);
});
