import type { ComponentRef, PropsWithChildren, ReactNode, Ref } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { AppBackground } from '../AppBackground';
import { makeStyles, type Theme } from '../theme';
import { MenuNav, type MenuNavProps } from '../topBar/MenuNav';
import { KeyboardRoom } from './KeyboardRoom';
import { OnPageContext } from './onPage';
import { useRoomBelow } from './roomBelow';

type Props = PropsWithChildren<
  Omit<MenuNavProps, 'title' | 'showTitle'> & {
    title: string;
    /** Stays between the bar and what scrolls: filters, a search field. */
    head?: ReactNode;
    /** Stays in reach above the footer and the keyboard: the main button. */
    foot?: ReactNode;
    /** The content scrolls by itself (a list) and takes the whole room; see `useRoomBelow`. */
    isList?: boolean;
    /** The tabs' footer is hidden on this screen. */
    isFullHeight?: boolean;
    /** For those who scroll to a part of the page. */
    scroll?: Ref<ComponentRef<typeof ScrollView>>;
    /** Loads again when somebody pulls the page down. */
    refresh?: { isRefreshing: boolean; onRefresh: () => void };
  }
>;

/** The frame of a screen: the theme's picture, the bar with its heading, what scrolls, the main button. */
export function Page({
  title,
  head,
  foot,
  isList = false,
  isFullHeight,
  refresh,
  scroll,
  children,
  ...bar
}: Props) {
  const styles = usePageStyles();
  const room = useRoomBelow(isFullHeight);
  return (
    <AppBackground>
      <KeyboardRoom style={styles.fill}>
        <MenuNav {...bar} title={title} />
        <OnPageContext value={true}>
          <View style={styles.fill} role="main">
            {head}
            <View style={styles.fill}>
              {isList ? (
                children
              ) : (
                <ScrollView
                  ref={scroll}
                  keyboardShouldPersistTaps="handled"
                  refreshControl={
                    refresh && (
                      <RefreshControl
                        refreshing={refresh.isRefreshing}
                        onRefresh={refresh.onRefresh}
                      />
                    )
                  }
                  contentContainerStyle={[
                    styles.content,
                    { paddingBottom: foot ? FADE : room + 16 },
                  ]}
                >
                  {children}
                </ScrollView>
              )}
              {foot && <View style={styles.fade} />}
            </View>
            {foot && <View style={[styles.foot, { paddingBottom: room + 12 }]}>{foot}</View>}
          </View>
        </OnPageContext>
      </KeyboardRoom>
    </AppBackground>
  );
}

/** What scrolls runs out under the main button instead of being cut off at a line. */
const FADE = 24;

const createPageStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    fill: { flex: 1 },
    content: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
    },
    fade: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 0,
      height: FADE,
      pointerEvents: 'none',
      backgroundImage: `linear-gradient(to bottom, ${colors.bgDark}00, ${colors.bgDark})`,
    },
    foot: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      backgroundColor: colors.bgDark,
    },
  });

const usePageStyles = makeStyles(createPageStyles);
