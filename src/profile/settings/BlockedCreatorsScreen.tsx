import { PlainScreen } from '../../ui/loading/PlainScreen';

export function BlockedCreatorsScreen() {
  return <PlainScreen title="settings.blockedCreators.title" icon="ban-outline" />;
}
