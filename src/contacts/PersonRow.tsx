import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../ui/Avatar';
import { Icon } from '../ui/icons/Icon';
import { makeStyles, type Theme } from '../ui/theme';
import { useCircleColors } from './circles';

type Props = {
  photo: string | null;
  name: string;
  photoSize?: number;
  /** The person's own assistant, marked beside the name. */
  isOrvin?: boolean;
  isOnline?: boolean;
  showsOffline?: boolean;
  /** What stands under the name. */
  children?: ReactNode;
  /** What stands at the row's end. */
  end?: ReactNode;
};

/** Somebody's photo and name with what a list has to say about them. */
export function PersonRow({
  photo,
  name,
  photoSize = 50,
  isOrvin = false,
  isOnline,
  showsOffline,
  children,
  end,
}: Props) {
  const styles = usePersonRowStyles();
  const { orvin } = useCircleColors();
  return (
    <View style={styles.row}>
      <Avatar photo={photo} size={photoSize} isOnline={isOnline} showsOffline={showsOffline} />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
          {isOrvin && <Icon name="sparkles" size={15} color={orvin} />}
        </View>
        {children}
      </View>
      {end}
    </View>
  );
}

type CardProps = {
  onPress: () => void;
  onLongPress?: () => void;
  children: ReactNode;
};

/** A row to press, on a surface of its own. */
export function PressableCard({ onPress, onLongPress, children }: CardProps) {
  const styles = usePersonRowStyles();
  return (
    <Pressable
      onPress={onPress}
      onLongPress={onLongPress}
      delayLongPress={350}
      role="button"
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

const createPersonRowStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    texts: { flex: 1, minWidth: 0, gap: spacing.xs },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs + 2 },
    name: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.base,
      fontWeight: fontWeight.semibold,
    },
    card: {
      marginHorizontal: spacing.lg,
      marginBottom: spacing.sm,
      padding: spacing.md,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    pressed: { opacity: 0.7 },
  });

const usePersonRowStyles = makeStyles(createPersonRowStyles);
