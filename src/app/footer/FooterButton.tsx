import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import type { FooterTab } from './footerTabs';
import { buttonBox, buttonX, CENTER_INDEX, FOOTER_GEOMETRY as G } from './geometry';

type Props = { tab: FooterTab; width: number; isFocused: boolean; onPress: () => void };

export function FooterButton({ tab, width, isFocused, onPress }: Props) {
  const { index, route, label, image } = tab;
  const styles = useFooterButtonStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { size, top } = buttonBox(index, isFocused);
  const round = { width: size, height: size, borderRadius: size / 2 };
  const isTab = route !== 'Create';

  return (
    <Pressable
      onPress={onPress}
      role={isTab ? 'tab' : 'button'}
      aria-label={t(label)}
      aria-selected={isTab ? isFocused : undefined}
      style={({ pressed }) => [
        styles.button,
        round,
        { top, left: buttonX(width, index) - size / 2 },
        pressed && styles.pressed,
      ]}
    >
      {index === CENTER_INDEX ? (
        <>
          <Image source={image} style={round} fadeDuration={0} />
          <View style={[styles.outerRing, round]} />
          <View style={styles.innerRing} />
        </>
      ) : (
        <>
          {isFocused && (
            <Image source={theme.assets.icons.keypadButton} style={[styles.face, round]} />
          )}
          <Image source={image} style={[styles.icon, isFocused && styles.focusedIcon]} />
        </>
      )}
    </Pressable>
  );
}

const createFooterButtonStyles = ({ isDark, assets: { colors } }: Theme) =>
  StyleSheet.create({
    button: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.7, transform: [{ scale: 0.94 }] },
    face: { position: 'absolute' },
    icon: { width: G.iconSize, height: G.iconSize, tintColor: isDark ? '#4E8CFF' : '#2F6FE0' },
    focusedIcon: { tintColor: colors.keypadIcon },
    outerRing: {
      position: 'absolute',
      borderWidth: G.topBorderHighlightWidth,
      borderColor: isDark ? colors.authBorder : '#FFFFFF',
    },
    innerRing: {
      position: 'absolute',
      top: 1,
      right: 1,
      bottom: 1,
      left: 1,
      borderRadius: G.centerBtnSizeActive,
      borderWidth: G.topBorderHighlightWidth,
      borderColor: isDark ? colors.authBorderStrong : 'rgba(47,111,224,0.42)',
    },
  });

const useFooterButtonStyles = makeStyles(createFooterButtonStyles);
