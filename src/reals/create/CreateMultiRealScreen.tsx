import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Alert, StyleSheet, Text, View } from 'react-native';
import { circleNameLabel } from '../../contacts/circles';
import { useI18n } from '../../i18n';
import { chooseStoryPhoto } from '../../platform/picker';
import { makeSmaller } from '../../platform/picture';
import { Button } from '../../ui/Button';
import { ChipRow } from '../../ui/ChipRow';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { ContentState } from '../../ui/loading/ContentState';
import { failureText } from '../../ui/loading/failureText';
import { useSlowly } from '../../ui/loading/useSlowly';
import { ProgressBar } from '../../ui/media/ProgressBar';
import { Page } from '../../ui/page/Page';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { Segments } from '../../ui/Segments';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';
import { RealsApi } from '../RealsApi';
import { FormSection } from './FormSection';
import { InfoCard } from './InfoCard';
import { LimitPage } from './LimitPage';
import { MultiRealPreviewModal } from './multi/MultiRealPreviewModal';
import {
  countSlides,
  EMPTY_DRAFT,
  formOf,
  MAX_SLIDES,
  MAX_TOTAL_SLIDES,
  type MultiRealDraft,
  type MultiRealZoneDraft,
  withSlide,
} from './multi/multiRealDraft';
import { ZoneEditor } from './multi/ZoneEditor';
import { REAL_CATEGORIES } from './realCategories';
import { LONGEST_DESCRIPTION, LONGEST_TITLE } from './realForm';
import { readLimits, useCreation } from './useCreation';
import { usePublishing } from './usePublishing';

/** Composes a post of up to three zones with three pictures each. */
export function CreateMultiRealScreen() {
  const { t } = useI18n();
  const { limits, isLoading, circles } = useCreation();
  const isSlow = useSlowly(isLoading);
  if (isLoading)
    return (
      <Page title={t('screens.multiReal.title')} end={null} isList>
        {isSlow && <ContentState state="loading" title={t('common.buttons.loading')} />}
      </Page>
    );
  if (limits && !limits.can_create)
    return <LimitPage form="multiReal" icon="lock-closed-outline" limits={limits} />;
  return <Form circles={circles} hasLimits={!!limits} />;
}

type Errors = Partial<Record<'title' | 'category' | 'slides', string>>;

type FormProps = Pick<ReturnType<typeof useCreation>, 'circles'> & {
  /** Otherwise they are asked for once more before the draft goes out. */
  hasLimits: boolean;
};

function Form({ circles, hasLimits }: FormProps) {
  const styles = useCreateMultiRealStyles();
  const { t } = useI18n();
  const navigation = useNavigation();
  const { publish, isSubmitting, share } = usePublishing();
  const [draft, setDraft] = useState<MultiRealDraft>(EMPTY_DRAFT);
  const [selectedZone, setSelectedZone] = useState(1);
  const [errors, setErrors] = useState<Errors>({});
  const [isPreviewVisible, setPreviewVisible] = useState(false);
  const { zones } = draft;
  const total = countSlides(zones);
  const zone = zones[selectedZone - 1] ?? zones[0];

  const change = (part: Partial<MultiRealDraft>) => {
    if ('title' in part || 'category' in part)
      setErrors({
        ...errors,
        ...('title' in part && { title: undefined }),
        ...('category' in part && { category: undefined }),
      });
    setDraft((before) => ({ ...before, ...part }));
  };
  const changeZone = (part: Partial<MultiRealZoneDraft>) => {
    if (part.slides) setErrors({ ...errors, slides: undefined });
    setDraft((before) => ({
      ...before,
      zones: before.zones.map((one, index) =>
        index === selectedZone - 1 ? { ...one, ...part } : one,
      ) as MultiRealDraft['zones'],
    }));
  };
  const say = (text: string) => Alert.alert(t('common.status.error'), text);

  const handleAddSlide = async () => {
    if (zone.slides.length >= MAX_SLIDES)
      return say(t('screens.multiReal.validation.maxSlidesPerZone'));
    try {
      const file = await chooseStoryPhoto();
      if (file === 'refused') return say(t('screens.multiReal.errors.permissionDenied'));
      if (file) changeZone({ slides: withSlide(zone.slides, file) });
    } catch (failure) {
      console.error('Error picking image:', failureText(failure, ''));
      say(t('screens.multiReal.errors.uploadFailed'));
    }
  };

  const validateForm = (): Errors => ({
    ...(!draft.title.trim() && { title: t('screens.multiReal.validation.titleRequired') }),
    ...(!draft.category && { category: t('screens.createReal.validation.categoryRequired') }),
    ...(!total && { slides: t('screens.multiReal.validation.atLeastOneZone') }),
    ...(total > MAX_TOTAL_SLIDES && { slides: t('screens.multiReal.validation.maxTotalSlides') }),
  });

  const handleSubmit = async () => {
    const found = validateForm();
    setErrors(found);
    if (Object.keys(found).length) return;
    try {
      const isPosted = await publish(JSON.stringify(draft), async (options) => {
        const limits = hasLimits ? null : await readLimits();
        if (limits && !limits.can_create) {
          const { current_count: count, weekly_limit: limit } = limits;
          throw new Error(t('screens.multiReal.limitReached.message', { count, limit }));
        }
        const { send, files, order } = formOf(draft);
        const smaller = await Promise.all(
          Object.entries(files).map(async ([name, file]) => [name, await makeSmaller(file)]),
        );
        return RealsApi.upload('create_multi', send, Object.fromEntries(smaller), {
          ...options,
          order,
        });
      });
      if (!isPosted) return;
      Alert.alert(t('common.status.success'), t('screens.multiReal.success.created'));
      navigation.goBack();
    } catch (failure) {
      const words = failureText(failure, t('screens.multiReal.errors.createFailed'));
      console.error('Error submitting multi-real:', words);
      say(words);
    }
  };

  return (
    <Page
      title={t('screens.multiReal.title')}
      end={null}
      foot={
        <>
          {isSubmitting && <ProgressBar share={share} label={t('screens.media.sending')} />}
          <View style={styles.buttons}>
            <View style={styles.button}>
              <Button
                kind="quiet"
                title={t('screens.multiReal.form.previewBtn')}
                onPress={() => setPreviewVisible(true)}
                disabled={!total}
              />
            </View>
            <View style={styles.mainButton}>
              <Button
                title={t('screens.multiReal.form.publishBtn')}
                onPress={handleSubmit}
                busy={isSubmitting}
              />
            </View>
          </View>
        </>
      }
    >
      <InfoCard icon="images-outline" text={t('screens.multiReal.description')} />
      <View style={styles.fields}>
        <TextField
          label={t('screens.multiReal.form.realTitle')}
          isRequired
          placeholder={t('screens.multiReal.form.realTitlePlaceholder')}
          value={draft.title}
          onChangeText={(title) => change({ title })}
          maxLength={LONGEST_TITLE}
          hasCount
          error={errors.title}
        />
        <TextField
          label={t('screens.multiReal.form.realDescription')}
          placeholder={t('screens.multiReal.form.realDescriptionPlaceholder')}
          value={draft.description}
          onChangeText={(description) => change({ description })}
          maxLength={LONGEST_DESCRIPTION}
          hasCount
          multiline
          numberOfLines={4}
        />
        <FormSection
          title={t('screens.multiReal.form.category')}
          isRequired
          isWide
          error={errors.category}
        >
          <ChipRow
            chips={REAL_CATEGORIES.map(({ id, label }) => ({ value: id as string, label }))}
            selected={draft.category}
            onSelect={(category) => change({ category })}
          />
        </FormSection>
        {circles.length > 0 && (
          <FormSection title={t('screens.multiReal.form.visibility')} isWide>
            <ChipRow
              chips={circles.map(({ id_type_cercle, label, type_cercle }) => ({
                value: id_type_cercle as number,
                label: circleNameLabel(t, label || type_cercle),
              }))}
              selected={draft.circleType}
              onSelect={(circleType) => change({ circleType })}
            />
          </FormSection>
        )}
        <Segments
          label={t('screens.multiReal.title')}
          segments={zones.map(({ slides }, index) => ({
            value: index + 1,
            label: `${t('screens.multiReal.zones.tab', { n: index + 1 })}${slides.length ? ` (${slides.length})` : ''}`,
          }))}
          selected={selectedZone}
          onSelect={setSelectedZone}
        />
        <ZoneEditor
          key={selectedZone}
          zoneIndex={selectedZone}
          {...zone}
          onTitleChange={(title) => changeZone({ title })}
          onTextChange={(text) => changeZone({ text })}
          onSlidesChange={(slides) => changeZone({ slides })}
          onAddSlide={handleAddSlide}
        />
        <ErrorLine text={errors.slides} />
        <SectionCard title={t('screens.multiReal.summary.title')}>
          <ListRow
            title={t('screens.multiReal.summary.totalImages')}
            fact={`${total}/${MAX_TOTAL_SLIDES}`}
          />
          <ListRow
            title={t('screens.multiReal.summary.zonesWithContent')}
            fact={`${zones.filter(({ slides }) => slides.length).length}/${zones.length}`}
          />
        </SectionCard>
        <Text style={styles.notice}>{t('screens.reals.terms.section7.content')}</Text>
      </View>
      <MultiRealPreviewModal
        visible={isPreviewVisible}
        onClose={() => setPreviewVisible(false)}
        onPublish={handleSubmit}
        title={draft.title}
        description={draft.description}
        zones={zones}
        isSubmitting={isSubmitting}
      />
    </Page>
  );
}

const createCreateMultiRealStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    fields: { gap: spacing.lg, paddingTop: spacing.sm },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    button: { flex: 2 },
    mainButton: { flex: 3 },
    notice: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
  });

const useCreateMultiRealStyles = makeStyles(createCreateMultiRealStyles);
