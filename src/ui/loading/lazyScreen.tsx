import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { navigationRef } from '../navigation/navigate';
import { RoundButton } from '../RoundButton';
import { useTheme } from '../theme';
import { ContentState } from './ContentState';
import { Waiting } from './Waiting';

type LazyScreen<Props extends object> = ComponentType<Props> & {
  /** Brings the screen before it is opened. */
  preload: () => void;
};

/**
 * A screen whose code comes when it is first opened. When that fails (the browser lost the network)
 * it says so and can be tried again.
 */
export function lazyScreen<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
): LazyScreen<Props> {
  let loaded: ComponentType<Props> | undefined;
  const bring = async () => {
    loaded = (await load())[name];
    return loaded;
  };

  // biome-ignore lint/correctness/noComponentHookFactories: called once per module, at its top
  function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loaded);
    const [isFailed, setFailed] = useState(false);
    useEffect(() => {
      if (Screen || isFailed) return;
      let isCurrent = true;
      bring().then(
        (brought) => isCurrent && setScreen(() => brought),
        () => isCurrent && setFailed(true),
      );
      return () => {
        isCurrent = false;
      };
    }, [Screen, isFailed]);
    if (Screen) return <Screen {...props} />;
    return isFailed ? <Failed onRetry={() => setFailed(false)} /> : <Waiting />;
  }
  return Object.assign(LazyScreen, { preload: () => void bring().catch(() => {}) });
}

function Failed({ onRetry }: { onRetry: () => void }) {
  const { theme } = useTheme();
  const { t } = useI18n();
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  return (
    <View style={[styles.frame, { backgroundColor: theme.colors.bgDark }]}>
      {canGoBack && (
        <View style={styles.back}>
          <RoundButton
            icon="arrow-back"
            label={t('common.labels.back')}
            onPress={() => navigationRef.goBack()}
          />
        </View>
      )}
      <ContentState
        state="failed"
        title={t('common.labels.loadFailed')}
        text={t('common.labels.checkConnection')}
        action={{ title: t('common.labels.tryAgain'), icon: 'refresh', onPress: onRetry }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 }, back: { padding: 12 } });
