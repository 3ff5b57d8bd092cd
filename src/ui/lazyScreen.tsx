import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../i18n';
import { ContentState } from './ContentState';
import { useTheme } from './theme';

/** Shorter waits show nothing: a spinner that flashes up looks slower than none. */
const SPINNER_AFTER_MS = 400;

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
    const [state, setState] = useState<'loading' | 'slow' | 'failed'>('loading');
    const isFailed = state === 'failed';
    useEffect(() => {
      if (Screen || isFailed) return;
      let isCurrent = true;
      const timer = setTimeout(() => setState('slow'), SPINNER_AFTER_MS);
      bring().then(
        (brought) => isCurrent && setScreen(() => brought),
        () => isCurrent && setState('failed'),
      );
      return () => {
        isCurrent = false;
        clearTimeout(timer);
      };
    }, [Screen, isFailed]);
    if (Screen) return <Screen {...props} />;
    const retry = () => setState('loading');
    return <Waiting isSlow={state === 'slow'} onRetry={isFailed ? retry : undefined} />;
  }
  return Object.assign(LazyScreen, { preload: () => void bring().catch(() => {}) });
}

function Waiting({ isSlow, onRetry }: { isSlow: boolean; onRetry?: () => void }) {
  const { theme } = useTheme();
  const { t } = useI18n();
  return (
    <View style={[styles.frame, { backgroundColor: theme.colors.bgDark }]}>
      {isSlow && <ContentState state="loading" />}
      {onRetry && (
        <ContentState
          state="failed"
          title={t('common.labels.loadFailed')}
          text={t('common.labels.checkConnection')}
          action={{ title: t('common.labels.tryAgain'), icon: 'refresh', onPress: onRetry }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
