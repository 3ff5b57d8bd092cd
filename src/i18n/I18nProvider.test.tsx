import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getLocales } from 'expo-localization';
import type { PropsWithChildren } from 'react';
import { keyValueStore } from '../platform/keyValueStore';
import { readStartValues } from '../platform/startValues';
import { I18nProvider, useI18n } from './I18nProvider';
import { LANGUAGE_STORAGE_KEY } from './languages';

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }));

// Jest can't follow `import()`, so the texts stay English here as they do offline.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));

const start = async (languageTag: string, stored?: string) => {
  (getLocales as jest.Mock).mockReturnValue([{ languageTag }]);
  await keyValueStore.removeAll();
  if (stored) await keyValueStore.set(LANGUAGE_STORAGE_KEY, stored);
  await readStartValues?.([LANGUAGE_STORAGE_KEY]);
  return renderHook(useI18n, { wrapper: I18nProvider });
};

test.each([
  ['de-CH', undefined, 'de'],
  ['pt-BR', undefined, 'en'],
  ['', undefined, 'en'],
  ['de-CH', 'it', 'it'],
  ['fr-FR', 'pt', 'fr'],
])('a device set to %s with %s stored speaks %s', async (locale, stored, language) => {
  const { result } = await start(locale, stored);
  await waitFor(async () =>
    expect([result.current.language, await keyValueStore.get(LANGUAGE_STORAGE_KEY)]).toEqual([
      language,
      language,
    ]),
  );
});

test('a chosen language is kept and told', async () => {
  const onChosen = jest.fn();
  await start('en-GB');
  const wrapper = ({ children }: PropsWithChildren) => (
    <I18nProvider onChosen={onChosen}>{children}</I18nProvider>
  );
  const { result } = await renderHook(useI18n, { wrapper });
  await act(() => result.current.setLanguage('it'));
  expect([result.current.language, await keyValueStore.get(LANGUAGE_STORAGE_KEY)]).toEqual([
    'it',
    'it',
  ]);
  expect(onChosen.mock.calls).toEqual([['it']]);
});
