import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { makeStyles, type Theme } from '../../ui/theme';
import { useFeed } from '../feed/feed';
import { SeeMore } from '../feed/SeeMore';
import { ShortText } from '../feed/ShortText';
import { stripHtmlTags } from '../realTexts';
import type { RealZone } from '../records';

/** Longer captions have more to read than the two lines that show. */
const LONGEST = 100;

/** The words under the slides; the slide in view brings its own. */
export function ZoneText({ title, text }: { title?: string; text?: string }) {
  const styles = useZoneTextStyles();
  const { t } = useI18n();
  const { panels } = useFeed();
  const shownTitle = stripHtmlTags(title);
  const shownText = stripHtmlTags(text);
  if (!shownTitle && !shownText) return null;
  return (
    <View style={styles.texts}>
      {!!shownTitle && <Text style={styles.title}>{shownTitle}</Text>}
      {!!shownText && (
        <Text style={styles.text} numberOfLines={2}>
          {shownText}
        </Text>
      )}
      {shownText.length > LONGEST && (
        <SeeMore
          onPress={() =>
            panels.set({
              reader: { title: shownTitle || t('screens.reals.readFullText'), text: shownText },
            })
          }
        />
      )}
    </View>
  );
}

/** A zone without slides. */
export function TextOnlyZone({ zone }: { zone: RealZone }) {
  const styles = useZoneTextStyles();
  const { panels } = useFeed();
  const title = stripHtmlTags(zone.title);
  const text = stripHtmlTags(zone.text);
  return (
    <View style={styles.texts}>
      {!!title && <Text style={styles.title}>{title}</Text>}
      {!!text && (
        <ShortText
          name={`zone ${zone.id_zone}`}
          text={text}
          style={styles.text}
          onMore={() => panels.set({ reader: { title, text } })}
        />
      )}
    </View>
  );
}

const createZoneTextStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    texts: { paddingHorizontal: spacing.lg, paddingTop: spacing.md, gap: 2 },
    title: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
  });

const useZoneTextStyles = makeStyles(createZoneTextStyles);
