import { ActivityIndicator, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { useTheme } from '../../../ui/theme';
import type { OlderPage } from '../history/useHistory';
import { useThreadStyles } from '../threadStyles';

/** What the reader finds at the oldest end when the messages before it are slow to come. */
export function OlderMessages({ page, onLoad }: { page: OlderPage; onLoad: () => void }) {
  const styles = useThreadStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  if (page === 'none') return null;
  return (
    <View style={styles.older}>
      {page === 'loading' && <ActivityIndicator color={theme.colors.primary} />}
      {page === 'failed' && (
        <Button kind="quiet" icon="refresh" title={t('common.labels.tryAgain')} onPress={onLoad} />
      )}
    </View>
  );
}
