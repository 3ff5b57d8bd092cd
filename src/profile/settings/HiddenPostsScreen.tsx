import { Image, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getAbsoluteMediaUrl, photoOfWidth } from '../../platform/mediaAddress';
import { RealsApi } from '../../reals/RealsApi';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { ModerationList } from './ModerationList';

/** Posts that one has hidden from the feed. */
export function HiddenPostsScreen() {
  const { t } = useI18n();
  const fetchHiddenPosts = async () =>
    ((await RealsApi.read('hidden_posts')).hidden_posts ?? []).map((post) => ({
      id: post.id_real,
      title: post.title || t('settings.hiddenPosts.untitledPost'),
      subtitle: post.author_name || t('settings.hiddenPosts.unknownAuthor'),
      date: post.hidden_at,
      picture: <Thumbnail address={getAbsoluteMediaUrl(post.image_url || post.video_url)} />,
    }));
  return (
    <ModerationList
      title={t('settings.hiddenPosts.title')}
      dateLabel={t('settings.hiddenPosts.hiddenOn')}
      actionTitle={t('settings.hiddenPosts.unhide')}
      empty={{
        icon: 'eye-outline',
        title: t('settings.hiddenPosts.emptyTitle'),
        text: t('settings.hiddenPosts.emptyText'),
      }}
      load={fetchHiddenPosts}
      undo={(id_real) => RealsApi.write('unhide_post', { id_real })}
    />
  );
}

/** The glyph shows where there is no picture, or where it can't be drawn. */
function Thumbnail({ address }: { address: string | null }) {
  const styles = useThumbnailStyles();
  const { theme } = useTheme();
  return (
    <View style={styles.frame}>
      <Icon name="videocam" size={24} color={theme.colors.textSecondary} />
      {address && <Image source={{ uri: photoOfWidth(address, 60) }} style={styles.picture} />}
    </View>
  );
}

const createThumbnailStyles = ({ colors, borderRadius }: Theme) =>
  StyleSheet.create({
    frame: {
      width: 60,
      height: 80,
      marginVertical: 4,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: borderRadius.md,
      overflow: 'hidden',
      backgroundColor: colors.surface2,
    },
    picture: { ...StyleSheet.absoluteFill, width: 60, height: 80 },
  });

const useThumbnailStyles = makeStyles(createThumbnailStyles);
