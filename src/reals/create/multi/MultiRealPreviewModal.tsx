import { useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  Image,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { ChipRow } from '../../../ui/ChipRow';
import { Icon } from '../../../ui/icons/Icon';
import { Layer } from '../../../ui/layers/Layer';
import { RoundButton } from '../../../ui/RoundButton';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { countSlides, type MultiRealZoneDraft } from './multiRealDraft';
import { useZoneSwipe } from './useZoneSwipe';

type Props = {
  visible: boolean;
  onClose: () => void;
  onPublish?: () => void;
  title: string;
  description: string;
  zones: readonly MultiRealZoneDraft[];
  isSubmitting?: boolean;
};

/** The draft as a reader would see it: one zone and one slide at a time. */
export function MultiRealPreviewModal(props: Props) {
  const { t } = useI18n();
  const { visible, onClose, zones } = props;
  // Here, so that the reader's place stays while the preview is closed.
  const [place, setPlace] = useState({ zone: 0, slide: 0 });
  if (!countSlides(zones)) return null;
  return (
    <Layer
      visible={visible}
      onClose={onClose}
      label={t('screens.multiReal.preview.title')}
      animation="slide"
    >
      <Preview {...props} place={place} setPlace={setPlace} />
    </Layer>
  );
}

type Place = { zone: number; slide: number };

type PreviewProps = Props & { place: Place; setPlace: (place: Place) => void };

function Preview({
  onClose,
  onPublish,
  title,
  description,
  zones,
  isSubmitting = false,
  place,
  setPlace,
}: PreviewProps) {
  const styles = useMultiRealPreviewStyles();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const showZone = (zone: number) => setPlace({ zone, slide: 0 });
  const { offset, handlers } = useZoneSwipe(place.zone, zones.length - 1, showZone);
  const zone = zones[place.zone];
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom + 12 }]}>
      <View style={styles.head}>
        <RoundButton icon="close" label={t('common.close')} onPress={onClose} />
        <Text style={styles.heading} role="heading">
          {t('screens.multiReal.preview.title')}
        </Text>
        <View style={styles.end} />
      </View>
      <ChipRow
        chips={zones.map(({ slides }, index) => ({
          value: index,
          label: t('screens.multiReal.preview.zone', { n: index + 1 }),
          count: slides.length,
        }))}
        selected={place.zone}
        onSelect={(index) => zones[index]?.slides.length && showZone(index)}
      />
      <Animated.View
        {...handlers}
        style={[styles.content, { transform: [{ translateX: offset }] }]}
      >
        {zone && <Zone zone={zone} place={place} setPlace={setPlace} />}
      </Animated.View>
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
        {!!description && (
          <Text style={styles.text} numberOfLines={3}>
            {description}
          </Text>
        )}
      </View>
      <View style={styles.hint}>
        <Icon name="swap-horizontal" size={16} style={styles.text} />
        <Text style={styles.text}>{t('screens.multiReal.preview.swipeHint')}</Text>
      </View>
      <View style={styles.foot}>
        {onPublish && (
          <Button
            icon="cloud-upload-outline"
            title={t('screens.multiReal.form.publishBtn')}
            onPress={onPublish}
            busy={isSubmitting}
          />
        )}
        <Button kind="quiet" title={t('common.buttons.close')} onPress={onClose} />
      </View>
    </View>
  );
}

type ZoneProps = { zone: MultiRealZoneDraft; place: Place; setPlace: (place: Place) => void };

function Zone({ zone, place, setPlace }: ZoneProps) {
  const styles = useMultiRealPreviewStyles();
  const { slides, title, text } = zone;
  const { t } = useI18n();
  const slide = slides[place.slide];
  const show = (index: number) => setPlace({ ...place, slide: index });
  return (
    <>
      {!!title && <Text style={styles.zoneTitle}>{title}</Text>}
      {!!text && (
        <Text style={styles.text} numberOfLines={3}>
          {text}
        </Text>
      )}
      {slide && (
        <View>
          <Picture key={slide.uri} uri={slide.uri} label={slide.text} />
          {place.slide > 0 && (
            <View style={[styles.arrow, styles.back]}>
              <RoundButton
                icon="chevron-back"
                label={t('screens.multiReal.preview.previous')}
                onPress={() => show(place.slide - 1)}
              />
            </View>
          )}
          {place.slide < slides.length - 1 && (
            <View style={[styles.arrow, styles.forward]}>
              <RoundButton
                icon="chevron-forward"
                label={t('screens.multiReal.preview.next')}
                onPress={() => show(place.slide + 1)}
              />
            </View>
          )}
        </View>
      )}
      {!!slide?.text && <Text style={styles.caption}>{slide.text}</Text>}
      {slides.length > 1 && (
        <View style={styles.dots}>
          {slides.map(({ uri }, index) => (
            <Pressable
              key={uri}
              onPress={() => show(index)}
              role="button"
              aria-label={`${index + 1}/${slides.length}`}
              aria-current={index === place.slide}
              style={styles.dotArea}
            >
              <View style={[styles.dot, index === place.slide && styles.currentDot]} />
            </Pressable>
          ))}
        </View>
      )}
    </>
  );
}

function Picture({ uri, label }: { uri: string; label: string }) {
  const styles = useMultiRealPreviewStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { width, height } = useWindowDimensions();
  const [isLoading, setLoading] = useState(true);
  return (
    <View style={{ width: width - 2 * theme.spacing.lg, height: height * 0.45 }}>
      <Image
        source={{ uri }}
        resizeMode="contain"
        resizeMethod="resize"
        accessible
        aria-label={label || t('common.labels.photo')}
        onLoadEnd={() => setLoading(false)}
        style={styles.picture}
      />
      {isLoading && (
        <View style={styles.loading}>
          <ActivityIndicator size="large" color={theme.colors.primary} />
        </View>
      )}
    </View>
  );
}

const createMultiRealPreviewStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, overflow: 'hidden', backgroundColor: colors.bgDark },
    head: {
      height: 60,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.lg,
    },
    heading: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    end: { width: 44 },
    content: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
    },
    zoneTitle: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    picture: { width: '100%', height: '100%', borderRadius: 12 },
    loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    arrow: { position: 'absolute', top: '50%', marginTop: -22 },
    back: { left: 4 },
    forward: { right: 4 },
    caption: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      textAlign: 'center',
    },
    dots: { flexDirection: 'row' },
    dotArea: { paddingVertical: 14, paddingHorizontal: 5 },
    dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.textDisabled },
    currentDot: { width: 12, backgroundColor: colors.primary },
    texts: { paddingHorizontal: spacing.lg, gap: 2 },
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
    },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    hint: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingVertical: spacing.sm,
    },
    foot: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  });

export const useMultiRealPreviewStyles = makeStyles(createMultiRealPreviewStyles);
