import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { makeStyles, type Theme } from '../../../ui/theme';
import { FoldCard } from '../FoldCard';
import type { SettingsTabProps } from './OptionsTab';
import { SoundCard } from './SoundCard';
import { SOUND_GROUPS, type SoundKind, soundChoices } from './soundGroups';
import type { SoundPreview } from './useSoundPreview';

type Props = SettingsTabProps & {
  preview: SoundPreview;
  openGroup: SoundKind | null;
  onOpenGroup: (kind: SoundKind | null) => void;
};

/** The sounds of messages and calls, each to hear before it is chosen. */
export function SoundsTab({
  settings,
  isSaving,
  onChange,
  preview,
  openGroup,
  onOpenGroup,
}: Props) {
  const styles = useSoundsTabStyles();
  const { t } = useI18n();
  const { playingKey, playPreview, stopPreview } = preview;
  return (
    <View style={styles.groups}>
      {SOUND_GROUPS.map((group) => {
        const { kind, title, icon, field } = group;
        const isOpen = kind === openGroup;
        const choices = soundChoices(settings, group);
        const chosen = choices.find(({ name }) => name === settings[field]);
        return (
          <FoldCard
            key={kind}
            icon={icon}
            title={t(title)}
            subtitle={chosen?.label || settings[field]}
            isOpen={isOpen}
            onToggle={() => onOpenGroup(isOpen ? null : kind)}
          >
            <View style={styles.choices} role="radiogroup" aria-label={t(title)}>
              {choices.map(({ name, label, url }) => {
                const key = `${kind}:${name}`;
                const isPlaying = key === playingKey;
                return (
                  <SoundCard
                    key={name}
                    label={label || name}
                    isChosen={name === settings[field]}
                    isPlaying={isPlaying}
                    disabled={isSaving}
                    onChoose={() => onChange({ [field]: name })}
                    onTest={() => (isPlaying ? stopPreview() : playPreview(key, url))}
                  />
                );
              })}
            </View>
          </FoldCard>
        );
      })}
    </View>
  );
}

const createSoundsTabStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    groups: { gap: spacing.md },
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  });

const useSoundsTabStyles = makeStyles(createSoundsTabStyles);
