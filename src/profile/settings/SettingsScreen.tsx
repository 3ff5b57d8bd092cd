import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import { refreshMessageSounds } from '../../messaging/refreshMessageSounds';
import { MEDIA_BASE } from '../../platform/config';
import { openAddress } from '../../platform/links';
import { EMOJI_FONT } from '../../ui/icons/emojiFont';
import type { ProfileRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { makeStyles, type Theme } from '../../ui/theme';
import { AboutCard } from './AboutCard';
import { AccountCard } from './AccountCard';
import { DevicesCard } from './DevicesCard';
import { LanguageDialog } from './LanguageDialog';
import { NotificationsCard } from './NotificationsCard';
import { PermissionsSettingsModal } from './PermissionsSettingsModal';
import { ThemeCard } from './ThemeCard';

export function SettingsScreen() {
  const styles = useSettingsStyles();
  const { t, languageInfo } = useI18n();
  const navigation = useNavigation<NativeStackNavigationProp<ProfileRoutes, 'Settings'>>();
  const [sheet, setSheet] = useState<'language' | 'permissions' | null>(null);
  const close = () => setSheet(null);
  useEffect(() => void refreshMessageSounds(), []);
  return (
    <Page title={t('settings.title')} end={null}>
      <SectionCard title={t('settings.language.title')} icon="language-outline">
        <ListRow
          title={t('settings.language.select')}
          end={
            <Text style={styles.language}>
              <Text style={EMOJI_FONT}>{languageInfo.flagEmoji}</Text>
              {`  ${languageInfo.nativeName}`}
            </Text>
          }
          onPress={() => setSheet('language')}
          opens
        />
      </SectionCard>
      <DevicesCard />
      <ThemeCard />
      <SectionCard title={t('settings.permissions.title')} icon="key-outline">
        <ListRow
          title={t('settings.permissions.subtitle')}
          onPress={() => setSheet('permissions')}
          opens
        />
      </SectionCard>
      <NotificationsCard />
      <SectionCard title={t('settings.privacy.title')} icon="shield-outline">
        <ListRow
          title={t('settings.privacy.title')}
          onPress={() => navigation.navigate('Privacy')}
          opens
        />
        <ListRow
          title={t('settings.about.privacy')}
          onPress={() => void openAddress(`${MEDIA_BASE}/privacy`)}
          opens
        />
      </SectionCard>
      <SectionCard title={t('settings.reals.title')} icon="film-outline">
        <ListRow
          title={t('settings.reals.blockedCreators')}
          onPress={() => navigation.navigate('BlockedCreators')}
          opens
        />
        <ListRow
          title={t('settings.reals.hiddenPosts')}
          onPress={() => navigation.navigate('HiddenPosts')}
          opens
        />
      </SectionCard>
      <AboutCard />
      <AccountCard />
      <LanguageDialog visible={sheet === 'language'} onClose={close} />
      <PermissionsSettingsModal visible={sheet === 'permissions'} onClose={close} />
    </Page>
  );
}

const createSettingsStyles = ({ colors, fontSize }: Theme) =>
  StyleSheet.create({
    language: { color: colors.textMuted, fontSize: fontSize.base, lineHeight: 22 },
  });

const useSettingsStyles = makeStyles(createSettingsStyles);
