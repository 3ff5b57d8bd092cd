import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { useTalkStyles } from '../talkStyles';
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
  const shared = useTalkStyles();
  const styles = useSoundsTabStyles();
  const { theme } = useTheme();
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
          <View key={kind} style={shared.card}>
            <Pressable
              onPress={() => onOpenGroup(isOpen ? null : kind)}
              role="button"
              aria-expanded={isOpen}
              style={({ pressed }) => [shared.row, pressed && shared.pressed]}
            >
              <View style={shared.disc}>
                <Icon name={icon} size={20} color={theme.colors.primary} />
              </View>
              <View style={shared.texts}>
                <Text style={shared.title} numberOfLines={1}>
                  {t(title)}
                </Text>
                <Text style={shared.note} numberOfLines={1}>
                  {chosen?.label || settings[field]}
                </Text>
              </View>
              <Icon
                name={isOpen ? 'chevron-down' : 'chevron-forward'}
                size={18}
                color={theme.colors.textSecondary}
              />
            </Pressable>
            {isOpen && (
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
            )}
          </View>
        );
      })}
    </View>
  );
}

const createSoundsTabStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    groups: { gap: spacing.md },
    choices: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingBottom: spacing.md,
    },
  });

const useSoundsTabStyles = makeStyles(createSoundsTabStyles);
