import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../i18n';
import { Icon } from './icons/Icon';
import { usePageHeading } from './page/usePageHeading';
import { makeStyles, type Theme, useTheme } from './theme';

/** The plain bar of a screen that was opened from another one: the way back, and a title. */
export function StackHeader({ title }: { title: string }) {
  const styles = useStackHeaderStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const heading = usePageHeading(title);
  return (
    <View style={[styles.bar, { paddingTop: top }]} role="banner">
      <Pressable
        onPress={() => navigation.goBack()}
        role="button"
        aria-label={t('common.labels.back')}
        style={({ pressed }) => [styles.back, pressed && styles.pressed]}
      >
        <Icon name="chevron-back" size={24} color={theme.colors.primary} />
      </Pressable>
      <Text {...heading} style={styles.title} numberOfLines={1} role="heading">
        {title}
      </Text>
    </View>
  );
}

const createStackHeaderStyles = ({ colors, spacing, fontWeight }: Theme) =>
  StyleSheet.create({
    bar: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.xs,
      borderBottomWidth: 1,
      borderBottomColor: colors.primary,
      backgroundColor: colors.bgHeader,
    },
    back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },
    title: { flex: 1, color: colors.text, fontSize: 18, fontWeight: fontWeight.bold },
  });

const useStackHeaderStyles = makeStyles(createStackHeaderStyles);
