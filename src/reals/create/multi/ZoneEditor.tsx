import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { TextField } from '../../../ui/TextField';
import { makeStyles, type Theme } from '../../../ui/theme';
import { MAX_SLIDES, type MultiRealSlideDraft, movedSlide, withoutSlide } from './multiRealDraft';
import { SlideEditor } from './SlideEditor';

type Props = {
  /** From 1. */
  zoneIndex: number;
  title: string;
  text: string;
  slides: MultiRealSlideDraft[];
  onTitleChange: (title: string) => void;
  onTextChange: (text: string) => void;
  onSlidesChange: (slides: MultiRealSlideDraft[]) => void;
  onAddSlide: () => void;
  maxSlides?: number;
};

/** One zone of a draft: its words, and up to three pictures. */
export function ZoneEditor({
  zoneIndex: n,
  title,
  text,
  slides,
  onTitleChange,
  onTextChange,
  onSlidesChange,
  onAddSlide,
  maxSlides = MAX_SLIDES,
}: Props) {
  const styles = useZoneEditorStyles();
  const { t } = useI18n();
  const changeCaption = (index: number, words: string) =>
    onSlidesChange(
      slides.map((slide, place) => (place === index ? { ...slide, text: words } : slide)),
    );
  return (
    <View style={styles.editor}>
      <View style={styles.head}>
        <Text style={styles.heading} role="heading" aria-level={3}>
          {t('screens.multiReal.zones.tab', { n })}
        </Text>
        <Text style={styles.count}>{`${slides.length}/${maxSlides}`}</Text>
      </View>
      <TextField
        label={t('screens.multiReal.zones.title')}
        placeholder={t('screens.multiReal.zones.titlePlaceholder', { n })}
        value={title}
        onChangeText={onTitleChange}
        maxLength={255}
        hasCount
      />
      <TextField
        label={t('screens.multiReal.zones.text')}
        placeholder={t('screens.multiReal.zones.textPlaceholder')}
        value={text}
        onChangeText={onTextChange}
        maxLength={1000}
        hasCount
        multiline
        numberOfLines={4}
      />
      <Text style={styles.label}>
        {t('screens.multiReal.slides.images', { count: slides.length })}
      </Text>
      {slides.length ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={styles.slides}
        >
          {slides.map((slide, index) => (
            <SlideEditor
              key={slide.uri}
              slide={slide}
              position={index + 1}
              totalSlides={slides.length}
              onTextChange={(words) => changeCaption(index, words)}
              onDelete={() => onSlidesChange(withoutSlide(slides, index))}
              onMoveUp={index > 0 ? () => onSlidesChange(movedSlide(slides, index, -1)) : undefined}
              onMoveDown={
                index < slides.length - 1
                  ? () => onSlidesChange(movedSlide(slides, index, 1))
                  : undefined
              }
            />
          ))}
        </ScrollView>
      ) : (
        <View style={styles.empty}>
          <Icon name="images-outline" size={28} style={styles.emptyText} />
          <Text style={styles.emptyText}>{t('screens.multiReal.slides.noSlides')}</Text>
        </View>
      )}
      {slides.length < maxSlides ? (
        <Button
          kind="quiet"
          icon="add"
          title={t('screens.multiReal.slides.add')}
          onPress={onAddSlide}
        />
      ) : (
        <Text style={styles.notice}>{t('screens.multiReal.slides.max', { max: maxSlides })}</Text>
      )}
    </View>
  );
}

const createZoneEditorStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    editor: {
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    heading: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    count: { color: colors.textSecondary, fontSize: fontSize.md, fontVariant: ['tabular-nums'] },
    label: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    strip: { marginHorizontal: -spacing.lg },
    slides: { gap: spacing.md, paddingHorizontal: spacing.lg },
    empty: {
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.xl,
      borderRadius: 12,
      backgroundColor: colors.surface2,
    },
    emptyText: {
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 20,
      textAlign: 'center',
    },
    notice: { color: colors.textMuted, fontSize: fontSize.md, textAlign: 'center' },
  });

export const useZoneEditorStyles = makeStyles(createZoneEditorStyles);
