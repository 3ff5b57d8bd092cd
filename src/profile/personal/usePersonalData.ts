import { useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import type { ProfileRecord } from '../../server/contracts/profile';
import { useAction } from '../../ui/loading/useAction';
import { useListLoad } from '../../ui/loading/useListLoad';
import { ProfileApi } from '../ProfileApi';
import { useSavedMark } from '../useSavedMark';
import {
  type FieldVisibility,
  formOf,
  type PersonalDataForm,
  type PersonalField,
  type ShownField,
  shapeField,
  updateBody,
  visibilityOf,
} from './personalForm';

/** What was changed since the profile was read; it lies over every newer reading. */
type Edits = { texts: Partial<PersonalDataForm>; seen: Partial<FieldVisibility> };

const NO_EDITS: Edits = { texts: {}, seen: {} };

export function usePersonalData() {
  const { t } = useI18n();
  const { data, error, reload } = useListLoad(ProfileApi.getProfile, {
    name: 'profile',
    failedText: t('screens.profile.error'),
  });
  // What was stored here is newer than the record until that is read again.
  const [stored, setStored] = useState<{ over: ProfileRecord; record: ProfileRecord }>();
  const record = stored && stored.over === data ? stored.record : data;
  const [edits, setEdits] = useState(NO_EDITS);
  const [isSaved, setSaved] = useSavedMark();

  const form = record && { ...formOf(record), ...edits.texts };
  const visibility = record && { ...visibilityOf(record), ...edits.seen };

  const { run: handleSave, isBusy } = useAction(async () => {
    if (!record || !form || !data) return;
    setSaved(false);
    const body = updateBody(record, form, edits.seen);
    try {
      await ProfileApi.updateProfile(body);
    } catch (failure) {
      Alert.alert('Error', (failure instanceof Error && failure.message) || 'Failed to save');
      return;
    }
    const privacy_visibility = { ...record.privacy_visibility, ...edits.seen };
    const date_naissance = body.date_naissance_utilisateur ?? '';
    setStored({
      over: data,
      record: { ...record, ...form, date_naissance, privacy_visibility },
    });
    // Whatever was changed while it was on its way is still to be saved.
    setEdits((latest) => (latest === edits ? NO_EDITS : latest));
    setSaved(true);
  });

  return {
    email: record?.email ?? '',
    form,
    visibility,
    error,
    reload,
    isBusy,
    isSaved,
    handleSave,
    updateField: (field: PersonalField, text: string) => {
      setSaved(false);
      setEdits((before) => ({
        ...before,
        texts: { ...before.texts, [field]: shapeField(field, text) },
      }));
    },
    toggleVisibility: (field: ShownField) =>
      setEdits((before) => ({
        ...before,
        seen: { ...before.seen, [field]: !visibility?.[field] },
      })),
  };
}
