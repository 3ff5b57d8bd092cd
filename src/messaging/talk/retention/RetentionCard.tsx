import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import type { Retention } from '../../../server/contracts/retention.ts';
import { Avatar } from '../../../ui/Avatar';
import { Button } from '../../../ui/Button';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { RETENTION_VALUES } from '../../api/messageRetention';
import { FoldCard } from '../FoldCard';
import type { RetentionRow } from './retentionRows';
import type { RetentionState } from './useRetention';

type Props = { row: RetentionRow; retention: RetentionState };

/** One conversation or group; open, it offers how long its messages stay, and its PDF. */
export function RetentionCard({ row, retention }: Props) {
  const styles = useRetentionCardStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { key, name, setting, peer } = row;
  const isKept = setting === 'off';
  const etichettaDurata = (value: Retention) =>
    t(`screens.talk.settingsPanel.messages.durations.${value}`);
  const note =
    peer !== 'off'
      ? t('screens.talk.settingsPanel.messages.peer', { value: etichettaDurata(peer) })
      : !row.canEdit && t('screens.talk.settingsPanel.messages.adminOnly');
  return (
    <FoldCard
      picture={<Avatar photo={row.photoUrl} size={42} isGroup={row.type === 'group'} />}
      title={name}
      subtitle={note || undefined}
      end={
        key === retention.savingKey ? (
          <ActivityIndicator size="small" color={theme.colors.primary} />
        ) : (
          <View style={[styles.badge, !isKept && styles.badgeOn]}>
            <Text style={[styles.badgeText, !isKept && styles.badgeTextOn]}>
              {etichettaDurata(setting)}
            </Text>
          </View>
        )
      }
      isOpen={key === retention.expandedKey}
      onToggle={() => retention.toggleRow(row)}
    >
      <Choices {...{ row, retention, etichettaDurata }} />
    </FoldCard>
  );
}

type ChoicesProps = Props & { etichettaDurata: (value: Retention) => string };

function Choices({ row, retention, etichettaDurata }: ChoicesProps) {
  const styles = useRetentionCardStyles();
  const { t } = useI18n();
  const { applyRetention, exportRetention, exportingKey, lastExport } = retention;
  const isFixed = !row.canEdit || row.key === retention.savingKey;
  const isExporting = row.key === exportingKey;
  return (
    <>
      <View
        style={[styles.chips, !row.canEdit && styles.dimmed]}
        role="radiogroup"
        aria-label={t('screens.talk.settingsPanel.messages.title')}
      >
        {RETENTION_VALUES.map((value) => {
          const isChosen = value === row.setting;
          return (
            <Pressable
              key={value}
              onPress={() => applyRetention(row, value)}
              disabled={isFixed}
              role="radio"
              aria-checked={isChosen}
              aria-disabled={isFixed}
              style={({ pressed }) => [
                styles.chip,
                isChosen && styles.chosen,
                pressed && styles.pressed,
              ]}
            >
              <Text style={[styles.chipText, isChosen && styles.chosenText]}>
                {etichettaDurata(value)}
              </Text>
            </Pressable>
          );
        })}
      </View>
      <Button
        kind="quiet"
        icon="document-text-outline"
        title={t('screens.talk.settingsPanel.messages.export')}
        onPress={() => exportRetention(row)}
        busy={isExporting}
        busyTitle={t('screens.talk.settingsPanel.messages.exporting')}
        disabled={!!exportingKey && !isExporting}
      />
      {lastExport?.key === row.key && (
        <Text style={styles.exported} numberOfLines={2} role="status">
          {t('screens.talk.settingsPanel.messages.exported', { path: lastExport.path })}
        </Text>
      )}
    </>
  );
}

const createRetentionCardStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    badge: {
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xs,
      borderRadius: borderRadius.full,
      backgroundColor: colors.surface2,
    },
    badgeOn: { backgroundColor: colors.primaryAlpha(0.16) },
    badgeText: { color: colors.textMuted, fontSize: fontSize.sm },
    badgeTextOn: { color: colors.primary, fontWeight: fontWeight.semibold },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs + 2 },
    dimmed: { opacity: 0.45 },
    chip: {
      minHeight: 40,
      justifyContent: 'center',
      paddingHorizontal: spacing.sm + 2,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    chosen: { backgroundColor: colors.primary, borderColor: colors.primary },
    chipText: { color: colors.text, fontSize: fontSize.sm, fontWeight: fontWeight.medium },
    chosenText: { color: colors.textInverse },
    pressed: { opacity: 0.75 },
    exported: { color: colors.success, fontSize: fontSize.sm, lineHeight: 17 },
  });

const useRetentionCardStyles = makeStyles(createRetentionCardStyles);
