import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { useAurora } from '../kit/aurora';
import { AuroraGradient } from '../kit/Gradient';
import { GoldCircle } from '../kit/LiveButtons';
import { PEGI, ROOM_TYPES, type StudioForm } from './form';

type Props = {
  form: StudioForm;
  change: (fields: Partial<StudioForm>) => void;
  isStarting: boolean;
  onGoLive: () => void;
  onFlip: () => void;
  onClose: () => void;
};

/** What a live is called, for whom it is, and the button that starts it, over one's own picture. */
export function SetupView({ form, change, isStarting, onGoLive, onFlip, onClose }: Props) {
  const { t } = useI18n();
  const aurora = useAurora();
  return (
    <KeyboardRoom style={styles.view}>
      <View style={styles.shade} />
      <View style={styles.head}>
        <GoldCircle icon="chevron-back" label={t('vayLive.cancel')} onPress={onClose} />
        <Text role="heading" aria-level={1} style={styles.title}>
          {t('vayLive.studio.header')}
        </Text>
        <GoldCircle
          icon="camera-reverse"
          label={t('vayLive.studio.rail.camera')}
          onPress={onFlip}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Field
          icon="pencil"
          label={t('vayLive.studio.titlePh')}
          value={form.title}
          onChange={(title) => change({ title })}
          maxLength={120}
        />
        <Text style={styles.label}>{t('vayLive.studio.roomType')}</Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bleed}>
          <View role="radiogroup" aria-label={t('vayLive.studio.roomType')} style={styles.row}>
            {ROOM_TYPES.map((type) => (
              <Pressable
                key={type}
                role="radio"
                aria-checked={type === form.roomType}
                onPress={() => change({ roomType: type })}
                style={[styles.chip, { borderColor: aurora.hairline }]}
              >
                {type === form.roomType && <AuroraGradient />}
                <Text style={styles.chipText}>{t(`vayLive.studio.roomTypes.${type}`)}</Text>
              </Pressable>
            ))}
          </View>
        </ScrollView>
        <Text style={styles.label}>{t('vayLive.studio.pegi')}</Text>
        <View role="radiogroup" aria-label={t('vayLive.studio.pegi')} style={styles.tiles}>
          {PEGI.map(({ id, label, colors, ink }) => (
            <Pressable
              key={id}
              role="radio"
              aria-checked={id === form.pegi}
              aria-label={`PEGI ${label}`}
              onPress={() => change({ pegi: id })}
              style={[styles.tile, id === form.pegi && styles.chosen]}
            >
              <AuroraGradient colors={colors} direction="vertical" />
              <Text style={[styles.tileSign, { color: ink }]}>{label}</Text>
              <Text style={[styles.tileText, { color: ink }]}>PEGI</Text>
            </Pressable>
          ))}
        </View>
        <Text style={styles.label}>{t('vayLive.studio.visibility')}</Text>
        <View
          role="radiogroup"
          aria-label={t('vayLive.studio.visibility')}
          style={[styles.access, { backgroundColor: aurora.glassStrong }]}
        >
          {(['public', 'private'] as const).map((access) => (
            <Pressable
              key={access}
              role="radio"
              aria-checked={access === form.access}
              onPress={() => change({ access })}
              style={styles.half}
            >
              {access === form.access && <AuroraGradient />}
              <Icon
                name={access === 'public' ? 'globe-outline' : 'lock-closed-outline'}
                size={18}
                color="#f8fafc"
              />
              <Text style={styles.chipText}>{t(`vayLive.studio.${access}`)}</Text>
            </Pressable>
          ))}
        </View>
        {form.access === 'private' && (
          <Field
            icon="key-outline"
            label={t('vayLive.studio.passwordPh')}
            value={form.password}
            onChange={(password) => change({ password })}
            maxLength={100}
          />
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Button title={t('vayLive.studio.goNow')} busy={isStarting} onPress={onGoLive} />
      </View>
    </KeyboardRoom>
  );
}

type FieldProps = {
  icon: IconName;
  label: string;
  value: string;
  onChange: (text: string) => void;
  maxLength: number;
};

function Field({ icon, label, value, onChange, maxLength }: FieldProps) {
  const { glassStrong, hairline, muted } = useAurora();
  return (
    <View style={[styles.field, { backgroundColor: glassStrong, borderColor: hairline }]}>
      <Icon name={icon} size={18} color={muted} />
      <TextInput
        aria-label={label}
        placeholder={label}
        placeholderTextColor={muted}
        value={value}
        onChangeText={onChange}
        maxLength={maxLength}
        autoComplete="off"
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { ...StyleSheet.absoluteFill },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(2,6,23,0.62)' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  title: { flex: 1, color: '#f8fafc', fontSize: 18, fontWeight: '700' },
  form: { paddingHorizontal: 16, paddingBottom: 24, gap: 12 },
  label: { color: '#f8fafc', fontSize: 14, fontWeight: '600', marginTop: 8 },
  bleed: { marginHorizontal: -16 },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  chip: {
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderRadius: 22,
    borderWidth: 1,
    overflow: 'hidden',
    backgroundColor: 'rgba(15,23,42,0.8)',
  },
  chipText: { color: '#fff', fontSize: 14, fontWeight: '600' },
  tiles: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    maxWidth: 60,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'transparent',
    overflow: 'hidden',
  },
  chosen: { borderColor: '#fff' },
  tileSign: { fontSize: 20, fontWeight: '800', lineHeight: 22 },
  tileText: { fontSize: 10, fontWeight: '700' },
  access: { flexDirection: 'row', borderRadius: 24, padding: 4 },
  half: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 48,
    paddingHorizontal: 16,
    borderRadius: 24,
    borderWidth: 1,
  },
  input: { flex: 1, height: 46, padding: 0, color: '#f8fafc', fontSize: 16, outlineWidth: 0 },
  foot: { padding: 16 },
});
