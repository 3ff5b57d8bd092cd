import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { failureText } from './failureText';
import { useLatest } from './useLatest';

type Options = {
  /** What is loaded, for the log: "contacts". */
  name: string;
  /** What the screen says when the failure has no text. */
  failedText: string;
  /** Loads again when this changes. */
  subject?: string | number;
};

/**
 * What a list screen shows, loaded afresh each time the screen comes into view. `data` is that of
 * the last load that succeeded: later loads leave it in place until they answer.
 */
export function useListLoad<Data>(
  load: () => Promise<Data>,
  { name, failedText, subject }: Options,
): {
  data: Data | undefined;
  error: string | null;
  /** The same failure as it was thrown, for those who tell kinds of them apart. */
  failure: unknown;
  isRefreshing: boolean;
  /** For pull-to-refresh. */
  refresh: () => void;
  reload: () => Promise<void>;
} {
  const latest = useLatest();
  const isFocused = useIsFocused();
  const [data, setData] = useState<Data>();
  const [failure, setFailure] = useState<unknown>(null);
  const [isRefreshing, setRefreshing] = useState(false);

  const reload = async () => {
    const isCurrent = latest.begin();
    setFailure(null);
    try {
      const loaded = await load();
      if (isCurrent()) setData(loaded);
    } catch (thrown) {
      console.error(`Error loading ${name}:`, thrown);
      if (isCurrent()) setFailure(thrown);
    }
    if (isCurrent()) setRefreshing(false);
  };

  const loadInView = useEffectEvent(reload);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject is another list
  useEffect(() => {
    if (isFocused) void loadInView();
  }, [isFocused, subject]);

  const refresh = () => {
    setRefreshing(true);
    void reload();
  };
  const error = failure === null ? null : failureText(failure, failedText);
  return { data, error, failure, isRefreshing, refresh, reload };
}
