import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import type { MainRoutes, TabRoutes } from './routes';

/** The one navigation handle; it works inside and outside of screens. */
export const navigationRef = createNavigationContainerRef<MainRoutes>();

type Targets = Omit<MainRoutes, 'MainTabs'> & TabRoutes;
type Params<Name extends keyof Targets> = undefined extends Targets[Name]
  ? [params?: Targets[Name]]
  : [params: Targets[Name]];

/** A route with its parameters, as `openRoute` takes them. */
export type RouteTarget = {
  [Name in keyof Targets]: [name: Name, ...params: Params<Name>];
}[keyof Targets];

const TABS: Record<keyof TabRoutes, true> = { Shop: true, Profile: true, Reals: true, Talk: true };

/**
 * Goes to a route of the main stack, or to a tab, from anywhere:
 * `openRoute('Talk', { screen: 'Conversation', params })`.
 *
 * The navigation library would open a route a second time when it is already in the stack, finds a
 * tab only from inside the tabs, and starts a tab's own stack with the named screen alone, without
 * the one that back should lead to. `pop` and `initial: false` settle that. The target keeps a tab's
 * own stack from answering: the Talk tab has a `QrContactScanner` too, which lies under the footer.
 */
export function openRoute(...[name, params]: RouteTarget) {
  if (!navigationRef.isReady()) return;
  const navigate = (route: string, routeParams?: object) =>
    navigationRef.dispatch({
      ...CommonActions.navigate(route, routeParams, { pop: true }),
      target: navigationRef.getRootState()?.key,
    });
  if (!Object.hasOwn(TABS, name)) return navigate(name, params);
  const inner = params && 'screen' in params ? { initial: false, pop: true, ...params } : params;
  navigate('MainTabs', { screen: name, params: inner, pop: true });
}
