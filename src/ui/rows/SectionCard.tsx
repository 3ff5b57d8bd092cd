import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../icons/Icon';
import { makeStyles, type Theme, useTheme } from '../theme';
import { useCardStyles } from './Card';
import { InCardContext } from './inCard';

type Props = PropsWithChildren<{ title?: string; icon?: IconName }>;

/**
 * Menus and settings: rows in one card with hairlines between them. Each row draws the line above
 * itself, and the card cuts off the first one, so rows may come and go as they like.
 */
export function SectionCard({ title, icon, children }: Props) {
  const card = useCardStyles();
  const styles = useSectionCardStyles();
  const { theme } = useTheme();
  return (
    <View style={[card.surface, styles.card]}>
      {title !== undefined && (
        <View style={styles.head}>
          {icon && <Icon name={icon} size={16} color={theme.colors.textSecondary} />}
          <Text style={styles.title} role="heading" aria-level={2}>
            {title}
          </Text>
        </View>
      )}
      <View style={styles.rows}>
        <View style={styles.pulled}>
          <InCardContext value={true}>{children}</InCardContext>
        </View>
      </View>
    </View>
  );
}

const createSectionCardStyles = ({ colors, spacing, fontSize, fontWeight, borderRadius }: Theme) =>
  StyleSheet.create({
    card: { paddingVertical: spacing.xs },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.md,
      paddingBottom: spacing.xs,
    },
    title: {
      flex: 1,
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.bold,
      letterSpacing: 0.8,
      textTransform: 'uppercase',
    },
    rows: { overflow: 'hidden', borderRadius: borderRadius.lg },
    pulled: { marginTop: -1 },
  });

const useSectionCardStyles = makeStyles(createSectionCardStyles);
