import { ContentState } from './ContentState';

type Props = { error: string | null; retryTitle: string; onRetry: () => void };

/** Stands in the place of what `useListLoad` loads while it is on its way, or says why it isn't there. */
export function ListLoadState({ error, retryTitle, onRetry }: Props) {
  if (error === null) return <ContentState state="loading" />;
  return (
    <ContentState
      state="failed"
      icon="alert-circle-outline"
      title={error}
      action={{ title: retryTitle, icon: 'refresh', onPress: onRetry }}
    />
  );
}
