import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getAbsoluteMediaUrl, photoOfWidth } from '../../platform/mediaAddress';
import { Icon } from '../../ui/icons/Icon';
import { Moving } from '../../ui/motion/Moving';
import { track } from '../../ui/motion/track';
import { useTheme } from '../../ui/theme';
import type { VideoEffects } from './useVideoEffects';

const RISES = {
  y: track(12, [{ to: 0, ms: 200 }]),
  opacity: track(0, [{ to: 1, ms: 200 }]),
};

type Props = { effects: VideoEffects; onClose: () => void };

/** Floats above a call's controls. */
export function EffectsPanel({ effects, onClose }: Props) {
  const { t } = useI18n();
  const { masks, backgrounds, choice, choose, isLoading, isDrawn } = effects;
  return (
    <Moving moves={RISES} style={styles.panel}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {t('screens.call.effects')}
        </Text>
        <Pressable
          role="button"
          aria-label={t('common.close')}
          onPress={onClose}
          hitSlop={6}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        >
          <Icon name="close" size={18} color="#fff" />
        </Pressable>
      </View>
      {isDrawn === false && <Text style={styles.note}>{t('screens.call.noEffects')}</Text>}
      {isLoading ? (
        <Text style={styles.note}>{t('screens.call.loadingEffects')}</Text>
      ) : (
        <>
          <Choice
            title={t('screens.call.backgrounds')}
            items={backgrounds.map(({ id_background, nom_background, url_background }) => ({
              id: id_background,
              name: nom_background,
              picture: url_background,
            }))}
            chosen={choice.id_background}
            onChoose={(id_background) => choose({ id_background })}
          />
          <Choice
            title={t('screens.call.masks')}
            items={masks.map(({ id_mask, nom_mask, url_mask }) => ({
              id: id_mask,
              name: nom_mask,
              picture: url_mask,
            }))}
            chosen={choice.id_mask}
            isWhole
            onChoose={(id_mask) => choose({ id_mask })}
          />
        </>
      )}
    </Moving>
  );
}

type ChoiceProps = {
  title: string;
  items: { id: number; name: string; picture: string }[];
  chosen: number | null;
  /** Shows pictures whole instead of filling their frame. */
  isWhole?: boolean;
  onChoose: (id: number | null) => void;
};

function Choice({ title, items, chosen, isWhole, onChoose }: ChoiceProps) {
  const { t } = useI18n();
  return (
    <View role="radiogroup" aria-label={title}>
      <Text style={styles.section}>{title}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        <Chip name={t('screens.call.none')} isChosen={!chosen} onPress={() => onChoose(null)} />
        {items.map(({ id, name, picture }) => (
          <Chip
            key={id}
            name={name}
            picture={picture}
            isWhole={isWhole}
            isChosen={id === chosen}
            onPress={() => onChoose(id)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

type ChipProps = {
  name: string;
  picture?: string;
  isWhole?: boolean;
  isChosen: boolean;
  onPress: () => void;
};

function Chip({ name, picture, isWhole, isChosen, onPress }: ChipProps) {
  const { colors } = useTheme().theme;
  const address = getAbsoluteMediaUrl(picture);
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
    >
      <View style={[styles.frame, isChosen && { borderColor: colors.primary }]}>
        {address ? (
          <Image
            source={{ uri: photoOfWidth(address, FRAME.width) }}
            resizeMode={isWhole ? 'contain' : 'cover'}
            style={styles.picture}
          />
        ) : (
          <Icon name="ban-outline" size={26} color="#c3cad6" />
        )}
      </View>
      <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
        {name}
      </Text>
    </Pressable>
  );
}

const FRAME = { width: 66, height: 56 };

/** Dark in both themes, as the call below it. */
const styles = StyleSheet.create({
  panel: {
    marginHorizontal: 12,
    marginBottom: 12,
    paddingVertical: 14,
    gap: 10,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.1)',
    backgroundColor: 'rgba(18, 21, 27, 0.94)',
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  title: { flex: 1, color: '#fff', fontSize: 18, fontWeight: '700' },
  close: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  note: { paddingHorizontal: 16, color: '#c3cad6', fontSize: 13, lineHeight: 18 },
  section: {
    paddingHorizontal: 16,
    paddingBottom: 6,
    color: '#9aa4b5',
    fontSize: 12,
    fontWeight: '600',
    letterSpacing: 0.8,
    textTransform: 'uppercase',
  },
  chips: { gap: 10, paddingHorizontal: 14 },
  chip: { width: FRAME.width + 4, alignItems: 'center', gap: 4 },
  frame: {
    width: FRAME.width + 4,
    height: FRAME.height + 4,
    padding: 0,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 14,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.06)',
  },
  picture: { width: '100%', height: '100%' },
  name: { maxWidth: '100%', color: '#c3cad6', fontSize: 12, fontWeight: '500' },
  chosenName: { color: '#fff' },
  pressed: { opacity: 0.75 },
});
