import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { usePageHeading } from '../../ui/page/usePageHeading';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

/** A picture in a ring, over the card. */
export function AuthEmblem({ icon }: { icon: IconName }) {
  const styles = useAuthHeadingStyles();
  const { theme } = useTheme();
  return (
    <View style={styles.emblem}>
      <Icon name={icon} size={32} color={theme.assets.colors.authBorder} />
    </View>
  );
}

type Props = {
  title: string;
  subtitle: string;
  /** A line of its own that stands out, such as an address. */
  detail?: string;
};

export function AuthHeading({ title, subtitle, detail }: Props) {
  const styles = useAuthHeadingStyles();
  return (
    <View style={styles.heading}>
      <Text {...usePageHeading(title)} role="heading" aria-level={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
      {!!detail && <Text style={styles.detail}>{detail}</Text>}
    </View>
  );
}

const createAuthHeadingStyles = ({ assets, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    emblem: {
      width: 72,
      height: 72,
      borderRadius: 36,
      borderWidth: 2,
      borderColor: assets.colors.authBorder,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    heading: { gap: spacing.xs },
    title: {
      color: assets.colors.authText,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    subtitle: {
      color: assets.colors.authTextMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      textAlign: 'center',
    },
    detail: {
      color: assets.colors.authText,
      fontSize: fontSize.md,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
  });

const useAuthHeadingStyles = makeStyles(createAuthHeadingStyles);
