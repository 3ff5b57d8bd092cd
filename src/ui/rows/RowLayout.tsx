import { type ReactNode, use } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../icons/Icon';
import { makeStyles, type Theme, useTheme } from '../theme';
import { InCardContext } from './inCard';

export type RowTexts = {
  title: string;
  /** A glyph behind the title. */
  mark?: ReactNode;
  /** The second line. */
  subtitle?: string;
  /** A photo, a cover, anything that leads the row. */
  picture?: ReactNode;
  /** A glyph on a disc, in place of a picture. */
  icon?: IconName;
  /** The one fact at the row's end: a price, a time, the value of a setting. */
  fact?: string;
  /** What stands there when a text doesn't say it: a badge, a tick. Nothing to press. */
  end?: ReactNode;
  /** More lines under the second one. */
  children?: ReactNode;
  isDestructive?: boolean;
};

type Props = RowTexts & { hasChevron?: boolean };

/** Picture left, two lines, one fact right: how every row of the app is laid out. */
export function RowLayout({
  title,
  mark,
  subtitle,
  picture,
  icon,
  fact,
  end,
  children,
  isDestructive = false,
  hasChevron = false,
}: Props) {
  const styles = useRowStyles();
  const { theme } = useTheme();
  const isInCard = use(InCardContext);
  return (
    <>
      {picture}
      {icon && (
        <View style={[styles.disc, isDestructive && styles.destructiveDisc]}>
          <Icon
            name={icon}
            size={20}
            color={isDestructive ? theme.colors.error : theme.colors.primary}
          />
        </View>
      )}
      <View style={[styles.rest, isInCard && styles.ruled]}>
        <View style={styles.texts}>
          <Text
            style={[
              styles.title,
              (!!subtitle || !!icon || !!picture) && styles.strong,
              isDestructive && styles.destructive,
            ]}
            numberOfLines={2}
          >
            {title}
            {mark && ' '}
            {mark}
          </Text>
          {!!subtitle && (
            <Text style={styles.subtitle} numberOfLines={2}>
              {subtitle}
            </Text>
          )}
          {children}
        </View>
        {!!fact && <Text style={styles.fact}>{fact}</Text>}
        {end}
        {hasChevron && <Icon name="chevron-forward" size={18} color={theme.colors.textSecondary} />}
      </View>
    </>
  );
}

const createRowStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    disc: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    destructiveDisc: { backgroundColor: colors.errorAlpha(0.12) },
    rest: {
      flex: 1,
      alignSelf: 'stretch',
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
    },
    ruled: { borderTopWidth: 1, borderTopColor: colors.hairline },
    texts: { flex: 1, minWidth: 0, gap: 2, paddingVertical: spacing.sm },
    title: { color: colors.text, fontSize: fontSize.base, lineHeight: 22 },
    strong: { fontWeight: fontWeight.semibold },
    destructive: { color: isDark ? colors.errorLight : colors.errorDark },
    subtitle: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 19 },
    fact: {
      flexShrink: 1,
      maxWidth: '55%',
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 19,
      textAlign: 'right',
      fontVariant: ['tabular-nums'],
    },
  });

export const useRowStyles = makeStyles(createRowStyles);
