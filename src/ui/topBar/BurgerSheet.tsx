import { useEffect, useState } from 'react';
import { Animated, Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { isBrowser } from '../../platform/device';
import { wantsLessMotion } from '../../platform/lessMotion';
import { CountBadge } from '../CountBadge';
import { Icon } from '../icons/Icon';
import { Backdrop } from '../layers/Backdrop';
import { Layer } from '../layers/Layer';
import { makeStyles, type Theme } from '../theme';
import { BURGER_SHORTCUTS, type BurgerShortcut } from './burgerShortcuts';

type Props = { visible: boolean; onClose: () => void; unread: number };

/** Leaves the sheet time to go before the next screen comes. */
const NAVIGATION_DELAY_MS = 100;

/** The twelve feature shortcuts, rising from the bottom edge. */
export function BurgerSheet({ visible, onClose, unread }: Props) {
  const styles = useBurgerSheetStyles();
  const { t } = useI18n();
  const { bottom } = useSafeAreaInsets();
  const [position] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (wantsLessMotion()) return position.setValue(visible ? 1 : 0);
    Animated.spring(position, {
      toValue: visible ? 1 : 0,
      friction: 8,
      tension: 40,
      useNativeDriver: !isBrowser,
    }).start();
  }, [visible, position]);

  const choose = ({ open }: BurgerShortcut) => {
    onClose();
    setTimeout(open, NAVIGATION_DELAY_MS);
  };
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [600, 0] });

  return (
    <Layer visible={visible} onClose={onClose} label="Menu" animation="none">
      <View style={styles.layer}>
        <Backdrop onPress={onClose} />
        <Animated.View style={[styles.sheet, { opacity: position, transform: [{ translateY }] }]}>
          <View style={styles.handle} />
          <View style={styles.header}>
            <Text style={styles.title} role="heading">
              Menu
            </Text>
            <Pressable
              style={styles.close}
              onPress={onClose}
              role="button"
              aria-label={t('common.close')}
              hitSlop={4}
            >
              <Icon name="close" size={22} style={styles.accent} />
            </Pressable>
          </View>
          <ScrollView contentContainerStyle={[styles.grid, { paddingBottom: bottom + 24 }]}>
            {BURGER_SHORTCUTS.map((shortcut) => {
              const label = t(shortcut.label) || shortcut.id;
              return (
                <Pressable
                  key={shortcut.id}
                  style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
                  onPress={() => choose(shortcut)}
                  role="button"
                >
                  <View style={styles.tile}>
                    {shortcut.image ? (
                      <Image source={shortcut.image} style={styles.image} />
                    ) : (
                      <Icon name={shortcut.icon} size={30} style={styles.accent} />
                    )}
                    {shortcut.id === 'notifications' && (
                      <View style={styles.badge}>
                        <CountBadge count={unread} borderColor="#ffffff" />
                      </View>
                    )}
                  </View>
                  <Text style={styles.label} numberOfLines={2}>
                    {label}
                  </Text>
                </Pressable>
              );
            })}
          </ScrollView>
        </Animated.View>
      </View>
    </Layer>
  );
}

const createBurgerSheetStyles = ({ isDark, colors, fontWeight }: Theme) => {
  const accent = isDark ? '#4E8CFF' : '#2F6FE0';
  const tile = isDark ? '#171B22' : '#EEF3FF';
  return StyleSheet.create({
    layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.55)' },
    sheet: {
      minHeight: '88%',
      maxHeight: '95%',
      width: '100%',
      maxWidth: 560,
      alignSelf: 'center',
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      backgroundColor: isDark ? '#101318' : '#ffffff',
    },
    handle: {
      alignSelf: 'center',
      width: 40,
      height: 4,
      marginTop: 10,
      borderRadius: 2,
      backgroundColor: colors.borderFocus,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: 16,
    },
    title: { color: colors.text, fontSize: 20, fontWeight: fontWeight.bold },
    close: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: tile,
    },
    accent: { color: accent },
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      rowGap: 18,
      paddingHorizontal: 16,
      // Room for the badge, which the scroll view would cut off.
      paddingTop: 8,
    },
    entry: { width: '30%', alignItems: 'center', gap: 8 },
    pressed: { opacity: 0.7 },
    tile: {
      width: 68,
      height: 68,
      borderRadius: 20,
      borderWidth: 1,
      borderColor: isDark ? 'rgba(78, 140, 255, 0.24)' : 'rgba(47, 111, 224, 0.18)',
      backgroundColor: tile,
      alignItems: 'center',
      justifyContent: 'center',
    },
    image: { width: 32, height: 32, tintColor: accent },
    badge: { position: 'absolute', top: -6, right: -6 },
    label: {
      // The longest word ("Benachrichtigungen") is wider than its column on a small phone.
      width: '120%',
      maxWidth: '120%',
      color: colors.text,
      fontSize: 12,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
  });
};

const useBurgerSheetStyles = makeStyles(createBurgerSheetStyles);
