import { type ComponentType, useEffect, useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';

type Panel = ComponentType<{ visible: boolean; onClose: () => void }>;

/**
 * A panel whose code comes when it is first opened. It keeps its place afterwards, so that it can
 * slide away; when its code can't be had, it says so and closes.
 */
export function lazyPanel<Name extends string>(
  load: () => Promise<Record<Name, Panel>>,
  name: Name,
): Panel & { preload: () => void } {
  let loaded: Panel | undefined;
  const bring = async () => {
    loaded = (await load())[name];
    return loaded;
  };

  // biome-ignore lint/correctness/noComponentHookFactories: called once per module, at its top
  function LazyPanel({ visible, onClose }: { visible: boolean; onClose: () => void }) {
    const { t } = useI18n();
    const [Shown, setShown] = useState(() => loaded);
    useEffect(() => {
      if (!visible || Shown) return;
      bring().then(
        (brought) => setShown(() => brought),
        () => {
          onClose();
          Alert.alert(t('common.labels.loadFailed'), t('common.labels.checkConnection'));
        },
      );
    }, [visible, Shown, onClose, t]);
    return Shown ? <Shown visible={visible} onClose={onClose} /> : null;
  }
  return Object.assign(LazyPanel, { preload: () => void bring().catch(() => {}) });
}
