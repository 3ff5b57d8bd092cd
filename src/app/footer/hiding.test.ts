import { isFooterHidden } from './hiding';

const tabs = (focused: string, screen?: string, hasState = true) => {
  const names = ['Shop', 'Profile', 'Reals', 'Talk'];
  const nested =
    screen && hasState
      ? { state: { index: 1, routes: [{ name: 'Start' }, { name: screen }] } }
      : {};
  const params = screen && !hasState ? { params: { screen } } : {};
  return {
    index: names.indexOf(focused),
    routes: names.map((name) => ({
      key: name,
      name,
      ...(name === focused ? { ...nested, ...params } : {}),
    })),
  };
};
const nothing = { isKeyboardShown: false, isSuppressed: false };

test.each([
  ['the feed', tabs('Reals'), nothing, false],
  ['the Talk hub', tabs('Talk'), nothing, false],
  ['a list in the Talk tab', tabs('Talk', 'GroupList'), nothing, false],
  ['a conversation', tabs('Talk', 'Conversation'), nothing, true],
  ['a conversation whose tab was never open', tabs('Talk', 'Conversation', false), nothing, true],
  ['a group chat', tabs('Talk', 'GroupChat'), nothing, true],
  ['the new group form', tabs('Talk', 'CreateGroup'), nothing, true],
  ['the contacts', tabs('Talk', 'AllContacts'), nothing, true],
  ['the moment after a chat link', tabs('Reals'), { ...nothing, isSuppressed: true }, true],
  ['typing', tabs('Shop'), { ...nothing, isKeyboardShown: true }, true],
  ['an open panel of the profile', tabs('Profile'), { ...nothing, display: 'none' }, true],
  ['a closed panel of the profile', tabs('Profile'), { ...nothing, display: 'flex' }, false],
])('on %s the footer gives way as it should', (_case, state, reasons, expected) => {
  expect(isFooterHidden(state, reasons)).toBe(expected);
});
