import { type ComponentRef, memo, useLayoutEffect, useRef, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import { Icon } from '../../ui/icons/Icon';
import { useTheme } from '../../ui/theme';
import { useFeed } from '../feed/feed';
import { stripHtmlTags } from '../realTexts';
import type { RealZone } from '../records';
import { MediaButton, ON_PICTURE } from './MediaButton';
import { useCardWidth } from './useCardWidth';
import { TextOnlyZone, ZoneText } from './ZoneText';

const TALLEST = 400;
const WITHOUT_PICTURE = 250;
/** How much of a slide has to show before it counts as the current one. */
const MOSTLY = 0.6;

/** One zone of a multi-Real: its slides to leaf through, and the words that belong to them. */
export const ZoneCarousel = memo(function ZoneCarousel({ zone }: { zone: RealZone }) {
  return zone.slides?.length ? (
    <Slides zone={zone} slides={zone.slides} />
  ) : (
    <TextOnlyZone zone={zone} />
  );
});

function Slides({ zone, slides }: { zone: RealZone; slides: NonNullable<RealZone['slides']> }) {
  const { t } = useI18n();
  const { theme } = useTheme();
  const { panels, places } = useFeed();
  const width = useCardWidth();
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  const [current, setCurrent] = useState(() => places.get(zone.id_zone) ?? 0);

  // The list may have dropped the card meanwhile; the reader finds the slide where they left it.
  useLayoutEffect(() => {
    const place = places.get(zone.id_zone);
    if (place) pager.current?.scrollTo({ x: place * width, animated: false });
  }, [places, zone.id_zone, width]);

  const follow = (offset: number) => {
    const nearest = Math.round(offset / width);
    if (nearest === current || 1 - Math.abs(offset / width - nearest) < MOSTLY) return;
    places.set(zone.id_zone, nearest);
    setCurrent(nearest);
  };
  const open = (address: string) => panels.set({ zoom: { address } });

  const slide = slides[current];
  const address = getAbsoluteMediaUrl(slide?.image_url);
  const hasPictures = slides.some(({ image_url }) => image_url);
  const height = hasPictures ? Math.min(width, TALLEST) : WITHOUT_PICTURE;
  return (
    <View>
      <View style={[styles.frame, { width }]}>
        <ScrollView
          ref={pager}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
          style={{ width, height }}
        >
          {slides.map(({ id_slide, image_url, text }) => {
            const picture = getAbsoluteMediaUrl(image_url);
            const size = { width, height };
            return picture ? (
              <Pressable key={id_slide} onPress={() => open(picture)} tabIndex={-1}>
                <Image
                  source={{ uri: picture }}
                  resizeMode="cover"
                  resizeMethod="resize"
                  accessible
                  aria-label={stripHtmlTags(text) || t('common.labels.photo')}
                  style={[size, { backgroundColor: theme.colors.surface2 }]}
                />
              </Pressable>
            ) : (
              <View
                key={id_slide}
                style={[size, styles.missing, { backgroundColor: theme.colors.surface2 }]}
              >
                <Icon name="image-outline" size={48} color={theme.colors.textSecondary} />
              </View>
            );
          })}
        </ScrollView>
        {address && (
          <MediaButton
            icon="expand"
            label={t('screens.reals.zoom')}
            onPress={() => open(address)}
          />
        )}
        {slides.length > 1 && (
          <>
            <View style={styles.counter}>
              <Text style={styles.count}>{`${current + 1}/${slides.length}`}</Text>
            </View>
            <View style={styles.dots}>
              {slides.map(({ id_slide }, index) => (
                <Pressable
                  key={id_slide}
                  onPress={() => pager.current?.scrollTo({ x: index * width, animated: true })}
                  role="button"
                  aria-label={`${index + 1}/${slides.length}`}
                  aria-current={index === current}
                  style={styles.dotArea}
                >
                  <View style={[styles.dot, index === current && styles.currentDot]} />
                </Pressable>
              ))}
            </View>
          </>
        )}
      </View>
      <ZoneText title={zone.title} text={slide?.text || zone.text} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'center' },
  missing: { alignItems: 'center', justifyContent: 'center' },
  counter: {
    position: 'absolute',
    top: 12,
    right: 12,
    height: 28,
    paddingHorizontal: 12,
    borderRadius: 14,
    justifyContent: 'center',
    backgroundColor: ON_PICTURE,
  },
  count: {
    color: '#fff',
    fontSize: 14,
    lineHeight: 18,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
  },
  dots: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 56,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    pointerEvents: 'box-none',
    backgroundImage: 'linear-gradient(to bottom, rgba(0, 0, 0, 0), rgba(0, 0, 0, 0.45))',
  },
  dotArea: { paddingVertical: 14, paddingHorizontal: 4 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255, 255, 255, 0.65)' },
  currentDot: { width: 20, backgroundColor: '#fff' },
});
