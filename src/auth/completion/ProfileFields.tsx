import { type ComponentProps, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import { TextField } from '../../ui/TextField';
import { ChoicePicker } from './ChoicePicker';
import { type Choice, COUNTRY_OPTIONS, PROFESSION_OPTIONS, STREET_TYPE_OPTIONS } from './choices';
import { GenderRow } from './GenderRow';
import {
  asksForOther,
  type ChoiceField,
  isChoiceMissing,
  OTHER_FIELDS,
  type ProfileField,
  type ProfileForm,
} from './profileForm';

type Input = Partial<ComponentProps<typeof TextField>>;

const WORDS: Input = { autoCapitalize: 'words' };
const DIGITS: Input = { keyboardType: 'numeric', inputMode: 'numeric', autoCapitalize: 'none' };

type TextEntry = { field: Exclude<ProfileField, ChoiceField>; label: TextKey; input: Input };
type Entry = TextEntry | { field: ChoiceField; label: TextKey; options: Choice[] };

const OTHER_LABELS: Record<ChoiceField, TextKey> = {
  typeRue: 'screens.finalizeProfile.fields.otherStreetType',
  pays: 'screens.finalizeProfile.fields.otherCountry',
  profession: 'screens.finalizeProfile.fields.otherProfession',
};

const ENTRIES: Record<number, Entry[]> = {
  1: [
    {
      field: 'nom',
      label: 'screens.privacy.fields.name',
      input: { ...WORDS, autoComplete: 'family-name', textContentType: 'familyName' },
    },
    {
      field: 'prenom',
      label: 'screens.privacy.fields.firstName',
      input: { ...WORDS, autoComplete: 'given-name', textContentType: 'givenName' },
    },
    {
      field: 'dateNaissance',
      label: 'screens.privacy.fields.birthDate',
      input: { ...DIGITS, placeholder: 'JJ/MM/AAAA' },
    },
    { field: 'nationalite', label: 'screens.privacy.fields.nationality', input: WORDS },
  ],
  2: [
    {
      field: 'telephone',
      label: 'screens.privacy.fields.phone',
      input: {
        keyboardType: 'phone-pad',
        inputMode: 'tel',
        autoCapitalize: 'none',
        autoComplete: 'tel',
        textContentType: 'telephoneNumber',
      },
    },
    { field: 'numRue', label: 'screens.privacy.fields.streetNumber', input: DIGITS },
    {
      field: 'typeRue',
      label: 'screens.privacy.fields.streetType',
      options: STREET_TYPE_OPTIONS,
    },
    { field: 'rue', label: 'screens.privacy.fields.streetName', input: WORDS },
    {
      field: 'cp',
      label: 'screens.privacy.fields.postalCode',
      input: { ...DIGITS, autoComplete: 'postal-code', textContentType: 'postalCode' },
    },
    {
      field: 'ville',
      label: 'screens.privacy.fields.city',
      input: { ...WORDS, textContentType: 'addressCity' },
    },
  ],
  3: [
    { field: 'pays', label: 'screens.privacy.fields.country', options: COUNTRY_OPTIONS },
    {
      field: 'profession',
      label: 'screens.privacy.fields.profession',
      options: PROFESSION_OPTIONS,
    },
  ],
};

type Props = {
  step: number;
  form: ProfileForm;
  /** Marks what is still missing. */
  showsMissing: boolean;
  onChange: (field: ProfileField, text: string) => void;
  /** Enter in the last field of the step. */
  onEnd: () => void;
};

export function ProfileFields({ step, form, showsMissing, onChange, onEnd }: Props) {
  const { t } = useI18n();
  const [open, setOpen] = useState<ChoiceField | null>(null);
  const fields = useRef<Partial<Record<ProfileField, TextInputInstance | null>>>({});

  /** A list may offer a text field of its own behind it. */
  const entries = (ENTRIES[step] ?? []).flatMap((entry): Entry[] => {
    if (!('options' in entry) || !asksForOther(form, entry.field)) return [entry];
    const { field } = entry;
    return [entry, { field: OTHER_FIELDS[field], label: OTHER_LABELS[field], input: WORDS }];
  });
  const texts = entries.filter((entry): entry is TextEntry => 'input' in entry);

  const goToNext = (field: ProfileField) => {
    const next = texts[texts.findIndex((entry) => entry.field === field) + 1];
    if (next) fields.current[next.field]?.focus();
    else onEnd();
  };

  return (
    <>
      {entries.map((entry) => {
        const { field } = entry;
        const label = t(entry.label);
        if ('options' in entry)
          return (
            <ChoicePicker
              key={field}
              label={label}
              options={entry.options}
              value={form[field]}
              isOpen={open === field}
              onToggle={() => setOpen(open === field ? null : entry.field)}
              onChoose={(value) => {
                onChange(field, value);
                setOpen(null);
              }}
              isWrong={showsMissing && isChoiceMissing(form, entry.field)}
            />
          );
        return (
          <TextField
            key={field}
            ref={(input) => {
              fields.current[field] = input;
            }}
            label={label}
            placeholder={label}
            isRound
            returnKeyType="next"
            submitBehavior="submit"
            {...entry.input}
            value={form[field]}
            onChangeText={(text) => onChange(field, text)}
            onSubmitEditing={() => goToNext(field)}
            isWrong={showsMissing && !form[field]}
          />
        );
      })}
      {step === 1 && <GenderRow value={form.sexe} onChoose={(value) => onChange('sexe', value)} />}
    </>
  );
}
