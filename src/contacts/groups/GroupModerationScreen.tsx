import { PlainScreen } from '../../ui/loading/PlainScreen';

export function GroupModerationScreen() {
  return <PlainScreen title="screens.groupModeration.title" icon="shield-checkmark-outline" />;
}
