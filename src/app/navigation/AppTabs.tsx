import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { enableScreens } from 'react-native-screens';
import { isBrowser } from '../../platform/device';
import { RealsScreen } from '../../reals/RealsScreen';
import { lazyScreen } from '../../ui/loading/lazyScreen';
import type { TabRoutes } from '../../ui/navigation/routes';
import { ScrollVisibilityProvider } from '../../ui/ScrollVisibility';
import { CustomFooter } from '../footer/CustomFooter';

const StoreScreen = lazyScreen(() => import('../../commerce/store/StoreScreen'), 'StoreScreen');
const ProfileStack = lazyScreen(() => import('./ProfileStackNavigator'), 'ProfileStackNavigator');
const TalkStack = lazyScreen(() => import('./TalkStackNavigator'), 'TalkStackNavigator');

// Browsers would leave the screens of hidden tabs in the keyboard's way.
if (isBrowser) enableScreens(true);

const Tab = createBottomTabNavigator<TabRoutes>();

/**
 * Ends the Profile tab as soon as another tab is shown, so that it starts again at its hub. The
 * library can only take a tab back to its first screen; and "focused" would be false already when a
 * full-screen route covers the tabs, hence the look at the tabs' own state.
 */
function OnlyWhileChosen({ children }: PropsWithChildren) {
  const chosen = useNavigationState((state) => state.routes[state.index]?.name);
  return chosen === 'Profile' ? children : null;
}

export function AppTabs() {
  return (
    <ScrollVisibilityProvider>
      <Tab.Navigator
        initialRouteName="Reals"
        backBehavior="history"
        screenOptions={{ headerShown: false }}
        tabBar={(props) => <CustomFooter {...props} />}
      >
        <Tab.Screen name="Shop" component={StoreScreen} />
        <Tab.Screen
          name="Profile"
          component={ProfileStack}
          options={{ popToTopOnBlur: true }}
          layout={({ children }) => <OnlyWhileChosen>{children}</OnlyWhileChosen>}
        />
        <Tab.Screen name="Reals" component={RealsScreen} />
        <Tab.Screen name="Talk" component={TalkStack} />
      </Tab.Navigator>
    </ScrollVisibilityProvider>
  );
}
