import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useI18n } from '../i18n';
import { photoOfWidth } from '../platform/mediaAddress';
import { useTheme } from './theme';

const DEFAULT_PHOTO = require('../../assets/images/avatar/default_avatar.png');
const DEFAULT_GROUP = require('../../assets/images/avatar/group_default.png');

type Props = {
  /** A complete address (see `getPhotoUrl`). */
  photo: string | null | undefined;
  size?: number;
  isGroup?: boolean;
  /** Shows a dot for people who are there; left out where presence isn't known. */
  isOnline?: boolean;
  /** Gives people who aren't there a muted dot. */
  showsOffline?: boolean;
};

/** A person's or a group's photo; the neutral picture while there is none, or it can't be loaded. */
export function Avatar({ photo, size = 48, isGroup = false, isOnline, showsOffline }: Props) {
  const { theme } = useTheme();
  const { t } = useI18n();
  const [failed, setFailed] = useState<string | null>(null);
  const source =
    photo && photo !== failed
      ? { uri: photoOfWidth(photo, size) }
      : isGroup
        ? DEFAULT_GROUP
        : DEFAULT_PHOTO;
  const dot = Math.max(10, Math.round(size * 0.26));
  return (
    <View style={{ width: size, height: size }}>
      <Image
        source={source}
        resizeMethod="resize"
        onError={() => photo && setFailed(photo)}
        style={{
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: theme.colors.surface2,
        }}
      />
      {(isOnline || showsOffline) && (
        <View
          {...(isOnline && { role: 'img', 'aria-label': t('common.labels.online') })}
          style={[
            styles.dot,
            {
              width: dot,
              height: dot,
              borderRadius: dot / 2,
              backgroundColor: isOnline ? theme.colors.success : theme.colors.textSecondary,
              borderColor: theme.colors.bgDark,
            },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { position: 'absolute', right: 0, bottom: 0, borderWidth: 2 },
});
