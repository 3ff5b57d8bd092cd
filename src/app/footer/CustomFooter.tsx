import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onKeyboard } from '../../platform/keyboard';
import { useScrollVisibility } from '../../ui/ScrollVisibility';
import { useTheme } from '../../ui/theme';
import { isDeepLinkSuppressingFooter, onFooterSuppression } from '../deepLinks/footerSuppression';
import { CreateMenu } from './CreateMenu';
import { FooterButton } from './FooterButton';
import { FooterShape } from './FooterShape';
import { FOOTER_TABS, type FooterTab } from './footerTabs';
import { buttonX, CENTER_INDEX, FOOTER_GEOMETRY as G } from './geometry';
import { focusedScreen, isFooterHidden } from './hiding';

/** What the band leaves free below its buttons; a taller system bar lifts the whole footer. */
const ROOM_BELOW = G.height - G.btnTop - G.btnSize;

/** The tab bar, with the create menu behind its fifth button. */
export function CustomFooter({ state, descriptors, navigation }: BottomTabBarProps) {
  const { theme, isDark } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const width = Math.max(1, useWindowDimensions().width);
  const { footerAnimatedStyle, visibility, forceShow } = useScrollVisibility();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isKeyboardShown, setKeyboardShown] = useState(false);
  const isSuppressed = useSyncExternalStore(onFooterSuppression, isDeepLinkSuppressingFooter);
  const { tab, screen } = focusedScreen(state);

  useEffect(() => onKeyboard(setKeyboardShown), []);

  // Only the feed slides the footer away; no other tab could bring it back.
  useEffect(() => {
    if (tab !== 'Reals') forceShow();
  }, [tab, forceShow]);

  const focused = state.routes[state.index];
  const options = focused && descriptors[focused.key]?.options;
  const display = StyleSheet.flatten(options?.tabBarStyle)?.display;
  const isHidden = isFooterHidden(state, { display, isKeyboardShown, isSuppressed });

  const lift = Math.max(0, bottom - ROOM_BELOW);
  const slideLift = visibility.interpolate({ inputRange: [0, 1], outputRange: [lift, 0] });
  const { authBorder, authBorderStrong } = theme.assets.colors;
  const fill = isDark ? G.panelFill : 'rgba(255,255,255,0.96)';

  const open = (route: Exclude<FooterTab['route'], 'Create'>) => {
    // Pressed once more, the feed's tab goes back to its top and loads anew.
    if (route === 'Reals' && focused?.name === route)
      navigation.emit({ type: 'tabPress', target: focused.key, canPreventDefault: true });
    navigation.navigate(route);
  };

  const button = (entry: FooterTab) => (
    <FooterButton
      key={entry.route}
      tab={entry}
      width={width}
      isFocused={entry.index === state.index}
      onPress={() => (entry.route === 'Create' ? setMenuOpen(true) : open(entry.route))}
    />
  );

  return (
    <>
      {!isHidden && (
        <Animated.View
          role="navigation"
          style={[
            styles.footer,
            { height: G.height + lift },
            { transform: [...footerAnimatedStyle.transform, { translateY: slideLift }] },
          ]}
        >
          <View style={styles.floor} />
          <FooterShape
            width={width}
            targetX={buttonX(width, state.index)}
            isCenterActive={state.index === CENTER_INDEX}
            fill={fill}
            stroke={isDark ? authBorder : 'rgba(47,111,224,0.24)'}
            strokeHi={isDark ? authBorderStrong : 'rgba(47,111,224,0.42)'}
          />
          <View style={[styles.underSystemBar, { height: lift, backgroundColor: fill }]} />
          <View style={styles.buttons} role="tablist">
            {FOOTER_TABS.filter(({ route }) => route !== 'Create').map(button)}
          </View>
          <View style={styles.buttons}>
            {FOOTER_TABS.filter(({ route }) => route === 'Create').map(button)}
          </View>
        </Animated.View>
      )}
      <CreateMenu
        visible={isMenuOpen && !isHidden}
        onClose={() => setMenuOpen(false)}
        tab={tab}
        screen={screen}
      />
    </>
  );
}

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  // Holds back the touches that the panel covers; above its edge they belong to the screen.
  floor: { position: 'absolute', top: G.notchTopY, right: 0, bottom: 0, left: 0 },
  underSystemBar: { position: 'absolute', top: G.height, right: 0, left: 0 },
  buttons: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
