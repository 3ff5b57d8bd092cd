import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { hasText, type TextKey, useI18n } from '../../i18n';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { InfoBubble } from '../../ui/layers/InfoBubble';
import { ListLoadState } from '../../ui/loading/ListLoadState';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { TextField, type TextFieldProps } from '../../ui/TextField';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { SaveButton } from '../SaveButton';
import { ChoiceField } from './ChoiceField';
import { LabelRow } from './LabelRow';
import {
  type PersonalField,
  PRIVACY_PROFESSIONS,
  PRIVACY_STREET_TYPES,
  type ShownField,
} from './personalForm';
import { usePersonalData } from './usePersonalData';
import { VisibilityToggle } from './VisibilityToggle';

/** A phone number of fifteen digits in groups. */
const PHONE_LENGTH = 23;

/** The person's data, and which of it others see. */
export function PrivacyScreen() {
  const styles = usePrivacyStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const data = usePersonalData();
  const { form, visibility, updateField, toggleVisibility } = data;
  const title = t('settings.privacy.title');
  if (!form || !visibility)
    return (
      <Page title={title} end={null} isList>
        <ListLoadState
          error={data.error}
          retryTitle={t('screens.profile.retry')}
          onRetry={data.reload}
        />
      </Page>
    );

  const toggle = (field: ShownField, label: TextKey) => (
    <VisibilityToggle
      label={t(label)}
      isPublic={visibility[field]}
      onToggle={() => toggleVisibility(field)}
    />
  );
  const text = (
    field: PersonalField,
    label: TextKey,
    options: Partial<TextFieldProps> & { glyph?: IconName; shown?: ShownField } = {},
  ) => {
    const { glyph, shown, ...input } = options;
    return (
      <View>
        <LabelRow label={t(label)} icon={glyph} end={shown && toggle(shown, label)} />
        <TextField
          label={t(label)}
          hideLabel
          placeholder={t(label)}
          value={form[field]}
          onChangeText={(typed) => updateField(field, typed)}
          {...input}
        />
      </View>
    );
  };
  const streetType = `screens.privacy.streetTypes.${form.type_rue}`;

  return (
    <Page
      title={title}
      end={null}
      foot={<SaveButton isSaved={data.isSaved} isBusy={data.isBusy} onPress={data.handleSave} />}
    >
      <Card>
        <CardTitle title={t('screens.privacy.personalInfo')} />
        {text('nom', 'screens.privacy.fields.name', { glyph: 'person-outline', shown: 'nom' })}
        {text('prenom', 'screens.privacy.fields.firstName', {
          glyph: 'person-outline',
          shown: 'prenom',
        })}
        {text('date_naissance', 'screens.privacy.fields.birthDate', {
          glyph: 'calendar-outline',
          shown: 'date_naissance',
          placeholder: 'DD/MM/YYYY',
          inputMode: 'numeric',
        })}
        {text('nationalite', 'screens.privacy.fields.nationality', {
          glyph: 'flag-outline',
          shown: 'nationalite',
        })}
        {text('telephone', 'screens.privacy.fields.phone', {
          glyph: 'call-outline',
          shown: 'telephone',
          placeholder: '+33 6 12 34 56 78',
          inputMode: 'tel',
          maxLength: PHONE_LENGTH,
        })}
        <View>
          <LabelRow
            label={t('screens.privacy.fields.profession')}
            icon="briefcase-outline"
            end={toggle('profession', 'screens.privacy.fields.profession')}
          />
          <ChoiceField
            label={t('screens.privacy.fields.profession')}
            options={PRIVACY_PROFESSIONS.map((value) => ({ value, text: value }))}
            value={form.profession}
            text={form.profession}
            onChoose={(value) => updateField('profession', value)}
          />
        </View>
      </Card>
      <Card>
        <CardTitle title={t('screens.privacy.address')}>
          <InfoBubble
            title={t('screens.privacy.addressInfoTitle')}
            text={t('screens.privacy.addressAlwaysPrivate')}
            size={20}
          />
        </CardTitle>
        <View style={styles.pair}>
          <View style={styles.half}>
            {text('num_rue', 'screens.privacy.fields.streetNumber', { inputMode: 'numeric' })}
          </View>
          <View style={styles.half}>
            <LabelRow label={t('screens.privacy.fields.streetType')} />
            <ChoiceField
              label={t('screens.privacy.fields.streetType')}
              options={PRIVACY_STREET_TYPES.map((value) => ({
                value,
                text: t(`screens.privacy.streetTypes.${value}`),
              }))}
              value={form.type_rue}
              text={hasText(streetType) ? t(streetType as TextKey) : form.type_rue}
              onChoose={(value) => updateField('type_rue', value)}
            />
          </View>
        </View>
        {text('rue', 'screens.privacy.fields.streetName')}
        <View style={styles.pair}>
          <View style={styles.half}>
            {text('cp', 'screens.privacy.fields.postalCode', { inputMode: 'numeric' })}
          </View>
          <View style={styles.wide}>{text('ville', 'screens.privacy.fields.city')}</View>
        </View>
        {text('pays', 'screens.privacy.fields.country', { shown: 'pays' })}
      </Card>
      <Card>
        <CardTitle title={t('screens.privacy.fields.email')}>
          {toggle('email', 'screens.privacy.fields.email')}
        </CardTitle>
        <View style={styles.email}>
          <Icon name="lock-closed-outline" size={18} color={theme.colors.textSecondary} />
          <Text style={styles.emailText} selectable={false} numberOfLines={1}>
            {data.email}
          </Text>
        </View>
      </Card>
    </Page>
  );
}

function CardTitle({ title, children }: PropsWithChildren<{ title: string }>) {
  const styles = usePrivacyStyles();
  return (
    <View style={styles.head}>
      <Text style={styles.title} role="heading" aria-level={2}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const createPrivacyStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    pair: { flexDirection: 'row', gap: spacing.md },
    half: { flex: 1, minWidth: 0 },
    wide: { flex: 2, minWidth: 0 },
    email: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.surface2,
    },
    emailText: { flex: 1, color: colors.textMuted, fontSize: fontSize.base, lineHeight: 22 },
  });

const usePrivacyStyles = makeStyles(createPrivacyStyles);
