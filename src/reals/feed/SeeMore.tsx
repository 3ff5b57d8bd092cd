import { Pressable, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';

/** Under a text that is cut off. */
export function SeeMore({ onPress }: { onPress: () => void }) {
  const styles = useSeeMoreStyles();
  const { t } = useI18n();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      style={({ pressed }) => [styles.more, pressed && styles.pressed]}
    >
      <Text style={styles.text}>{t('screens.reals.actions.showMore')}</Text>
      <Icon name="expand" size={14} style={styles.text} />
    </Pressable>
  );
}

const createSeeMoreStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    more: {
      minHeight: 44,
      marginVertical: -9,
      alignSelf: 'flex-start',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
    },
    text: { color: colors.primary, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    pressed: { opacity: 0.75 },
  });

const useSeeMoreStyles = makeStyles(createSeeMoreStyles);
