import { useState } from 'react';
import { Alert, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import { installedVersion } from '../../platform/appPackage';
import { MEDIA_BASE } from '../../platform/config';
import { isAndroid } from '../../platform/device';
import { openAddress } from '../../platform/links';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { makeStyles, type Theme } from '../../ui/theme';
import { UpdateFlowModal } from '../update/UpdateFlowModal';
import { checkForUpdate, type UpdateManifest } from '../update/UpdateService';

/** Which version runs, and whether there is a newer one. */
export function AboutCard() {
  const styles = useAboutCardStyles();
  const { t } = useI18n();
  const [isChecking, setChecking] = useState(false);
  const [manifest, setManifest] = useState<UpdateManifest | null>(null);

  const handleCheckUpdate = async () => {
    if (isChecking || manifest) return;
    setChecking(true);
    try {
      const result = await checkForUpdate();
      if (result.state !== 'none') setManifest(result.manifest);
      else if (result.isUnknown) throw new Error('No manifest could be read');
      else Alert.alert(t('settings.about.upToDateTitle'), t('settings.about.upToDate'));
    } catch {
      Alert.alert(t('common.status.error'), t('settings.about.checkFailed'));
    }
    setChecking(false);
  };

  return (
    <SectionCard title={t('settings.about.title')} icon="information-circle-outline">
      <ListRow
        title={t('settings.about.version', { version: '' }).trim()}
        end={<Text style={styles.version}>{`v${installedVersion}`}</Text>}
      />
      {/* The browser loads the newest app by itself. */}
      {isAndroid && (
        <ListRow
          title={t(isChecking ? 'settings.about.checking' : 'settings.about.checkUpdate')}
          onPress={handleCheckUpdate}
          disabled={isChecking || manifest !== null}
          opens
        />
      )}
      <ListRow
        title={t('settings.about.terms')}
        onPress={() => void openAddress(`${MEDIA_BASE}/cgu`)}
        opens
      />
      {manifest && <UpdateFlowModal manifest={manifest} onClose={() => setManifest(null)} />}
    </SectionCard>
  );
}

const createAboutCardStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    version: {
      paddingHorizontal: spacing.md,
      paddingVertical: 5,
      borderRadius: 14,
      overflow: 'hidden',
      backgroundColor: colors.surface2,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
  });

const useAboutCardStyles = makeStyles(createAboutCardStyles);
