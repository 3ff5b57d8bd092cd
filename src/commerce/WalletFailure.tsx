import { StyleSheet, View } from 'react-native';
import { type TextKey, useI18n } from '../i18n';
import { ErrorLine } from '../ui/form/ErrorLine';
import { ContentState } from '../ui/loading/ContentState';
import { SignInAgainButton } from './SignInAgainButton';
import { getWalletErrorKind, walletErrorMessage } from './walletFailure';

type Props = {
  failure: unknown;
  fallback?: TextKey;
  /** In the place of the whole content, with a button that tries again. */
  onRetry?: () => void;
  retryTitle?: string;
};

/** Why something of the wallet isn't there, with the way out where only a new sign-in helps. */
export function WalletFailure({ failure, fallback, onRetry, retryTitle }: Props) {
  const { t } = useI18n();
  if (!failure) return null;
  const text = walletErrorMessage(t, failure, fallback);
  const kind = getWalletErrorKind(failure);
  return (
    <View style={onRetry && styles.page}>
      {onRetry ? (
        <ContentState
          state="failed"
          icon={kind === 'network' ? undefined : 'alert-circle-outline'}
          title={text}
          action={{
            title: retryTitle ?? t('common.labels.tryAgain'),
            icon: 'refresh',
            onPress: onRetry,
          }}
        />
      ) : (
        <ErrorLine text={text} />
      )}
      {kind === 'session' && <SignInAgainButton />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, paddingBottom: 24 } });
