import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { usePageHeading } from '../../../ui/page/usePageHeading';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { readableOn } from '../../../ui/theme/readableOn';

type Action = { icon: IconName; label: string; onPress: () => void };

type Props = {
  title: string;
  actions: readonly Action[];
  /** Lets the group's picture through. */
  ground?: string | undefined;
};

/** The group's name and what can be done there, in the group's own accent. */
export function GroupHeader({ title, actions, ground }: Props) {
  const styles = useGroupHeaderStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const navigation = useNavigation();
  const { top, left, right } = useSafeAreaInsets();
  const heading = usePageHeading(title);
  const { ownBubble, primary } = theme.colors;
  return (
    <View
      style={[
        styles.bar,
        { paddingTop: top, paddingLeft: left + 4, paddingRight: right + 8 },
        !!ground && { backgroundColor: ground },
      ]}
      role="banner"
    >
      <Pressable
        onPress={() => navigation.goBack()}
        role="button"
        aria-label={t('common.labels.back')}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
      >
        <Icon name="chevron-back" size={24} color={primary} />
      </Pressable>
      <Text {...heading} style={styles.title} numberOfLines={1} role="heading">
        {title}
      </Text>
      {actions.map(({ icon, label, onPress }) => (
        <Pressable
          key={label}
          onPress={onPress}
          role="button"
          aria-label={label}
          style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        >
          <View style={styles.face}>
            <Icon name={icon} size={19} color={readableOn(ownBubble)} />
          </View>
        </Pressable>
      ))}
    </View>
  );
}

const createGroupHeaderStyles = ({ colors, fontWeight }: Theme) =>
  StyleSheet.create({
    bar: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: 1,
      borderBottomColor: colors.primary,
      backgroundColor: colors.bgHeader,
    },
    touch: { width: 42, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },
    title: {
      flex: 1,
      minWidth: 0,
      marginRight: 4,
      color: colors.primary,
      fontSize: 15,
      fontWeight: fontWeight.bold,
    },
    face: {
      width: 34,
      height: 34,
      borderRadius: 11,
      borderWidth: 1,
      borderColor: 'rgba(255, 255, 255, 0.35)',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.ownBubble,
    },
  });

const useGroupHeaderStyles = makeStyles(createGroupHeaderStyles);
