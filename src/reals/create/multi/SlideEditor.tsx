import { useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { WorkDialog } from '../../../ui/layers/WorkDialog';
import { TextField } from '../../../ui/TextField';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import type { MultiRealSlideDraft } from './multiRealDraft';

type Props = {
  slide: MultiRealSlideDraft;
  position: number;
  totalSlides: number;
  onTextChange: (text: string) => void;
  onDelete: () => void;
  /** Absent where there is no neighbour to change places with. */
  onMoveUp?: () => void;
  onMoveDown?: () => void;
};

const LONGEST_CAPTION = 500;

/** One picture of a zone, with what can be done to it. */
export function SlideEditor({
  slide,
  position,
  totalSlides,
  onTextChange,
  onDelete,
  onMoveUp,
  onMoveDown,
}: Props) {
  const styles = useSlideEditorStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [image, setImage] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [hasCaption, setCaption] = useState(false);
  const [isAsking, setAsking] = useState(false);
  return (
    <View style={styles.card}>
      <View style={styles.imageArea}>
        {image === 'failed' ? (
          <>
            <Icon name="image-outline" size={32} color={theme.colors.textSecondary} />
            <Text style={styles.small}>{t('screens.multiReal.slides.loadError')}</Text>
          </>
        ) : (
          <Image
            source={{ uri: slide.uri }}
            resizeMode="cover"
            resizeMethod="resize"
            accessible
            aria-label={slide.text || t('common.labels.photo')}
            onLoad={() => setImage('loaded')}
            onError={() => setImage('failed')}
            style={styles.image}
          />
        )}
        {image === 'loading' && (
          <View style={styles.loading}>
            <ActivityIndicator color={theme.colors.primary} />
          </View>
        )}
        <View style={[styles.badge, styles.place]}>
          <Text style={styles.badgeText}>{`${position}/${totalSlides}`}</Text>
        </View>
        {slide.isNew && (
          <View style={[styles.badge, styles.new]}>
            <Text style={styles.badgeText}>{t('screens.multiReal.slides.new')}</Text>
          </View>
        )}
      </View>
      <View style={styles.buttons}>
        <SlideButton
          icon="chevron-back"
          label={t('screens.multiReal.slides.moveBack')}
          onPress={onMoveUp}
        />
        <SlideButton
          icon="chevron-forward"
          label={t('screens.multiReal.slides.moveOn')}
          onPress={onMoveDown}
        />
        <SlideButton
          icon="text"
          label={t('screens.multiReal.slides.textPlaceholder')}
          isOn={hasCaption}
          onPress={() => setCaption(!hasCaption)}
        />
        <SlideButton
          icon="trash-outline"
          label={t('screens.multiReal.slides.deleteTitle')}
          isDestructive
          onPress={() => setAsking(true)}
        />
      </View>
      {hasCaption && (
        <TextField
          label={t('screens.multiReal.slides.textPlaceholder')}
          hideLabel
          placeholder={t('screens.multiReal.slides.textPlaceholder')}
          value={slide.text}
          onChangeText={onTextChange}
          maxLength={LONGEST_CAPTION}
          hasCount
          multiline
          numberOfLines={2}
        />
      )}
      <WorkDialog
        visible={isAsking}
        onClose={() => setAsking(false)}
        title={t('screens.multiReal.slides.deleteTitle')}
        text={t('screens.multiReal.slides.deleteConfirm')}
        cancelTitle={t('common.buttons.cancel')}
        action={{
          title: t('common.buttons.delete'),
          kind: 'danger',
          onPress: async () => {
            setAsking(false);
            onDelete();
          },
        }}
      />
    </View>
  );
}

type ButtonProps = {
  icon: IconName;
  label: string;
  onPress?: () => void;
  isOn?: boolean;
  isDestructive?: boolean;
};

function SlideButton({ icon, label, onPress, isOn, isDestructive }: ButtonProps) {
  const styles = useSlideEditorStyles();
  return (
    <Pressable
      onPress={onPress}
      disabled={!onPress}
      role="button"
      aria-label={label}
      aria-disabled={!onPress}
      aria-expanded={isOn}
      style={({ pressed }) => [
        styles.button,
        isOn && styles.on,
        isDestructive && styles.destructive,
        !onPress && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      <Icon
        name={icon}
        size={18}
        style={isDestructive ? styles.destructiveGlyph : isOn ? styles.onGlyph : styles.glyph}
      />
    </Pressable>
  );
}

const createSlideEditorStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: { width: 196, gap: spacing.sm },
    imageArea: {
      width: '100%',
      height: 220,
      borderRadius: 12,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      backgroundColor: colors.surface2,
    },
    image: { width: '100%', height: '100%' },
    loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    small: { color: colors.textSecondary, fontSize: fontSize.sm, textAlign: 'center' },
    badge: {
      position: 'absolute',
      top: 8,
      height: 24,
      justifyContent: 'center',
      paddingHorizontal: 10,
      borderRadius: 12,
    },
    place: { left: 8, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
    new: { right: 8, backgroundColor: '#15803d' },
    badgeText: {
      color: '#fff',
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    buttons: { flexDirection: 'row', gap: 4 },
    button: {
      flex: 1,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 22,
      backgroundColor: colors.surface2,
    },
    on: { backgroundColor: colors.primaryAlpha(0.18) },
    destructive: { backgroundColor: colors.errorAlpha(0.12) },
    disabled: { opacity: 0.35 },
    pressed: { opacity: 0.75 },
    glyph: { color: colors.textMuted },
    onGlyph: { color: colors.primary },
    destructiveGlyph: { color: isDark ? colors.errorLight : colors.errorDark },
  });

export const useSlideEditorStyles = makeStyles(createSlideEditorStyles);
