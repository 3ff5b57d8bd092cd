import { StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from '../theme';

type Props = {
  /** From 0 to 1. */
  share: number;
  /** What goes on: "Sending". */
  label: string;
};

export function ProgressBar({ share, label }: Props) {
  const styles = useProgressBarStyles();
  const percent = Math.round(share * 100);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.all}
    >
      <Text style={styles.text}>{`${label} · ${percent}\u00a0%`}</Text>
      <View style={styles.track}>
        <View style={[styles.done, { width: `${percent}%` }]} />
      </View>
    </View>
  );
}

const createProgressBarStyles = ({ colors, fontSize }: Theme) =>
  StyleSheet.create({
    all: { gap: 6 },
    text: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontVariant: ['tabular-nums'],
    },
    track: { height: 4, overflow: 'hidden', borderRadius: 2, backgroundColor: colors.surface2 },
    done: { height: 4, borderRadius: 2, backgroundColor: colors.primary },
  });

const useProgressBarStyles = makeStyles(createProgressBarStyles);
