import { translate } from './translate';
import { TRANSLATIONS } from './translations';

let warnings: jest.SpyInstance;
beforeEach(() => {
  warnings = jest.spyOn(console, 'warn').mockImplementation(() => {});
  TRANSLATIONS.en.screens = { only: 'English', step: 'Step {{n}} of {{total}} {n}', empty: '' };
  TRANSLATIONS.de.screens = { step: 'Schritt {{n}} von {{total}}', only: '' };
});
afterEach(() => jest.restoreAllMocks());

test.each<[string, Parameters<typeof translate>, string]>([
  ['in the language', ['de', 'screens.step'], 'Schritt {{n}} von {{total}}'],
  ['in English where the language lacks it', ['de', 'screens.only'], 'English'],
  ['filled in', ['de', 'screens.step', { n: 2, total: 2.5 }], 'Schritt 2 von 2.5'],
  ['half filled in', ['en', 'screens.step', { n: '{{total}}' }], 'Step {{total}} of {{total}} {n}'],
  ['without its default', ['en', 'screens.only', 'Default'], 'English'],
])('a text %s', (_case, call, text) => {
  expect(translate(...call)).toBe(text);
  expect(warnings).not.toHaveBeenCalled();
});

test.each<[string, Parameters<typeof translate>, string]>([
  ['no key', ['de', 'screens.none'], 'screens.none'],
  ['a section', ['en', 'screens'], 'screens'],
  ['no namespace', ['en', 'media.pickError', 'Default {{n}}'], 'Default {{n}}'],
  ['an empty text', ['en', 'screens.empty', { n: 1 }, 'Default {{n}}'], 'Default {{n}}'],
  ['an empty default', ['en', 'screens.none', ''], ''],
  ['a name of the language itself', ['en', 'screens.constructor.name'], 'screens.constructor.name'],
])('%s gives its default or the key, and a warning', (_case, call, text) => {
  expect(translate(...call)).toBe(text);
  expect(warnings).toHaveBeenCalledWith(`[i18n] Missing translation: ${call[1]}`);
});
