import { useEffect, useState } from 'react';
import {
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../i18n';
import { openAddress } from '../../platform/links';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import { formatDay, readTime } from '../../ui/format/dates';
import { Icon } from '../../ui/icons/Icon';
import { Layer } from '../../ui/layers/Layer';
import { ContentState } from '../../ui/loading/ContentState';
import { failureText } from '../../ui/loading/failureText';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { thumbnailOf, watchPageOf, youTubeId } from '../media/youTube';
import { RealsApi } from '../RealsApi';
import type { Real, RealZone } from '../records';
import { categoryLabel } from './categoryLabel';
import { DetailZone } from './DetailZone';

type Props = { real: Real | null; onClose: () => void };

/** One post of somebody's page, to look at. */
export function RealDetail({ real, onClose }: Props) {
  const shown = useLastValue(real);
  return (
    <Layer visible={!!real} onClose={onClose} label={shown?.titre_real}>
      {shown && <Detail key={shown.id_real} real={shown} onClose={onClose} />}
    </Layer>
  );
}

function Detail({ real, onClose }: { real: Real; onClose: () => void }) {
  const styles = useRealDetailStyles();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const created = readTime(real.date_creation);
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.bar}>
        <RoundButton icon="close" label={t('common.close')} onPress={onClose} size={40} />
      </View>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 32 }]}>
        <View style={styles.chips}>
          {!!real.categorie_real && <Chip text={categoryLabel(t, real.categorie_real)} />}
          {!!real.is_multi && <Chip text="Multi Real" />}
        </View>
        <Text style={styles.title} role="heading">
          {real.titre_real}
        </Text>
        {real.is_multi ? <Zones id_real={real.id_real} /> : <Medium real={real} />}
        <View style={styles.counts}>
          <Icon name="heart" size={18} style={styles.heart} />
          <Text style={styles.count}>{real.likes_count}</Text>
          <Icon name="chatbubble-outline" size={18} style={styles.glyph} />
          <Text style={styles.count}>{real.comments_count}</Text>
          <Icon name="eye-outline" size={18} style={styles.glyph} />
          <Text style={styles.count}>{real.views_count}</Text>
        </View>
        {created !== null && <Text style={styles.date}>{formatDay(created)}</Text>}
      </ScrollView>
    </View>
  );
}

function Chip({ text }: { text: string }) {
  const styles = useRealDetailStyles();
  return (
    <View style={styles.chip}>
      <Text style={styles.chipText}>{text}</Text>
    </View>
  );
}

function Medium({ real }: { real: Real }) {
  const styles = useRealDetailStyles();
  const { t } = useI18n();
  const width = useWindowDimensions().width - 32;
  const size = [styles.picture, { height: Math.min(width, 608) }];
  const video = youTubeId(real.video_url);
  const image = getAbsoluteMediaUrl(real.image_url);
  return (
    <>
      {video ? (
        <Pressable
          onPress={() => void openAddress(watchPageOf(video))}
          role="link"
          aria-label={`YouTube: ${real.titre_real}`}
        >
          <Image source={{ uri: thumbnailOf(video) }} resizeMode="cover" style={size} />
          <View style={styles.play}>
            <View style={styles.playDisc}>
              <Icon name="play" size={26} color="#fff" />
            </View>
          </View>
        </Pressable>
      ) : (
        image && (
          <Image
            source={{ uri: image }}
            resizeMode="cover"
            accessible
            aria-label={t('common.labels.photo')}
            style={size}
          />
        )
      )}
      {!!real.description_real && <Text style={styles.text}>{real.description_real}</Text>}
    </>
  );
}

function Zones({ id_real }: { id_real: number }) {
  const styles = useRealDetailStyles();
  const { t } = useI18n();
  const [detailZones, setZones] = useState<readonly RealZone[] | 'loading'>('loading');
  useEffect(() => {
    let isCurrent = true;
    RealsApi.read('multi_details', { id_real }).then(
      // Older servers answer it under another name.
      (answer) => {
        const { real, multi_real } = answer as typeof answer & { multi_real?: typeof answer.real };
        if (isCurrent) setZones((real ?? multi_real)?.zones ?? []);
      },
      (failure: unknown) => {
        console.error('Error loading multi-real:', failureText(failure, ''));
        if (isCurrent) setZones([]);
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [id_real]);

  if (detailZones === 'loading')
    return (
      <View style={styles.waiting}>
        <ContentState state="loading" />
      </View>
    );
  if (!detailZones.length)
    return <Text style={styles.nothing}>{t('screens.userProfile.noContent')}</Text>;
  return detailZones.map((zone) => <DetailZone key={zone.id_zone} zone={zone} />);
}

const createRealDetailStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: isDark ? colors.bgModal : colors.white },
    bar: {
      alignItems: 'flex-end',
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
      borderBottomWidth: 1,
      borderBottomColor: colors.borderLight,
    },
    content: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      gap: spacing.md,
      padding: spacing.lg,
    },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    chip: {
      paddingHorizontal: spacing.md,
      paddingVertical: 6,
      borderRadius: 14,
      backgroundColor: colors.primaryAlpha(isDark ? 0.28 : 0.18),
    },
    chipText: {
      color: isDark ? colors.primaryLight : colors.primaryDark,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    title: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 28,
      fontWeight: fontWeight.bold,
    },
    picture: { width: '100%', borderRadius: 12, backgroundColor: colors.surface2 },
    play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    playDisc: {
      width: 56,
      height: 56,
      borderRadius: 28,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.55)',
    },
    text: { color: colors.textMuted, fontSize: 15, lineHeight: 24 },
    counts: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingTop: spacing.md,
      borderTopWidth: 1,
      borderTopColor: colors.borderLight,
    },
    heart: { color: '#ef4444' },
    glyph: { marginLeft: spacing.md, color: colors.textMuted },
    count: { color: colors.textMuted, fontSize: fontSize.md, fontVariant: ['tabular-nums'] },
    date: { color: colors.textSecondary, fontSize: fontSize.md },
    waiting: { paddingVertical: 40 },
    nothing: {
      paddingVertical: 40,
      color: colors.textSecondary,
      fontSize: fontSize.base,
      textAlign: 'center',
    },
  });

const useRealDetailStyles = makeStyles(createRealDetailStyles);
