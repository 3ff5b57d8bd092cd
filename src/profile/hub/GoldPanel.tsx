import { ImageBackground, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import type { ProfileRecord } from '../../server/contracts/profile';
import { Icon } from '../../ui/icons/Icon';
import { RoundFace } from '../../ui/RoundFace';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

/** The panel is dark in both themes. */
export const GOLD_GROUND = '#0B0E15';
export const ON_GOLD_GROUND = '#EEF1F6';

/** How much of the screen's lower end it takes; the footer covers most of that. */
const DOCKED_HEIGHT = 150;
/** What the footer rises by above a tall system bar. */
const FOOTER_ROOM_BELOW = 24;

export const useDockedHeight = () =>
  DOCKED_HEIGHT + Math.max(0, useSafeAreaInsets().bottom - FOOTER_ROOM_BELOW);

type Props = { profile: ProfileRecord; onOpen: () => void };

/** Plan and referral code, above the footer; all of it opens the rest. */
export function GoldPanel({ profile: { subscription, affiliation }, onOpen }: Props) {
  const styles = useGoldPanelStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const height = useDockedHeight();
  const facts = [
    { label: t('screens.profile.subscription.title'), value: subscription?.name ?? '–' },
    {
      label: t('screens.profile.affiliation.title'),
      value: affiliation?.code || t('screens.profile.affiliation.noCode'),
    },
  ];
  return (
    <View style={[styles.panel, { height }]}>
      <ImageBackground
        source={theme.assets.backgrounds.card}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
        imageStyle={styles.picture}
      />
      <Pressable
        onPress={onOpen}
        role="button"
        aria-expanded={false}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        {facts.map(({ label, value }) => (
          <View key={label} style={styles.fact}>
            <Text style={styles.label} numberOfLines={1}>
              {label}
            </Text>
            <Text style={styles.value} numberOfLines={1}>
              {value}
            </Text>
          </View>
        ))}
        <RoundFace size={36}>
          <Icon name="chevron-up" size={16} color={theme.assets.colors.keypadIcon} />
        </RoundFace>
      </Pressable>
    </View>
  );
}

const createGoldPanelStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    panel: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 0,
      overflow: 'hidden',
      borderTopLeftRadius: borderRadius.xxl,
      borderTopRightRadius: borderRadius.xxl,
      borderTopWidth: 1.5,
      borderColor: `${colors.brandGold}99`,
      backgroundColor: GOLD_GROUND,
    },
    picture: { width: '100%', height: '100%' },
    row: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingTop: 10,
      paddingHorizontal: spacing.lg,
    },
    pressed: { opacity: 0.75 },
    fact: {
      flex: 1,
      minWidth: 0,
      minHeight: 46,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: `${colors.brandGold}1F`,
    },
    label: {
      color: colors.brandGold,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
    },
    value: {
      color: ON_GOLD_GROUND,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.bold,
    },
  });

const useGoldPanelStyles = makeStyles(createGoldPanelStyles);
