import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type TextKey, useI18n } from '../../i18n';
import type { CircleId } from '../../server/contracts/contacts';
import { AppBackground } from '../../ui/AppBackground';
import { CountBadge } from '../../ui/CountBadge';
import { Icon, type IconName } from '../../ui/icons/Icon';
import type { TalkRoutes } from '../../ui/navigation/routes';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { usePageHeading } from '../../ui/page/usePageHeading';
import { Card } from '../../ui/rows/Card';
import { Heading } from '../../ui/rows/Heading';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { ChatSettingsPanel } from './settings/ChatSettingsPanel';
import { useChatSettingsPanel } from './settings/useChatSettingsPanel';
import { useContactsBadge } from './useContactsBadge';

const CIRCLES: { circleType: CircleId; label: TextKey; icon: IconName }[] = [
  { circleType: 1, label: 'screens.talk.circles.friends', icon: 'people' },
  { circleType: 2, label: 'screens.talk.circles.family', icon: 'home' },
  { circleType: 3, label: 'screens.talk.circles.work', icon: 'briefcase' },
];

/** The door to everything people say to each other. */
export function TalkScreen() {
  const styles = useHubStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { top } = useSafeAreaInsets();
  const room = useRoomBelow();
  const navigation = useNavigation<NativeStackNavigationProp<TalkRoutes, 'TalkHub'>>();
  const heading = usePageHeading(t('screens.talk.title'));
  const badge = useContactsBadge();
  const panel = useChatSettingsPanel();
  return (
    <AppBackground>
      <ScrollView
        role="main"
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: top + 16, paddingBottom: room }]}
      >
        <Card style={styles.titleCard}>
          <View style={styles.titles}>
            <Text {...heading} style={styles.title} role="heading">
              {t('screens.talk.title')}
            </Text>
            <Text style={styles.subtitle}>{t('screens.talk.hubSubtitle')}</Text>
          </View>
          <Icon name="chatbubbles-outline" size={32} color={theme.colors.primary} />
        </Card>

        <Heading title={t('screens.talk.mainActions')} />
        <SectionCard>
          <ListRow
            icon="people"
            title={t('screens.talk.menu.contacts')}
            subtitle={t('screens.talk.menu.contactsDesc')}
            end={<CountBadge count={badge} />}
            onPress={() => navigation.navigate('AllContacts')}
            opens
          />
          <ListRow
            icon="people-circle"
            title={t('screens.talk.menu.groups')}
            subtitle={t('screens.talk.menu.groupsDesc')}
            onPress={() => navigation.navigate('GroupList')}
            opens
          />
          <ListRow
            icon="settings"
            title={t('screens.talk.menu.settings')}
            subtitle={t('screens.talk.menu.settingsDesc')}
            onPress={panel.openChatSettings}
            opens
          />
        </SectionCard>

        <Heading title={t('screens.talk.quickAccess')} />
        <Card style={styles.tiles}>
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
        </Card>
      </ScrollView>
      <ChatSettingsPanel panel={panel} />
    </AppBackground>
  );
}

type TileProps = { icon: IconName; label: string; onPress: () => void };

function QuickTile({ icon, label, onPress }: TileProps) {
  const styles = useHubStyles();
  const { theme } = useTheme();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={styles.disc}>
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
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
    },
    titleCard: { flexDirection: 'row', alignItems: 'center' },
    titles: { flex: 1, gap: spacing.xs },
    title: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
    },
    subtitle: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    tiles: { flexDirection: 'row', gap: 0, padding: spacing.xs },
    tile: {
      flex: 1,
      minWidth: 0,
      minHeight: 88,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs + 2,
      paddingHorizontal: 2,
    },
    disc: {
      width: 44,
      height: 44,
      borderRadius: 22,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    tileLabel: {
      color: colors.text,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
      textAlign: 'center',
    },
    pressed: { opacity: 0.75 },
  });

const useHubStyles = makeStyles(createHubStyles);
