import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { makeStyles, type Theme } from '../theme';
import { MenuNav } from './MenuNav';

type Props = PropsWithChildren<{
  showBackButton?: boolean;
  backgroundColor?: string;
  /** Chooses the bar's buttons; the screen's route name when left out. */
  routeName?: string;
  /** The bar's title; the route key when left out. */
  title?: string;
}>;

/** A full-screen route: the top bar above, the content in the rest. */
export function ScreenWrapper({
  children,
  showBackButton = true,
  backgroundColor,
  routeName,
  title,
}: Props) {
  const styles = useScreenWrapperStyles();
  const { defaultBackgroundColor } = useScreenWrapperTheme();
  return (
    <View style={[styles.frame, { backgroundColor: backgroundColor ?? defaultBackgroundColor }]}>
      <MenuNav showBackButton={showBackButton} routeName={routeName} title={title} />
      <View style={styles.content} role="main">
        {children}
      </View>
    </View>
  );
}

export const createScreenWrapperStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    frame: { flex: 1, backgroundColor: colors.bgDark },
    content: { flex: 1 },
  });

export const getScreenWrapperTheme = ({ colors }: Theme) => ({
  defaultBackgroundColor: colors.bgDark,
});

export const useScreenWrapperStyles = makeStyles(createScreenWrapperStyles);
export const useScreenWrapperTheme = makeStyles(getScreenWrapperTheme);
