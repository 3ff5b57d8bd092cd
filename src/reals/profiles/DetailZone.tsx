import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import type { RealZone } from '../records';
import { cleanZoneText } from './zoneText';

/** One zone of a post on somebody's page. */
export function DetailZone({ zone }: { zone: RealZone }) {
  const styles = useDetailZoneStyles();
  const { t } = useI18n();
  const { title, text, slides = [] } = zone;
  const width = Math.min(useWindowDimensions().width, 640) - 32;
  const [current, setCurrent] = useState(0);
  const caption = slides[current]?.text;
  return (
    <View style={styles.zone}>
      {!!title && <Text style={styles.title}>{title}</Text>}
      {slides.length > 0 && (
        <ScrollView
          horizontal
          pagingEnabled
          decelerationRate="fast"
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) =>
            setCurrent(Math.round(nativeEvent.contentOffset.x / width))
          }
        >
          {slides.map(({ id_slide, image_url, hearts = 0, text: words }) => {
            const address = getAbsoluteMediaUrl(image_url);
            return (
              <View key={id_slide} style={[styles.slide, { width }]}>
                {address && (
                  <Image
                    source={{ uri: address }}
                    resizeMode="contain"
                    accessible
                    aria-label={words || t('common.labels.photo')}
                    style={styles.picture}
                  />
                )}
                <View style={styles.hearts}>
                  <Icon name="heart" size={14} color="#ef4444" />
                  <Text style={styles.heartCount}>{hearts}</Text>
                </View>
              </View>
            );
          })}
        </ScrollView>
      )}
      {slides.length > 1 && (
        <View style={styles.dots} aria-hidden>
          {slides.map(({ id_slide }, index) => (
            <View key={id_slide} style={[styles.dot, index === current && styles.currentDot]} />
          ))}
        </View>
      )}
      {!!text && <Text style={styles.text}>{cleanZoneText(text)}</Text>}
      {!!caption && <Text style={styles.caption}>{caption}</Text>}
    </View>
  );
}

const createDetailZoneStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    zone: {
      overflow: 'hidden',
      marginBottom: spacing.md,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: isDark ? colors.bgInput : colors.white,
    },
    title: {
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.md,
      borderBottomWidth: 1,
      borderBottomColor: colors.borderLight,
      backgroundColor: colors.primaryAlpha(0.1),
      color: colors.text,
      fontSize: 15,
      lineHeight: 20,
      fontWeight: fontWeight.bold,
    },
    slide: { height: 260 },
    picture: { width: '100%', height: 260 },
    hearts: {
      position: 'absolute',
      right: 12,
      bottom: 12,
      height: 28,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 10,
      borderRadius: 14,
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    heartCount: { color: '#fff', fontSize: fontSize.sm, fontVariant: ['tabular-nums'] },
    dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, paddingVertical: spacing.md },
    dot: {
      width: 6,
      height: 6,
      borderRadius: 3,
      backgroundColor: isDark ? 'rgba(255, 255, 255, 0.3)' : 'rgba(0, 0, 0, 0.2)',
    },
    currentDot: { width: 16, backgroundColor: colors.primaryDark },
    text: {
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 22,
    },
    caption: {
      paddingHorizontal: spacing.lg,
      paddingBottom: spacing.md,
      color: colors.textSecondary,
      fontSize: 13,
      lineHeight: 18,
      fontStyle: 'italic',
    },
  });

const useDetailZoneStyles = makeStyles(createDetailZoneStyles);
