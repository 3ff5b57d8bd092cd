import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { circleNameLabel } from '../../../contacts/circles';
import { useI18n } from '../../../i18n';
import { openAddress } from '../../../platform/links';
import { getAbsoluteMediaUrl, isYouTubeUrl } from '../../../platform/mediaAddress';
import { Avatar } from '../../../ui/Avatar';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { useFeed } from '../../feed/feed';
import { PlayBadge } from '../../media/YouTubeMedia';
import { thumbnailOf, watchPageOf, youTubeId } from '../../media/youTube';
import { resolvePhotoUrl, stripHtmlTags } from '../../realTexts';
import { type Real, type RealZone, zonesOf } from '../../records';
import { type PanelProps, usePanel } from '../usePanel';
import { FullPage } from './FullPage';

/** One post to look at in peace, as it was when it was opened. */
export function FocusMode({ visible, onClose }: PanelProps) {
  const { t } = useI18n();
  const real = usePanel('focus');
  return (
    <FullPage
      visible={visible}
      onClose={onClose}
      title={t('screens.reals.title')}
      foot={{ title: t('common.buttons.close'), icon: 'close-circle-outline', kind: 'quiet' }}
    >
      {real && <Content real={real} />}
    </FullPage>
  );
}

function Content({ real }: { real: Real }) {
  const styles = useFocusModeStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const title = stripHtmlTags(real.titre_real);
  const description = stripHtmlTags(real.description_real);
  const zones = zonesOf(real);
  return (
    <>
      <View style={styles.author}>
        <Avatar photo={resolvePhotoUrl(real.author_photo_url)} size={44} />
        <View style={styles.names}>
          <Text style={styles.name}>{real.author_name}</Text>
          {!!real.circle_name && (
            <Text style={styles.small}>{circleNameLabel(t, real.circle_name)}</Text>
          )}
        </View>
      </View>
      {!!title && <Text style={styles.title}>{title}</Text>}
      {zones ? (
        zones.map((zone) => <Zone key={zone.id_zone} zone={zone} />)
      ) : (
        <Medium real={real} />
      )}
      {!!description && <Text style={styles.text}>{description}</Text>}
      {!!real.categorie_real && (
        <View style={styles.badge}>
          <Text style={styles.small}>{`#${real.categorie_real}`}</Text>
        </View>
      )}
      <View style={styles.counts}>
        <Icon name="heart" size={20} color={theme.colors.like} />
        <Text style={styles.text}>{real.likes_count}</Text>
        <Icon name="chatbubble" size={18} color={theme.colors.textSecondary} />
        <Text style={styles.text}>{real.comments_count}</Text>
      </View>
    </>
  );
}

function Zone({ zone }: { zone: RealZone }) {
  const styles = useFocusModeStyles();
  const title = stripHtmlTags(zone.title);
  const text = stripHtmlTags(zone.text);
  return (
    <View style={styles.zone}>
      {!!title && <Text style={styles.name}>{title}</Text>}
      {zone.slides?.map(({ id_slide, image_url, text: words }) => {
        const address = getAbsoluteMediaUrl(image_url);
        const caption = stripHtmlTags(words);
        return (
          <View key={id_slide} style={styles.slide}>
            {address && <Picture address={address} ratio={4 / 3} label={caption} />}
            {!!caption && <Text style={styles.text}>{caption}</Text>}
          </View>
        );
      })}
      {!!text && <Text style={styles.text}>{text}</Text>}
    </View>
  );
}

function Medium({ real }: { real: Real }) {
  const styles = useFocusModeStyles();
  const { t } = useI18n();
  const { panels } = useFeed();
  const picture = getAbsoluteMediaUrl(real.image_url);
  if (!isYouTubeUrl(real.video_url))
    return picture && <Picture address={picture} ratio={1} label={real.titre_real} />;
  const id = youTubeId(real.video_url);
  return (
    <>
      <Pressable
        onPress={() => id && panels.set({ youTube: { id } })}
        role="button"
        aria-label={`YouTube: ${real.titre_real}`}
        style={[styles.picture, styles.video]}
      >
        {id && (
          <Image
            source={{ uri: thumbnailOf(id) }}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
          />
        )}
        <PlayBadge size={80} />
      </Pressable>
      <Button
        kind="quiet"
        icon="logo-youtube"
        title={t('screens.reals.goToYouTube')}
        onPress={() => id && void openAddress(watchPageOf(id))}
      />
    </>
  );
}

function Picture({ address, ratio, label }: { address: string; ratio: number; label: string }) {
  const styles = useFocusModeStyles();
  const { t } = useI18n();
  return (
    <Image
      source={{ uri: address }}
      resizeMode="contain"
      accessible
      aria-label={label || t('common.labels.photo')}
      style={[styles.picture, { aspectRatio: ratio }]}
    />
  );
}

const createFocusModeStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    author: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    names: { flex: 1 },
    name: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    small: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
    title: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
    },
    text: { color: colors.textMuted, fontSize: fontSize.base, lineHeight: 24 },
    zone: { gap: spacing.md },
    slide: { gap: spacing.sm },
    picture: { width: '100%', borderRadius: borderRadius.lg, backgroundColor: colors.surface2 },
    video: {
      aspectRatio: 16 / 9,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: '#000',
    },
    badge: {
      alignSelf: 'flex-start',
      paddingHorizontal: spacing.md,
      paddingVertical: 6,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    counts: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      marginBottom: 100,
    },
  });

const useFocusModeStyles = makeStyles(createFocusModeStyles);
