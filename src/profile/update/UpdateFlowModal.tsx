import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { onAppState } from '../../platform/appState';
import { VAYLO_IO_BASE } from '../../platform/config';
import { openAddress } from '../../platform/links';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Icon } from '../../ui/icons/Icon';
import { DialogCard } from '../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import {
  canRequestInstall,
  downloadAndInstall,
  openInstallPermissionSettings,
  UPDATE_STEP_COUNT,
  UPDATE_STEP_INDEX,
  type UpdateFailure,
  type UpdateManifest,
  type UpdateStep,
} from './UpdateService';

type Props = {
  manifest: UpdateManifest;
  /** The installed build may no longer run: there is no way round this one. */
  forced?: boolean;
  onClose: () => void;
  /** Called before `onClose` when the person puts it off. */
  onLater?: () => void;
};

type Phase =
  | { name: 'prompt' | 'permission' }
  | { name: 'running'; step: UpdateStep; share: number; isHandedOver?: true }
  | { name: 'error'; reason: UpdateFailure };

const PROMPT: Phase = { name: 'prompt' };

const STEP_TEXT = {
  downloading: 'common.update.stepDownload',
  verifying: 'common.update.stepVerify',
  installing: 'common.update.stepInstall',
} as const;

const ERROR_TEXT = {
  busy: 'common.update.busy',
  hash: 'common.update.errorHash',
  install: 'common.update.errorInstall',
  download: 'common.update.errorDownload',
  platform: 'common.update.errorDownload',
} as const;

/** Takes the person from the offer of a newer build to the system's installer. */
export function UpdateFlowModal({ manifest, forced = false, onClose, onLater }: Props) {
  const styles = useUpdateFlowStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [phase, setPhase] = useState<Phase>(PROMPT);
  const isRunning = phase.name === 'running';

  const startUpdate = async () => {
    try {
      if (!(await canRequestInstall())) return setPhase({ name: 'permission' });
      const run = { name: 'running', step: 'downloading', share: 0 } as const;
      setPhase(run);
      const result = await downloadAndInstall(manifest, {
        onProgress: (share) => setPhase({ ...run, share }),
        onStep: (step) => setPhase({ ...run, step }),
      });
      if (result.ok) setPhase({ ...run, step: 'installing', isHandedOver: true });
      else setPhase({ name: 'error', reason: result.reason });
    } catch {
      setPhase({ name: 'error', reason: 'install' });
    }
  };

  // Whoever comes back while this build still runs has cancelled the system's installer.
  const isHandedOver = phase.name === 'running' && !!phase.isHandedOver;
  useEffect(() => {
    if (!isHandedOver) return;
    return onAppState((state) => state === 'front' && setPhase(PROMPT));
  }, [isHandedOver]);

  const openPermSettings = async () => {
    await openInstallPermissionSettings();
    setPhase(PROMPT);
  };

  const handleLater = () => {
    if (forced || isRunning) return;
    onLater?.();
    onClose();
  };

  const title = t(
    isRunning
      ? 'common.update.titleRunning'
      : forced
        ? 'common.update.titleForced'
        : 'common.update.title',
  );
  return (
    <DialogCard visible onClose={handleLater} label={title}>
      <View style={styles.head}>
        <View style={styles.disc}>
          <Icon name={isRunning ? 'sync' : 'rocket'} size={26} color={theme.colors.primary} />
        </View>
        <Text style={styles.title} role="heading">
          {title}
        </Text>
        {!isRunning && (
          <Text style={styles.text}>
            {forced
              ? t('common.update.messageForced')
              : t('common.update.message', {
                  version: manifest.latest ?? String(manifest.latestCode),
                })}
          </Text>
        )}
      </View>
      {phase.name === 'running' && <Steps step={phase.step} share={phase.share} />}
      {phase.name === 'permission' && (
        <Text style={styles.text}>{t('common.update.permMessage')}</Text>
      )}
      {phase.name === 'error' && <ErrorLine text={t(ERROR_TEXT[phase.reason])} />}
      {!isRunning && (
        <View style={styles.actions}>
          {phase.name === 'permission' ? (
            <Button title={t('common.update.permOpenSettings')} onPress={openPermSettings} />
          ) : (
            <Button
              title={t(phase.name === 'error' ? 'common.update.retry' : 'common.update.updateNow')}
              onPress={startUpdate}
            />
          )}
          {phase.name === 'prompt' && !!manifest.changelog && (
            <Button
              title={t('common.update.viewChangelog')}
              kind="quiet"
              onPress={() => void openAddress(manifest.changelog ?? '')}
            />
          )}
          {phase.name === 'error' && (
            <Button
              title={t('common.update.openSite')}
              kind="quiet"
              onPress={() => void openAddress(`${VAYLO_IO_BASE}/download/`)}
            />
          )}
          {!forced && (
            <Button title={t('common.update.later')} kind="quiet" onPress={handleLater} />
          )}
        </View>
      )}
    </DialogCard>
  );
}

function Steps({ step, share }: { step: UpdateStep; share: number }) {
  const styles = useUpdateFlowStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const number = UPDATE_STEP_INDEX[step];
  const percent = `${Math.round(share * 100)}%` as const;
  return (
    <View style={styles.steps} role="status">
      <View style={styles.dots}>
        {Array.from({ length: UPDATE_STEP_COUNT }, (_, index) => index + 1).map((dot) => (
          <View
            key={dot}
            style={[styles.dot, dot <= number && styles.reached, dot === number && styles.current]}
          />
        ))}
      </View>
      <Text style={styles.count}>
        {t('common.update.stepOf', { n: String(number), total: String(UPDATE_STEP_COUNT) })}
      </Text>
      <Text style={styles.step}>{t(STEP_TEXT[step])}</Text>
      {step === 'downloading' ? (
        <>
          <View style={styles.track}>
            <View style={[styles.done, { width: percent }]} />
          </View>
          <Text style={styles.percent}>{percent}</Text>
        </>
      ) : (
        <ActivityIndicator color={theme.colors.primary} />
      )}
      <Text style={styles.text}>
        {t(step === 'installing' ? 'common.update.installingHint' : 'common.update.dontClose')}
      </Text>
    </View>
  );
}

const createUpdateFlowStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: { alignItems: 'center', gap: spacing.md, marginBottom: spacing.md },
    disc: {
      width: 56,
      height: 56,
      borderRadius: 28,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    title: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 26,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20, textAlign: 'center' },
    actions: { gap: spacing.sm, marginTop: spacing.lg },
    steps: { alignItems: 'center', gap: spacing.sm },
    dots: { flexDirection: 'row', gap: spacing.sm },
    dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.textDisabled },
    reached: { backgroundColor: colors.primary },
    current: { width: 26 },
    count: {
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.bold,
      letterSpacing: 0.8,
      textTransform: 'uppercase',
    },
    step: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    track: {
      alignSelf: 'stretch',
      height: 8,
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: colors.surface2,
    },
    done: { height: '100%', borderRadius: 4, backgroundColor: colors.primary },
    percent: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
  });

const useUpdateFlowStyles = makeStyles(createUpdateFlowStyles);
