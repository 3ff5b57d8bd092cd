import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Alert, StyleSheet, Text, View } from 'react-native';
import { circleNameLabel } from '../../contacts/circles';
import { useI18n } from '../../i18n';
import { takeMedia } from '../../platform/picker';
import { makeSmaller } from '../../platform/picture';
import { Button } from '../../ui/Button';
import { ChipRow } from '../../ui/ChipRow';
import { ContentState } from '../../ui/loading/ContentState';
import { failureText } from '../../ui/loading/failureText';
import { useSlowly } from '../../ui/loading/useSlowly';
import { MediaField } from '../../ui/media/MediaField';
import type { Upload } from '../../ui/media/useUpload';
import type { MainRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { SectionCard } from '../../ui/rows/SectionCard';
import { SwitchRow } from '../../ui/rows/SwitchRow';
import { Segments } from '../../ui/Segments';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';
import { RealsApi } from '../RealsApi';
import { FormSection } from './FormSection';
import { InfoCard } from './InfoCard';
import { LimitPage } from './LimitPage';
import { REAL_CATEGORIES } from './realCategories';
import {
  EMPTY_FORM,
  type FormErrors,
  fieldsOf,
  LONGEST_DESCRIPTION,
  LONGEST_TITLE,
  type RealForm,
  validateForm,
} from './realForm';
import { counterText, useCreation } from './useCreation';
import { usePublishing } from './usePublishing';

/** Publishes a photo, a video, or a video of YouTube. */
export function CreateRealScreen() {
  const { t } = useI18n();
  const { limits, isLoading, circles } = useCreation();
  const form = useRealForm();
  const isSlow = useSlowly(isLoading);
  if (isLoading)
    return (
      <Page title={t('screens.createReal.title')} end={null} isList>
        {isSlow && <ContentState state="loading" />}
      </Page>
    );
  if (limits && !limits.can_create)
    return <LimitPage form="createReal" icon="alert-circle-outline" limits={limits} />;
  return <Form {...form} circles={circles} limits={limits} />;
}

/** The draft, with what the camera brings into it: it may be open before the form stands. */
function useRealForm() {
  const { t } = useI18n();
  const { params } = useRoute() as { params?: MainRoutes['CreateReal'] };
  const [form, setForm] = useState<RealForm>(EMPTY_FORM);
  const change = (part: Partial<RealForm>) => setForm((before) => ({ ...before, ...part }));
  const wasOpened = useRef(false);
  const opensCamera = !!params?.openCamera;
  useEffect(() => {
    if (!opensCamera || wasOpened.current) return;
    wasOpened.current = true;
    takeMedia().then(
      (file) => file && setForm((before) => ({ ...before, mediaFile: file })),
      () => Alert.alert(t('common.status.error'), t('screens.media.cameraError')),
    );
  }, [opensCamera, t]);
  return { form, change };
}

/** Which complaint is settled by a change to which field. */
const SETTLED = {
  title: 'title',
  description: 'description',
  category: 'category',
  mediaMode: 'media',
  mediaFile: 'media',
  youTubeLink: 'media',
} as const satisfies Partial<Record<keyof RealForm, keyof FormErrors>>;

type FormProps = ReturnType<typeof useRealForm> &
  Pick<ReturnType<typeof useCreation>, 'circles' | 'limits'>;

function Form({ form, change: changeForm, circles, limits }: FormProps) {
  const styles = useCreateRealStyles();
  const { t } = useI18n();
  const navigation = useNavigation();
  const { publish, cancel, isSubmitting, share } = usePublishing();
  const [errors, setErrors] = useState<FormErrors>({});

  const change = (part: Partial<RealForm>) => {
    const settled = Object.keys(part).map((field) => SETTLED[field as keyof typeof SETTLED]);
    setErrors({ ...errors, ...Object.fromEntries(settled.map((field) => [field, undefined])) });
    changeForm(part);
  };

  const handleSubmit = async () => {
    const found = validateForm(form);
    setErrors(found);
    if (Object.keys(found).length)
      return Alert.alert(
        t('common.status.error'),
        t('screens.createReal.validation.fillAllFields'),
      );
    const { mediaFile, mediaMode } = form;
    try {
      const isPosted = await publish(JSON.stringify(form), async (options) => {
        const file = mediaMode === 'upload' && mediaFile ? await makeSmaller(mediaFile) : undefined;
        return RealsApi.upload('create', fieldsOf(form), { file_real: file }, options);
      });
      if (!isPosted) return;
      Alert.alert(t('common.status.success'), t('screens.createReal.success.created'), [
        { text: 'OK', onPress: () => navigation.goBack() },
      ]);
    } catch (failure) {
      const words = failureText(failure, t('screens.createReal.errors.submitFailed'));
      console.error('Error creating real:', words);
      Alert.alert(t('common.status.error'), words);
    }
  };

  return (
    <Page
      title={t('screens.createReal.title')}
      end={limits && <Counter text={counterText(limits)} />}
      foot={
        <Button
          icon="paper-plane"
          title={t('screens.createReal.form.publishBtn')}
          onPress={handleSubmit}
          busy={isSubmitting}
        />
      }
    >
      <InfoCard icon="image-outline" text={t('screens.createReal.stepSingle')} />
      <View style={styles.fields}>
        <TextField
          label={t('screens.createReal.form.titleLabel')}
          isRequired
          placeholder={t('screens.createReal.form.titlePlaceholder')}
          value={form.title}
          onChangeText={(title) => change({ title })}
          maxLength={LONGEST_TITLE}
          hasCount
          error={errors.title}
        />
        <FormSection
          title={t('screens.createReal.form.categoryLabel')}
          isRequired
          isWide
          error={errors.category}
        >
          <ChipRow
            chips={REAL_CATEGORIES.map(({ id, label }) => ({ value: id as string, label }))}
            selected={form.category}
            onSelect={(category) => change({ category })}
          />
        </FormSection>
        <TextField
          label={t('screens.createReal.form.descriptionLabel')}
          isRequired
          placeholder={t('screens.createReal.form.descriptionPlaceholder')}
          value={form.description}
          onChangeText={(description) => change({ description })}
          maxLength={LONGEST_DESCRIPTION}
          hasCount
          multiline
          numberOfLines={6}
          error={errors.description}
        />
        <FormSection title={t('screens.createReal.form.visibilityLabel')} isWide>
          <ChipRow
            chips={[
              { value: 0, label: 'Public' },
              ...circles.map(({ id_type_cercle, type_cercle }) => ({
                value: id_type_cercle as number,
                label: circleNameLabel(t, type_cercle),
              })),
            ]}
            selected={form.visibility}
            onSelect={(visibility) => change({ visibility })}
          />
        </FormSection>
        <Media
          form={form}
          change={change}
          error={errors.media}
          share={isSubmitting ? share : null}
          onCancel={cancel}
        />
        <SectionCard>
          <SwitchRow
            icon="notifications-outline"
            label={t('screens.createReal.notifyNetwork')}
            isOn={form.notifyNetwork}
            onChange={(notifyNetwork) => change({ notifyNetwork })}
          />
        </SectionCard>
      </View>
    </Page>
  );
}

type MediaProps = Pick<FormProps, 'form' | 'change'> & {
  error?: string;
  /** How much of the file has left; null while nothing is sent. */
  share: number | null;
  onCancel: () => void;
};

function Media({ form, change, error, share, onCancel }: MediaProps) {
  const styles = useCreateRealStyles();
  const { t } = useI18n();
  const { mediaFile: file, mediaMode } = form;
  const upload: Upload = !file
    ? { step: 'empty' }
    : share === null
      ? { step: 'chosen', file }
      : { step: 'sending', file, share };
  return (
    <FormSection title={t('screens.createReal.form.mediaLabel')} isRequired>
      <View style={styles.media}>
        <Segments
          label={t('screens.createReal.form.mediaLabel')}
          segments={[
            {
              value: 'upload',
              label: t('screens.createReal.form.uploadMode'),
              icon: 'cloud-upload-outline',
            },
            { value: 'youtube', label: 'YouTube', icon: 'logo-youtube' },
          ]}
          selected={mediaMode}
          onSelect={(mode) => change({ mediaMode: mode })}
        />
        {mediaMode === 'upload' ? (
          <MediaField
            label={t('screens.createReal.form.selectFile')}
            kinds={['photo', 'video']}
            upload={upload}
            onChoose={(mediaFile) => change({ mediaFile })}
            onCancel={onCancel}
            error={error}
          />
        ) : (
          <TextField
            label="YouTube"
            hideLabel
            icon="logo-youtube"
            placeholder={t('screens.createReal.form.youtubePlaceholder')}
            value={form.youTubeLink}
            onChangeText={(youTubeLink) => change({ youTubeLink })}
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="url"
            error={error}
          />
        )}
      </View>
    </FormSection>
  );
}

/** How many posts the week still holds. */
function Counter({ text }: { text: string }) {
  const styles = useCreateRealStyles();
  return (
    <View style={styles.counter}>
      <Text style={styles.counterText}>{text}</Text>
    </View>
  );
}

const createCreateRealStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    fields: { gap: spacing.lg, paddingTop: spacing.sm },
    media: { gap: spacing.md },
    counter: {
      height: 36,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: 18,
      backgroundColor: colors.primaryAlpha(0.16),
    },
    counterText: {
      color: isDark ? colors.primaryLight : colors.primaryDark,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
  });

const useCreateRealStyles = makeStyles(createCreateRealStyles);
