import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import { RealMedia } from '../media/RealMedia';
import type { Real } from '../records';
import { CardActions } from './CardActions';
import { CardHead } from './CardHead';
import { CardText } from './CardText';
import { useFeed } from './feed';

type Props = {
  real: Real;
  /** An own post that waits for review; a tap beside its buttons opens its preview. */
  isPending: boolean;
};

/** One post. It is drawn anew only when something of it has changed. */
export const RealCard = memo(function RealCard({ real, isPending }: Props) {
  const styles = useRealCardStyles();
  const content = (
    <>
      <CardHead real={real} />
      <RealMedia real={real} />
      <CardActions real={real} />
      <CardText real={real} />
    </>
  );
  return isPending ? (
    <PendingFrame real={real}>{content}</PendingFrame>
  ) : (
    <View style={styles.card} role="article">
      {content}
    </View>
  );
});

function PendingFrame({ real, children }: { real: Real; children: React.ReactNode }) {
  const styles = useRealCardStyles();
  const { t } = useI18n();
  const { panels } = useFeed();
  return (
    <Pressable
      onPress={() => panels.set({ pending: real })}
      role="article"
      style={[styles.card, styles.pending]}
    >
      {children}
      <View style={styles.status}>
        <Icon name="time-outline" size={14} color="#1c1303" />
        <Text style={styles.statusText}>{t('screens.reals.collection.statusPending')}</Text>
      </View>
    </Pressable>
  );
}

const createRealCardStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: { width: '100%', maxWidth: 600, alignSelf: 'center', paddingBottom: spacing.xl },
    pending: {
      marginBottom: spacing.xl,
      // The status has a line of its own over the head's buttons.
      paddingTop: 28,
      paddingBottom: spacing.md,
      borderWidth: 2,
      borderColor: colors.warning,
    },
    status: {
      position: 'absolute',
      top: 0,
      right: 0,
      height: 28,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: spacing.md,
      borderBottomLeftRadius: 14,
      backgroundColor: '#f59e0b',
    },
    statusText: {
      color: '#1c1303',
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
  });

const useRealCardStyles = makeStyles(createRealCardStyles);
