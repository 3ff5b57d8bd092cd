import { getFocusedRouteNameFromRoute } from '@react-navigation/native';

/** What the footer reads of the tab navigator's state. */
export type TabState = {
  index: number;
  routes: readonly (Parameters<typeof getFocusedRouteNameFromRoute>[0] & { name: string })[];
};

const STARTS: Record<string, string> = { Profile: 'ProfileMain', Talk: 'TalkHub' };

/** Screens of the Talk tab that use the whole height. */
const FULL_HEIGHT = ['Conversation', 'GroupChat', 'CreateGroup', 'AllContacts'];

/** The tab in front and the screen that its own stack shows. */
export function focusedScreen({ index, routes }: TabState): { tab?: string; screen?: string } {
  const route = routes[index];
  if (!route) return {};
  return { tab: route.name, screen: getFocusedRouteNameFromRoute(route) ?? STARTS[route.name] };
}

type Reasons = {
  /** The display that the tab's screen asks for. */
  display?: unknown;
  isKeyboardShown: boolean;
  isSuppressed: boolean;
};

export function isFooterHidden(
  state: TabState,
  { display, isKeyboardShown, isSuppressed }: Reasons,
): boolean {
  const { tab, screen = '' } = focusedScreen(state);
  if (tab === 'Talk' && FULL_HEIGHT.includes(screen)) return true;
  return isSuppressed || isKeyboardShown || display === 'none';
}
