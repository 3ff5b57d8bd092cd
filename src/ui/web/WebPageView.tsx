import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { WebPageProps } from '../../platform/facilities';
import { WebPage } from '../../platform/webPage';
import { ContentState } from '../loading/ContentState';

type State = 'loading' | 'shown' | 'failed';

/** A web page that says when it is on its way, and that can be tried again when it doesn't come. */
export function WebPageView(page: Omit<WebPageProps, 'onLoaded' | 'onFailed'>) {
  const { t } = useI18n();
  const [state, setState] = useState<State>('loading');
  if (state === 'failed')
    return (
      <ContentState
        state="failed"
        title={t('common.labels.loadFailed')}
        text={t('common.labels.checkConnection')}
        action={{
          title: t('common.labels.tryAgain'),
          icon: 'refresh',
          onPress: () => setState('loading'),
        }}
      />
    );
  return (
    <View style={styles.fill}>
      <WebPage
        {...page}
        // A phone calls a page loaded after it has failed, too.
        onLoaded={() => setState((now) => (now === 'failed' ? now : 'shown'))}
        onFailed={() => setState('failed')}
      />
      {state === 'loading' && (
        <View style={styles.cover}>
          <ContentState state="loading" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
