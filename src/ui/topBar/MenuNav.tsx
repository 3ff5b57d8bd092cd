import { useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { CountBadge } from '../CountBadge';
import type { IconName } from '../icons/Icon';
import { openRoute } from '../navigation/navigate';
import { usePageHeading } from '../page/usePageHeading';
import { RoundButton } from '../RoundButton';
import { RoundFace } from '../RoundFace';
import { makeStyles, type Theme } from '../theme';
import { BurgerSheet } from './BurgerSheet';
import { type BarAction, barButtons } from './barButtons';
import { useUnreadCount } from './unreadCount';

export type BarOverride = { icon: IconName; label: string; onPress: () => void };

export type MenuNavProps = {
  /** For screens without a bar of their own: back when true, home when false. */
  showBackButton?: boolean;
  /** Chooses the buttons; the screen's route name when left out. */
  routeName?: string;
  /** The screen's name as people read it; the route key when left out. */
  title?: string;
  showTitle?: boolean;
  showBurgerMenu?: boolean;
  leftOverride?: BarOverride;
  rightOverride?: BarOverride;
  /** Stands in the place of the right button: a button with a text, a count, or nothing (null). */
  end?: ReactNode;
};

const BURGER = require('../../../assets/icons/menu3d/menu-toggle.png');

export function MenuNav({
  showBackButton = true,
  routeName,
  title,
  showTitle = true,
  showBurgerMenu = false,
  leftOverride,
  rightOverride,
  end,
}: MenuNavProps) {
  const styles = useMenuNavStyles();
  const { t } = useI18n();
  const navigation = useNavigation();
  const route = useRoute();
  const { top } = useSafeAreaInsets();
  const [isMenuOpen, setMenuOpen] = useState(false);

  const routeKey = routeName ?? route.name;
  const shownTitle = title ?? (showTitle ? routeKey : '');
  const heading = usePageHeading(shownTitle);
  const { left, right } = barButtons(routeKey, showBackButton);
  const hasBurger = showBurgerMenu || routeKey === 'Reals';
  const unread = useUnreadCount(end === undefined && right.action === 'notifications');

  const actions: Record<BarAction, { label: string; onPress: () => void }> = {
    back: {
      label: t('common.labels.back'),
      onPress: () => {
        if (navigation.canGoBack()) navigation.goBack();
        else openRoute('Reals');
      },
    },
    home: { label: t('common.labels.home'), onPress: () => openRoute('Reals') },
    camera: {
      label: t('common.labels.openCamera'),
      onPress: () => openRoute('CreateReal', { openCamera: true }),
    },
    notifications: {
      label: t('common.nav.notifications'),
      onPress: () => openRoute('Notifications'),
    },
  };
  const leftButton = leftOverride ?? { icon: left.icon, ...actions[left.action] };
  const rightButton = rightOverride ?? { icon: right.icon, ...actions[right.action] };

  const rightSide = () => {
    if (end !== undefined) return <View style={styles.end}>{end}</View>;
    if (!hasBurger) return <RoundButton {...rightButton} size={56} iconSize={22} count={unread} />;
    return (
      <Pressable
        style={({ pressed }) => pressed && styles.pressed}
        onPress={() => setMenuOpen(true)}
        role="button"
        aria-label={unread > 0 ? `Menu: ${unread}` : 'Menu'}
        aria-expanded={isMenuOpen}
      >
        <RoundFace size={56}>
          <Image source={BURGER} style={styles.glyph} />
        </RoundFace>
        <View style={styles.badge}>
          <CountBadge count={unread} />
        </View>
      </Pressable>
    );
  };

  return (
    <View style={[styles.bar, { paddingTop: top + 8 }]} role="banner">
      <RoundButton {...leftButton} size={56} iconSize={22} />
      <Text
        {...heading}
        style={[styles.title, !showTitle && styles.unseen]}
        numberOfLines={2}
        role="heading"
      >
        {shownTitle}
      </Text>
      {rightSide()}
      {hasBurger && (
        <BurgerSheet visible={isMenuOpen} onClose={() => setMenuOpen(false)} unread={unread} />
      )}
    </View>
  );
}

export const createMenuNavStyles = ({ colors, spacing, fontSize, fontWeight, assets }: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingBottom: spacing.xs,
    },
    title: {
      flex: 1,
      textAlign: 'center',
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 21,
      fontWeight: fontWeight.semibold,
    },
    // Whoever listens still hears where they are.
    unseen: { opacity: 0 },
    // As wide as the button on the left, so that the title stays in the middle.
    end: { minWidth: 56, alignItems: 'flex-end' },
    pressed: { opacity: 0.75 },
    glyph: { width: 28, height: 28, tintColor: assets.colors.keypadIcon },
    badge: { position: 'absolute', top: 0, right: 0 },
  });

export const useMenuNavStyles = makeStyles(createMenuNavStyles);
