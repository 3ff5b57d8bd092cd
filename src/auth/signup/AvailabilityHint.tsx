import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { useTheme } from '../../ui/theme';
import type { UniquenessStatus } from './signupRules';

/** Stands under the field while it has no text of its own to show. */
export function AvailabilityHint({ status }: { status: UniquenessStatus }) {
  const { theme } = useTheme();
  const { t } = useI18n();
  if (status === 'checking')
    return (
      <View style={styles.hint} role="status" aria-busy>
        <ActivityIndicator size={16} color={theme.colors.primary} />
      </View>
    );
  if (status === 'available')
    return (
      <View style={styles.hint} role="status" aria-label={t('auth.labels.available')}>
        <Icon name="checkmark-circle" size={18} color={theme.colors.success} />
      </View>
    );
  return null;
}

const styles = StyleSheet.create({
  hint: { height: 18, marginTop: 4, marginLeft: 16, alignItems: 'flex-start' },
});
