import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type TextKey, useI18n } from '../../i18n';
import type { CircleId } from '../../server/contracts/contacts';
import { AppBackground } from '../../ui/AppBackground';
import { CountBadge } from '../../ui/CountBadge';
import { Icon, type IconName } from '../../ui/icons/Icon';
import type { TalkRoutes } from '../../ui/navigation/routes';
import { usePageHeading } from '../../ui/page/usePageHeading';
import { FOOTER_HEIGHT } from '../../ui/ScrollVisibility';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { ChatSettingsPanel } from './settings/ChatSettingsPanel';
import { useChatSettingsPanel } from './settings/useChatSettingsPanel';
import { useTalkStyles } from './talkStyles';
import { useContactsBadge } from './useContactsBadge';

const CIRCLES: { circleType: CircleId; label: TextKey; icon: IconName }[] = [
  { circleType: 1, label: 'screens.talk.circles.friends', icon: 'people' },
  { circleType: 2, label: 'screens.talk.circles.family', icon: 'home' },
  { circleType: 3, label: 'screens.talk.circles.work', icon: 'briefcase' },
];

/** Small phones see the whole hub without scrolling; tall ones get larger rows. */
const useRowHeight = () => Math.min(88, Math.max(66, useWindowDimensions().height * 0.096));

/** The door to everything people say to each other. */
export function TalkScreen() {
  const shared = useTalkStyles();
  const styles = useHubStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation<NativeStackNavigationProp<TalkRoutes, 'TalkHub'>>();
  const heading = usePageHeading(t('screens.talk.title'));
  const badge = useContactsBadge();
  const panel = useChatSettingsPanel();
  return (
    <AppBackground>
      <ScrollView
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: top + theme.spacing.lg }]}
      >
        <View style={[shared.card, styles.titleCard]}>
          <View style={shared.texts}>
            <Text {...heading} style={styles.title} role="heading">
              {t('screens.talk.title')}
            </Text>
            <Text style={styles.subtitle}>{t('screens.talk.hubSubtitle')}</Text>
          </View>
          <Icon name="chatbubbles-outline" size={32} color={theme.colors.primary} />
        </View>

        <Text style={shared.section} role="heading" aria-level={2}>
          {t('screens.talk.mainActions')}
        </Text>
        <View style={shared.card}>
          <MenuEntry
            icon="people"
            label={t('screens.talk.menu.contacts')}
            description={t('screens.talk.menu.contactsDesc')}
            badge={badge}
            onPress={() => navigation.navigate('AllContacts')}
          />
          <View style={shared.ruled} />
          <MenuEntry
            icon="people-circle"
            label={t('screens.talk.menu.groups')}
            description={t('screens.talk.menu.groupsDesc')}
            onPress={() => navigation.navigate('GroupList')}
          />
          <View style={shared.ruled} />
          <MenuEntry
            icon="settings"
            label={t('screens.talk.menu.settings')}
            description={t('screens.talk.menu.settingsDesc')}
            onPress={panel.openChatSettings}
          />
        </View>

        <Text style={shared.section} role="heading" aria-level={2}>
          {t('screens.talk.quickAccess')}
        </Text>
        <View style={[shared.card, styles.tiles]}>
          {CIRCLES.map(({ circleType, label, icon }) => (
            <QuickTile
              key={circleType}
              icon={icon}
              label={t(label)}
              onPress={() =>
                navigation.navigate('ContactList', { circleType, circleLabel: t(label) })
              }
            />
          ))}
          <QuickTile
            icon="add-circle"
            label={t('screens.talk.newGroup')}
            onPress={() => navigation.navigate('CreateGroup', {})}
          />
        </View>
      </ScrollView>
      <ChatSettingsPanel panel={panel} />
    </AppBackground>
  );
}

type EntryProps = {
  icon: IconName;
  label: string;
  description: string;
  badge?: number;
  onPress: () => void;
};

function MenuEntry({ icon, label, description, badge = 0, onPress }: EntryProps) {
  const shared = useTalkStyles();
  const { theme } = useTheme();
  const minHeight = useRowHeight();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      style={({ pressed }) => [shared.row, { minHeight }, pressed && shared.pressed]}
    >
      <View style={shared.disc}>
        <Icon name={icon} size={22} color={theme.colors.primary} />
      </View>
      <View style={shared.texts}>
        <Text style={shared.title} numberOfLines={1}>
          {label}
        </Text>
        <Text style={shared.note} numberOfLines={1}>
          {description}
        </Text>
      </View>
      <CountBadge count={badge} />
      <Icon name="chevron-forward" size={18} color={theme.colors.textSecondary} />
    </Pressable>
  );
}

type TileProps = { icon: IconName; label: string; onPress: () => void };

function QuickTile({ icon, label, onPress }: TileProps) {
  const shared = useTalkStyles();
  const styles = useHubStyles();
  const { theme } = useTheme();
  const minHeight = useRowHeight() * 1.3;
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.tile, { minHeight }, pressed && shared.pressed]}
    >
      <View style={shared.disc}>
        <Icon name={icon} size={22} color={theme.colors.primary} />
      </View>
      <Text style={styles.tileLabel} numberOfLines={2}>
        {label}
      </Text>
    </Pressable>
  );
}

const createHubStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    content: {
      width: '100%',
      maxWidth: 560,
      alignSelf: 'center',
      paddingHorizontal: spacing.lg,
      paddingBottom: FOOTER_HEIGHT + spacing.lg,
    },
    titleCard: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
    title: { color: colors.text, fontSize: fontSize.xxl, fontWeight: fontWeight.bold },
    subtitle: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    tiles: { flexDirection: 'row', paddingVertical: spacing.xs, paddingHorizontal: spacing.xs },
    tile: {
      flex: 1,
      minWidth: 0,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: 2,
    },
    tileLabel: {
      color: colors.text,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.medium,
      textAlign: 'center',
    },
  });

const useHubStyles = makeStyles(createHubStyles);
