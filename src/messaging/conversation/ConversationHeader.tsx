import { useNavigation } from '@react-navigation/native';
import { Image, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { getPhotoUrl, photoOfWidth } from '../../platform/mediaAddress';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { openRoute } from '../../ui/navigation/navigate';
import { usePageHeading } from '../../ui/page/usePageHeading';
import { useTheme } from '../../ui/theme';
import { useThreadStyles } from '../thread/threadStyles';
import type { Contact } from './frameMessage';

/** Who the conversation is with, and the ways to call them. */
export function ConversationHeader({ contact }: { contact: Contact }) {
  const styles = useThreadStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { top, left, right } = useSafeAreaInsets();
  const navigation = useNavigation();
  const heading = usePageHeading(contact.name);
  const photo = getPhotoUrl(contact.photo);
  const call = {
    userId: contact.id,
    userName: contact.name,
    userAvatar: contact.photo,
    isIncoming: false,
  };
  return (
    <View
      style={[styles.directHeader, { paddingTop: top, marginLeft: left, marginRight: right }]}
      role="banner"
    >
      <HeaderButton
        icon="chevron-back"
        size={24}
        label={t('common.labels.back')}
        onPress={() => navigation.goBack()}
      />
      <View style={styles.directHeaderCenter}>
        {photo ? (
          <Image source={{ uri: photoOfWidth(photo, 36) }} style={styles.directHeaderAvatar} />
        ) : (
          <View style={[styles.directHeaderAvatar, styles.directHeaderAvatarPlaceholder]}>
            <Icon name="person" size={18} color={theme.colors.textMuted} />
          </View>
        )}
        <Text {...heading} style={styles.directHeaderTitle} numberOfLines={1} role="heading">
          {contact.name}
        </Text>
      </View>
      {/* A link may lead to nobody. */}
      {!!contact.name && (
        <>
          <HeaderButton
            icon="call"
            size={22}
            label={t('common.labels.audioCall')}
            onPress={() => openRoute('AudioCall', { ...call, mediaType: 'audio' })}
          />
          <HeaderButton
            icon="videocam"
            size={24}
            label={t('common.labels.videoCall')}
            onPress={() => openRoute('VideoCall', { ...call, mediaType: 'video' })}
          />
        </>
      )}
    </View>
  );
}

type ButtonProps = { icon: IconName; size: number; label: string; onPress: () => void };

function HeaderButton({ icon, size, label, onPress }: ButtonProps) {
  const styles = useThreadStyles();
  const { theme } = useTheme();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.directHeaderBtn, pressed && styles.pressed]}
    >
      <Icon name={icon} size={size} color={theme.colors.primary} />
    </Pressable>
  );
}
